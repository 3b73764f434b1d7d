import { View } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Ground, Ink, ms, Radius, StyleSheet, s, Type } from '@/ui/theme';
import { cardStyles } from './cardStyles';
import { renderTime } from './duration';
import type { ReportSection, TrainingCardData } from './trainings';
import { WeekChart } from './WeekChart';

const counted = (count = 0, unit: string) => (count > 0 ? `${count}${unit}` : '--');
const timeText = (seconds: number) => (seconds > 0 ? renderTime(seconds) : '--');

/** What differs between the two cards. The cells stand between a section's name and its score. */
const forms = {
  words: {
    unit: '词',
    say: (words: number) => `${words}词`,
    head: ['词汇学习', '数量', '时长', '综合表现'],
    cells: ({ count, time }: ReportSection) => [counted(count, '词'), timeText(time)],
  },
  exercises: {
    unit: '分钟',
    say: renderTime,
    head: ['英语能力', '词汇', '习题', '时长', '评分'],
    cells: ({ voca, count, time }: ReportSection) => [
      counted(voca, '词'),
      counted(count, '题'),
      timeText(time),
    ],
  },
};

/** The first column holds the name, the last but one the time, which is the widest of the figures. */
const columnOf = (at: number, columns: number) => [
  styles.cell,
  at === 0 && styles.name,
  at === columns - 2 && styles.time,
];

interface TrainingCardProps {
  kind: keyof typeof forms;
  data: TrainingCardData;
  /** Gets a section that has details; without this the card has no room for arrows. */
  onOpenDetail?(section: ReportSection): void;
}

/** The vocabulary card or the literacy card: a total, its week, and a table of the kinds of training. */
export function TrainingCard({ kind, data, onOpenDetail }: TrainingCardProps) {
  const { title, total, skipped, change, chart, sections } = data;
  const { unit, say, head, cells } = forms[kind];
  return (
    <View style={cardStyles.card}>
      <View style={styles.header}>
        <View>
          <Text role="heading" style={cardStyles.title}>
            {title}
          </Text>
          <Text style={cardStyles.total}>
            {total}
            <Text style={cardStyles.unit}> {unit}</Text>
          </Text>
        </View>
        {!!skipped && <Aside label="跳过熟词" text={`${skipped}词`} color={Ink.wrong} />}
        {!!change && (
          <Aside label="与上周相比" text={`${change > 0 ? '增加' : '减少'}${Math.abs(change)}%`} />
        )}
      </View>
      <WeekChart {...chart} say={say} />
      <View style={[styles.row, styles.head]}>
        {head.map((name, at) => (
          <Text
            key={name}
            numberOfLines={1}
            adjustsFontSizeToFit
            style={[columnOf(at, head.length), styles.headText]}
          >
            {name}
          </Text>
        ))}
        {onOpenDetail && <View style={styles.arrow} />}
      </View>
      {sections.map((section) => (
        <SectionRow
          key={section.label}
          section={section}
          names={head}
          cells={cells(section)}
          onOpen={onOpenDetail}
        />
      ))}
    </View>
  );
}

const Aside = ({ label, text, color = Ink.strong }: { label: string; text: string; color?: string }) => (
  <View style={styles.aside}>
    <Text style={styles.asideLabel}>{label}</Text>
    <Text style={[styles.asideText, { color }]}>{text}</Text>
  </View>
);

interface SectionRowProps {
  section: ReportSection;
  /** The titles of the columns. */
  names: string[];
  cells: string[];
  onOpen?(section: ReportSection): void;
}

function SectionRow({ section, names, cells, onOpen }: SectionRowProps) {
  const score = Math.floor(section.score);
  const texts = [section.label, ...cells, score || '--'];
  const scoreColor = !!score && { color: score >= 70 ? Ink.tint : Ink.wrong };
  const content = (
    <>
      {texts.map((text, at) => (
        <Text
          key={at}
          numberOfLines={1}
          adjustsFontSizeToFit
          style={[columnOf(at, texts.length), at === texts.length - 1 && scoreColor]}
        >
          {text}
        </Text>
      ))}
      {onOpen && (
        <View style={styles.arrow}>
          {section.detail && <IconFont name="right" size={ms(12)} color={Ink.faint} />}
        </View>
      )}
    </>
  );
  if (!onOpen || !section.detail) return <View style={styles.row}>{content}</View>;
  return (
    <Tap
      label={`${section.label.slice(1)} 详情`}
      details={texts.slice(1).map((text, at) => text !== '--' && `${names[at + 1]} ${text}`)}
      onPress={() => onOpen(section)}
      style={styles.row}
    >
      {content}
    </Tap>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', justifyContent: 'space-between' },
  aside: { alignItems: 'flex-end', gap: s(4) },
  asideLabel: { ...Type.note, color: Ink.muted },
  asideText: { ...Type.lead, fontWeight: '600', fontVariant: ['tabular-nums'] },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: s(40), paddingHorizontal: s(8) },
  head: { minHeight: s(36), borderRadius: s(Radius.small), backgroundColor: Ground.pale },
  headText: { ...Type.note, fontWeight: '600', color: Ink.soft },
  cell: { ...Type.note, flex: 1, textAlign: 'right', color: Ink.strong, fontVariant: ['tabular-nums'] },
  name: { flex: 1.1, textAlign: 'left' },
  time: { flex: 1.6 },
  arrow: { width: s(16), alignItems: 'flex-end' },
});
