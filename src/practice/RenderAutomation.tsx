import { type TextStyle, View } from 'react-native';
import type { ContentSegment, TextbookElement } from '@/base/records';
import { Picture } from '@/ui/Picture';
import { Text } from '@/ui/Text';
import { ms, StyleSheet, s, Type } from '@/ui/theme';

/** A run of a tip: a text, a picture, or all runs of another element by its place. */
export type TipsRun = ContentSegment | { type: 'ref'; content: number; style?: string[] };

interface RenderAutomationListProps {
  list?: TipsRun[];
  /** Where "ref" runs look their element up. */
  textbookContent?: TextbookElement[];
  /** The elements around this list: one that refers back to itself is drawn once. */
  within?: readonly number[];
}

/** A list of runs as headings, paragraphs, bulleted and numbered lines, and pictures. */
export const RenderAutomation = ({
  data,
  textbookContent,
}: {
  data?: TipsRun[];
  textbookContent?: TextbookElement[];
}) => (
  <View style={styles.all}>
    <RenderAutomationList list={data} textbookContent={textbookContent} />
  </View>
);

const isNumbered = ({ style = [] }: TipsRun) => style.some((tag) => /^n[123]$/.test(tag));

export function RenderAutomationList({ list = [], textbookContent, within = [] }: RenderAutomationListProps) {
  return list.map((run, i) => {
    const { type, content, style = [] } = run;
    if (type === 'pic') return <Picture key={i} path={content} contentFit="cover" style={styles.picture} />;
    if (type === 'ref') {
      const runs = textbookContent?.[content]?.content;
      if (!Array.isArray(runs) || within.includes(content)) return null;
      return (
        <RenderAutomationList
          key={i}
          list={runs}
          textbookContent={textbookContent}
          within={[...within, content]}
        />
      );
    }
    if (type !== 'text') return <View key={i} />;

    const look = texts[looks.find((tag) => style.includes(tag)) ?? 'plain'];
    const bullet = bullets.find((tag) => style.includes(tag));
    if (!bullet || isNumbered(run)) {
      const number = isNumbered(run) ? `${list.slice(0, i + 1).filter(isNumbered).length}. ` : '';
      return (
        <Text key={i} style={look}>
          {number}
          {content}
        </Text>
      );
    }
    return (
      <View key={i} style={[styles.bulleted, indents[bullet]]}>
        <View style={styles.dot} />
        <Text style={[look, styles.rest]}>{content}</Text>
      </View>
    );
  });
}

/** A run with several of these looks like the first. */
const looks = ['h1', 'h2', 'h0', 'l1', 'l2', 'l3', 'n1', 'n2', 'n3'] as const;
const bullets = ['l1', 'l2', 'l3'] as const;

const color = 'rgba(0, 0, 0, 0.8)';
const look = (
  size: number,
  fontWeight: TextStyle['fontWeight'],
  line: number,
  above: number,
  indent = 0,
): TextStyle => ({
  fontSize: ms(size),
  fontWeight,
  lineHeight: ms(line),
  marginTop: s(above),
  marginBottom: s(10),
  paddingLeft: s(indent),
  textTransform: 'capitalize',
  color,
});

const lines = [look(24, '500', 36, 16, 24), look(24, '500', 36, 12, 50), look(24, '500', 36, 12, 76)];
const texts = StyleSheet.create({
  h1: look(32, '600', 45, 20),
  h2: look(28, '600', 39, 20),
  h0: look(24, '500', 36, 16),
  l1: lines[0]!,
  l2: lines[1]!,
  l3: lines[2]!,
  n1: lines[0]!,
  n2: lines[1]!,
  n3: lines[2]!,
  plain: { ...Type.display, marginBottom: s(10), color },
});

const indents = StyleSheet.create({
  l1: { paddingLeft: s(5) },
  l2: { paddingLeft: s(30) },
  l3: { paddingLeft: s(55) },
});

const styles = StyleSheet.create({
  all: { paddingBottom: s(10) },
  picture: {
    width: '100%',
    aspectRatio: 2,
    marginTop: s(10),
    marginBottom: s(14),
    borderRadius: s(8),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#979797',
  },
  bulleted: { flexDirection: 'row' },
  dot: { width: s(5), height: s(5), marginTop: s(28), borderRadius: s(2.5), backgroundColor: color },
  rest: { flex: 1 },
});
