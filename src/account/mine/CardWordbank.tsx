import { View } from 'react-native';
import { router } from '@/base/router';
import { useLoaded } from '@/base/useLoaded';
import { IconFont } from '@/ui/IconFont';
import { Picture } from '@/ui/Picture';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Colors, card, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { getOverview, isEmptyAccount, reviewDueCount, type WordBankOverview } from '@/wordbank/overview';

/** A bank without its ledger tells nothing, unless it is empty. */
const isWhole = (overview: WordBankOverview) => !!overview.ledger || isEmptyAccount(overview);

function tipOf(overview?: WordBankOverview): string | undefined {
  if (!overview || isEmptyAccount(overview)) return undefined;
  const due = `有 ${reviewDueCount(overview.ledger)} 个词该练了`;
  const stored = overview.recent30d?.words;
  return stored === undefined ? due : `近 30 天存入 ${stored} 词 · ${due}`;
}

/** What the pupil has in the word bank, and how much of it wants practice. */
export function CardWordbank() {
  // Also a load that failed takes the place of older figures: these change with every lesson.
  const { answer } = useLoaded(async () => ({ bank: await getOverview().catch(() => null) }));
  const overview = answer?.bank && isWhole(answer.bank) ? answer.bank : undefined;
  const isEmpty = !!overview && isEmptyAccount(overview);
  const due = overview && reviewDueCount(overview.ledger);
  const tip = tipOf(overview);
  const figures = [
    { label: '累计存入', value: overview?.totalWords },
    { label: '待拼写', value: overview && (overview.ledger?.pending?.count ?? 0) },
    { label: '该复习', value: due, isDue: !!due },
  ];
  return (
    <Tap
      label="单词银行"
      details={[...figures.map(({ label, value }) => value !== undefined && `${label} ${value}`), tip]}
      onPress={() => (isEmpty ? router.switchTab('/word') : router.navigate('/wordbank'))}
      style={styles.card}
    >
      <View style={styles.head}>
        <Picture path="assets/mine/link-wordbank.png" style={styles.icon} />
        <View style={styles.titles}>
          <Text style={styles.title}>单词银行</Text>
          <Text numberOfLines={1} style={styles.subtitle}>
            你学过的每个词，都记在这本账上
          </Text>
        </View>
        <IconFont name="right" size={ms(14)} color={Ink.faint} />
      </View>
      <View style={styles.figures}>
        {figures.map(({ label, value, isDue }) => (
          <View key={label} style={styles.figure}>
            <Text style={[styles.value, isDue && styles.due]}>{value ?? '—'}</Text>
            <Text style={styles.subtitle}>{label}</Text>
          </View>
        ))}
      </View>
      <Text numberOfLines={1} style={[styles.tip, !!tip && styles.telling]}>
        {tip ?? (isEmpty ? '请先添加单词书开始学习' : '点击查看你的单词账本')}
      </Text>
    </Tap>
  );
}

const styles = StyleSheet.create({
  card: { ...card, gap: s(16), padding: s(16), paddingBottom: s(12) },
  head: { flexDirection: 'row', alignItems: 'center', gap: s(12) },
  icon: { width: ms(40), height: ms(40) },
  titles: { flex: 1, gap: s(2) },
  title: { ...Type.lead, fontWeight: '600', color: Ink.strong },
  subtitle: { ...Type.note, color: Ink.muted },
  figures: { flexDirection: 'row' },
  figure: { flex: 1, alignItems: 'center' },
  value: { ...Type.heading, fontWeight: '700', color: Ink.strong },
  due: { color: Colors.light.purple },
  tip: {
    ...Type.note,
    paddingTop: s(12),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Ink.line,
    color: Ink.muted,
  },
  telling: { color: Ink.tint },
});
