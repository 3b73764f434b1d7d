import { Pressable, Text, useWindowDimensions, View } from 'react-native';
import { DUO_MODEL_ID } from '@/base/device';
import { device } from '@/platform/device';
import { IconFont } from '@/ui/IconFont';
import { Colors, hexAlpha, ms, Radius, StyleSheet, s, shadow } from '@/ui/theme';
import type { PlanItem } from '../plans/records';
import { type CupState, TabHeaderPlan } from '../tab';
import { hasLevel, STUDY_BOOK_LEVELS } from './levels/levels';

interface PlanButtonProps {
  planItem: PlanItem;
  unitTitle: string;
  /** Opens the settings of the book. */
  setShowPlanSet(show: boolean): void;
}

interface HeadProps extends PlanButtonProps {
  cups: CupState;
  setShowPlans(show: boolean): void;
}

export function Head({ cups, setShowPlans, ...props }: HeadProps) {
  return (
    <TabHeaderPlan
      {...cups}
      leftText="切换教材"
      photoRoute="/photoarticle"
      transparent
      setShowPlans={setShowPlans}
    >
      <PlanButton {...props} />
    </TabHeaderPlan>
  );
}

/** The book and the unit that the pupil is in. */
function PlanButton({ planItem, unitTitle, setShowPlanSet }: PlanButtonProps) {
  const { width, height } = useWindowDimensions();
  const { title, model } = planItem;
  const unit = unitTitle || '——';
  const grade = STUDY_BOOK_LEVELS.find(({ lv }) => lv === planItem.level)?.grade ?? '--';
  return (
    <Pressable
      // The folding phone keeps the old width of a button that outlives the unfolding.
      key={device.modelId === DUO_MODEL_ID ? `${width}x${height}` : undefined}
      role="button"
      aria-label={`${title} ${unit}`}
      onPress={() => setShowPlanSet(true)}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          {planItem.isDict === true && <Text style={styles.tag}>{model}</Text>}
        </View>
        <Text numberOfLines={1} style={styles.unit}>
          {unit}
        </Text>
      </View>
      {hasLevel(planItem) && <Text style={styles.level}>难度: {grade}</Text>}
      <IconFont name="right" size={ms(14)} color={hexAlpha(Colors.light.text, 0.4)} style={styles.arrow} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(8),
    marginHorizontal: s(16),
    marginTop: s(4),
    marginBottom: s(8),
    paddingHorizontal: s(16),
    paddingVertical: s(10),
    borderRadius: s(Radius.default),
    backgroundColor: '#fff',
    ...shadow('rgba(30, 90, 70, 0.08)', 0, 2, 12),
  },
  pressed: { opacity: 0.7 },
  texts: { flex: 1, gap: s(2) },
  line: { flexDirection: 'row', alignItems: 'center', gap: s(6) },
  title: {
    flexShrink: 1,
    fontSize: ms(16),
    lineHeight: ms(23),
    fontWeight: '600',
    color: Colors.light.text,
  },
  tag: {
    paddingHorizontal: s(6),
    borderRadius: s(4),
    overflow: 'hidden',
    fontSize: ms(11),
    lineHeight: ms(17),
    color: Colors.light.tint,
    backgroundColor: hexAlpha(Colors.light.tint, 0.12),
  },
  unit: { fontSize: ms(13), lineHeight: ms(18), color: hexAlpha(Colors.light.text, 0.6) },
  level: { fontSize: ms(13), lineHeight: ms(18), color: Colors.light.tint },
  arrow: { transform: [{ rotate: '90deg' }] },
});
