import { View } from 'react-native';
import { Text } from '@/ui/Text';
import { Colors, hexAlpha, Ink, StyleSheet, s, Type } from '@/ui/theme';

const STEPS = [1, 2, 3];

/** The steps of the guide, up to the one that the pupil is at. */
export function StepLine({ step }: { step: number }) {
  return (
    <View
      role="progressbar"
      aria-label={`第${step}步，共${STEPS.length}步`}
      aria-valuenow={step}
      aria-valuemax={STEPS.length}
      style={styles.line}
    >
      <View style={styles.track}>
        <View style={[styles.done, { width: `${((step - 1) / (STEPS.length - 1)) * 100}%` }]} />
      </View>
      {STEPS.map((number) => (
        <View key={number} style={[styles.circle, number <= step && styles.lit]}>
          <Text style={[styles.number, number <= step && styles.litNumber]}>{number}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignSelf: 'center',
    width: '70%',
    maxWidth: s(360),
    marginVertical: s(16),
  },
  track: {
    position: 'absolute',
    top: s(12),
    left: s(14),
    right: s(14),
    height: s(4),
    backgroundColor: '#EDF1F0',
  },
  done: { height: '100%', backgroundColor: hexAlpha(Colors.light.tint, 0.5) },
  circle: {
    width: s(28),
    height: s(28),
    borderRadius: s(14),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#E3E8E6',
  },
  lit: { backgroundColor: Colors.light.tint },
  number: { ...Type.label, fontWeight: '600', color: Ink.muted },
  litNumber: { color: Ink.onColor },
});
