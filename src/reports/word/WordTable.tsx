import { View } from 'react-native';
import { isTablet } from '@/base/device';
import { readJson } from '@/base/json';
import type { ContentSegment } from '@/base/records';
import { isPhonetics } from '@/practice/actions';
import { Star } from '@/practice/frame/Star';
import { IconFont, type IconName } from '@/ui/IconFont';
import { Text } from '@/ui/Text';
import { card, Ground, hexAlpha, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { type Cell, cellOf, columnLabel } from './statistics';
import type { ReportRow, useWordStatistics } from './useWordStatistics';

interface WordTableProps extends Pick<ReturnType<typeof useWordStatistics>, 'rows' | 'records'> {
  /** The lesson's action. Phonetics has a table of its own. */
  mode: string;
  columns: string[];
  onStar(row: ReportRow): void;
}

export function WordTable({ mode, columns, ...list }: WordTableProps) {
  if (isPhonetics(mode)) return <PhonemeTable rows={list.rows} />;
  const isChoice = mode === 'ipa&choose';
  const titles = ['word', ...columns.map(columnLabel)];
  if (!isChoice) titles.push('生词本');
  const layout = layOut(titles.length - 1);
  return (
    <View style={styles.table}>
      <ListTitle titles={titles} {...layout} />
      <ListBody {...list} columns={columns} isChoice={isChoice} {...layout} />
    </View>
  );
}

function PhonemeTable({ rows }: Pick<WordTableProps, 'rows'>) {
  const width = '25%';
  return (
    <View style={styles.table}>
      <ListTitle titles={['音标', '发音']} width={width} scale={1} />
      {rows.map(({ key, content, ipa = 0 }) => (
        <View key={key} style={[styles.line, styles.ruled]}>
          <Text style={styles.word}>{content.replace(/[\^*]/g, '')}</Text>
          <View style={[styles.cell, { width }]}>
            <Text style={[styles.result, ipa >= 70 ? styles.good : styles.bad]}>{Math.round(ipa)}</Text>
          </View>
        </View>
      ))}
    </View>
  );
}

/** The measures of all columns but the first, which takes the room that they leave. */
interface Layout {
  width: `${number}%`;
  /** By how much their texts shrink. */
  scale: number;
}

/** However many actions a lesson has, the word keeps room to be read, and each result its one line. */
const layOut = (count: number): Layout => ({
  width: `${Math.min(isTablet ? 50 / count : 15, 60 / count)}%`,
  scale: Math.min(1, 4 / count),
});

const ListTitle = ({ titles, width, scale }: Layout & { titles: string[] }) => (
  <View style={[styles.line, styles.headLine]}>
    {titles.map((title, i) => (
      <Text
        key={i}
        numberOfLines={1}
        adjustsFontSizeToFit
        style={[
          styles.head,
          i === 0 ? styles.first : { width, textAlign: 'center', fontSize: scale * headSize },
        ]}
      >
        {title}
      </Text>
    ))}
  </View>
);

type ListBodyProps = Layout & Omit<WordTableProps, 'mode'> & { isChoice: boolean };

const ListBody = ({ rows, records, columns, isChoice, width, scale, onStar }: ListBodyProps) =>
  rows.map((row) => (
    <View key={row.key} style={[styles.line, styles.ruled]}>
      <Text style={styles.word}>{isChoice ? firstRun(row.content) : row.content}</Text>
      {columns.map((action) => (
        <View key={action} style={[styles.cell, { width }]}>
          <Result cell={cellOf(records, row, action)} scale={scale} />
        </View>
      ))}
      {!isChoice && (
        <Star
          isOn={row.isFavorite}
          label={row.content}
          size={20}
          onPress={() => onStar(row)}
          style={[styles.cell, { width }]}
        />
      )}
    </View>
  ));

/** A question about phonetics is a word, or a list of runs whose first holds the word. */
function firstRun(content: string): string {
  const runs: object = content.startsWith('[') ? readJson<ContentSegment[]>(content) : {};
  const [first] = Array.isArray(runs) ? (runs as ContentSegment[]) : [];
  return (first?.content ?? content).replaceAll('^', '');
}

function Result({ cell, scale }: Pick<Layout, 'scale'> & { cell: Cell }) {
  const size = { fontSize: scale * resultSize };
  if (cell === undefined) return <Text style={styles.none}>-</Text>;
  if (cell === 'passed') return <Mark icon="duihao" color={Ink.tint} label="通过" />;
  if (cell === 'failed') return <Mark icon="close" color={Ink.wrong} label="未通过" />;
  if (cell.misspelt < 0) return null;
  return cell.misspelt === 0 ? (
    <Text style={[styles.result, styles.good, size]}>正确</Text>
  ) : (
    <Text style={[styles.result, styles.bad, size]}>错{cell.misspelt}次</Text>
  );
}

const Mark = ({ icon, color, label }: { icon: IconName; color: string; label: string }) => (
  <View
    accessible
    role="img"
    aria-label={label}
    style={[styles.mark, { backgroundColor: hexAlpha(color, 0.12) }]}
  >
    <IconFont name={icon} size={iconSize} color={color} />
  </View>
);

const iconSize = isTablet ? s(22) : s(16);
const headSize = isTablet ? ms(20) : Type.note.fontSize;
const resultSize = isTablet ? ms(22) : Type.label.fontSize;
const styles = StyleSheet.create({
  table: { ...card, overflow: 'hidden' },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: s(isTablet ? 56 : 48),
    paddingHorizontal: s(14),
  },
  headLine: { minHeight: s(40), backgroundColor: Ground.pale },
  ruled: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Ink.line },
  head: { fontSize: headSize, color: Ink.soft },
  first: { flex: 1 },
  word: {
    ...(isTablet ? { fontSize: ms(22), lineHeight: ms(30) } : Type.lead),
    flex: 1,
    minWidth: 0,
    paddingVertical: s(6),
    fontWeight: '600',
    color: Ink.strong,
  },
  cell: { alignItems: 'center', justifyContent: 'center' },
  mark: { padding: s(5), borderRadius: s(20) },
  result: { fontSize: resultSize, fontWeight: '600' },
  none: { fontSize: resultSize, color: Ink.faint },
  good: { color: Ink.tint },
  bad: { color: Ink.wrong },
});
