import { Pressable, Text, View } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { Colors, hexAlpha, ms, Radius, StyleSheet, s, shadow } from '@/ui/theme';
import type { PlanItem } from '../plans/records';
import type { PlanTabKind } from './PlanTab';
import { planFacts, planProgress } from './planFacts';

interface PlanRowProps {
  plan: PlanItem;
  kind: PlanTabKind;
  /** The pupil studies it now. */
  current: boolean;
  onPress(): void;
  onArchive(): void;
}

export function PlanRow({ plan, kind, current, onPress, onArchive }: PlanRowProps) {
  const [left, right] = planProgress(plan, kind);
  return (
    <View style={[styles.row, current && styles.current]}>
      <Pressable
        role="button"
        aria-label={plan.title}
        aria-selected={current}
        onPress={onPress}
        style={({ pressed }) => [styles.body, pressed && styles.pressed]}
      >
        <View style={styles.titleLine}>
          {current && <IconFont name="check-circle-fill" size={ms(16)} color={Colors.light.tint} />}
          <Text numberOfLines={1} style={styles.title}>
            {plan.title}
          </Text>
        </View>
        <View style={styles.facts}>
          {planFacts(plan, kind).map(({ icon, text }) => (
            <View key={icon} style={styles.fact}>
              <IconFont
                name={icon}
                size={ms(12)}
                color={current ? Colors.light.tint : hexAlpha(Colors.light.text, 0.5)}
              />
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
      </Pressable>
      <Pressable
        role="button"
        aria-label={`归档 ${plan.title}`}
        hitSlop={s(10)}
        onPress={onArchive}
        style={styles.archive}
      >
        <IconFont name="cha" size={ms(12)} color={hexAlpha(Colors.light.text, 0.4)} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    borderRadius: s(Radius.default),
    borderWidth: 1,
    borderColor: 'transparent',
    backgroundColor: '#fff',
    ...shadow('rgba(30, 90, 70, 0.08)', 0, 2, 8),
  },
  current: { borderColor: Colors.light.tint, backgroundColor: '#F0FCF7' },
  body: { gap: s(8), padding: s(12) },
  pressed: { opacity: 0.7 },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: s(6), paddingRight: s(20) },
  title: {
    flexShrink: 1,
    fontSize: ms(15),
    lineHeight: ms(22),
    fontWeight: '600',
    color: Colors.light.text,
  },
  facts: { flexDirection: 'row', gap: s(10) },
  fact: { flexDirection: 'row', alignItems: 'center', gap: s(3), flexShrink: 1 },
  factText: {
    flexShrink: 1,
    fontSize: ms(12),
    lineHeight: ms(17),
    color: hexAlpha(Colors.light.text, 0.6),
  },
  progress: { flexDirection: 'row', justifyContent: 'space-between', gap: s(8) },
  left: { flex: 1 },
  archive: { position: 'absolute', top: s(12), right: s(12) },
});
