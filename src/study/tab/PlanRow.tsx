import { View } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { IconTap } from '@/ui/IconTap';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Colors, Ground, Ink, ms, StyleSheet, s, smallCard, Type } from '@/ui/theme';
import type { PlanItem } from '../plans/records';
import type { PlanTabKind } from './PlanTab';
import { planFacts, planProgress } from './planFacts';

interface PlanRowProps {
  plan: PlanItem;
  kind: PlanTabKind;
  /** Whether the pupil studies this plan now. */
  current: boolean;
  onPress(): void;
  onArchive(): void;
}

export function PlanRow({ plan, kind, current, onPress, onArchive }: PlanRowProps) {
  const [left, right] = planProgress(plan, kind);
  const facts = planFacts(plan, kind);
  return (
    <View style={[styles.row, current && styles.current]}>
      <Tap
        label={plan.title}
        details={[...facts.map(({ text }) => text !== '--' && text), left, right]}
        aria-current={current}
        onPress={onPress}
        style={styles.body}
      >
        <View style={styles.titleLine}>
          {current && <IconFont name="check-circle-fill" size={ms(16)} color={Ink.tint} />}
          <Text numberOfLines={1} style={styles.title}>
            {plan.title}
          </Text>
        </View>
        <View style={styles.facts}>
          {facts.map(({ icon, text }) => (
            <View key={icon} style={[styles.fact, icon === 'course-tag' && styles.longFact]}>
              <IconFont name={icon} size={ms(12)} color={current ? Ink.tint : Ink.muted} />
              <Text numberOfLines={1} style={styles.factText}>
                {text}
              </Text>
            </View>
          ))}
        </View>
        <View style={styles.progress}>
          <Text numberOfLines={1} style={[styles.factText, styles.left]}>
            {left}
          </Text>
          {right && <Text style={styles.factText}>{right}</Text>}
        </View>
      </Tap>
      <IconTap
        label={`归档 ${plan.title}`}
        icon="cha"
        size={12}
        color={Ink.faint}
        onPress={onArchive}
        style={styles.archive}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    ...smallCard,
    borderWidth: 1,
    borderColor: 'transparent',
  },
  current: { borderColor: Colors.light.tint, backgroundColor: Ground.pale },
  body: { gap: s(8), padding: s(12) },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: s(6), paddingRight: s(20) },
  title: { ...Type.body, flexShrink: 1, fontWeight: '600', color: Ink.strong },
  facts: { flexDirection: 'row', gap: s(10) },
  fact: { flexDirection: 'row', alignItems: 'center', gap: s(3) },
  longFact: { flexShrink: 1 },
  factText: { ...Type.tiny, flexShrink: 1, color: Ink.soft },
  progress: { flexDirection: 'row', justifyContent: 'space-between', gap: s(8) },
  left: { flex: 1 },
  archive: { position: 'absolute', top: s(12), right: s(12) },
});
