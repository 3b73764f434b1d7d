import { View } from 'react-native';
import { Text } from '@/ui/Text';
import { ThemedButton } from '@/ui/ThemedButton';
import { Ground, Ink, Radius, StyleSheet, s, Type } from '@/ui/theme';
import { useBusy } from '@/ui/useBusy';
import type { PlanItem } from '../../plans/records';
import { type LevelActions, levelListOf } from './levels';

interface UnitLevelProps extends LevelActions {
  planItem: PlanItem;
}

/** Under a levelled text: one step down or up for a pupil who finds it too hard or too easy. */
export function UnitLevel({ planItem, updateLevelBook, setLevelOverShow }: UnitLevelProps) {
  const { busy, run } = useBusy();
  const levelList = levelListOf(planItem.tbId);
  const at = levelList.findIndex(({ id }) => id === planItem.tbId);
  if (at < 0) return null;
  const turnTo = (tbId: number) =>
    run(async (stillHere) => {
      if ((await updateLevelBook(tbId)) && stillHere()) setLevelOverShow(true);
    });
  const step = (label: string, end: string, to?: { id: number }) => (
    <ThemedButton
      type="secondary"
      size="small"
      disabled={!to || busy}
      onPress={() => to && void turnTo(to.id)}
      style={[styles.button, to && styles.possible]}
      textStyle={to && styles.possibleText}
    >
      {to ? label : end}
    </ThemedButton>
  );
  return (
    <View style={styles.box}>
      <Text style={styles.text}>如发现阅读文章特别简单或特别困难，则可以尝试调整阅读难度等级</Text>
      <View style={styles.buttons}>
        {step('降低难度', '已是最低', levelList[at - 1])}
        {step('提高难度', '已是最高', levelList[at + 1])}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: s(12),
    marginTop: s(12),
    padding: s(16),
    borderRadius: s(Radius.default),
    backgroundColor: Ground.page,
  },
  text: { ...Type.note, textAlign: 'center', color: Ink.soft },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: s(16) },
  button: { flex: 1, maxWidth: s(140) },
  possible: { backgroundColor: Ground.tint },
  possibleText: { fontWeight: '600', color: Ink.tint },
});
