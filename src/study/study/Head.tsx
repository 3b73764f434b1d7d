import { useWindowDimensions, View } from 'react-native';
import { DUO_MODEL_ID } from '@/base/device';
import { device } from '@/platform/device';
import { IconFont } from '@/ui/IconFont';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Colors, hexAlpha, Ink, ms, StyleSheet, s, smallCard, Type } from '@/ui/theme';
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

/** Names the book and the unit that the pupil is in, and opens their settings. */
function PlanButton({ planItem, unitTitle, setShowPlanSet }: PlanButtonProps) {
  const { width, height } = useWindowDimensions();
  const { title, model } = planItem;
  const unit = unitTitle || '——';
  const grade = STUDY_BOOK_LEVELS.find(({ lv }) => lv === planItem.level)?.grade ?? '--';
  return (
    <Tap
      // On the folding phone a button that outlives the unfolding would keep its old width.
      key={device.modelId === DUO_MODEL_ID ? `${width}x${height}` : undefined}
      label={`${title} ${unit}`}
      details={[hasLevel(planItem) && `难度: ${grade}`]}
      onPress={() => setShowPlanSet(true)}
      style={styles.button}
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
      <IconFont name="right" size={ms(14)} color={Ink.faint} style={styles.arrow} />
    </Tap>
  );
}

const styles = StyleSheet.create({
  button: {
    ...smallCard,
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(8),
    marginHorizontal: s(16),
    marginTop: s(4),
    marginBottom: s(8),
    paddingHorizontal: s(16),
    paddingVertical: s(10),
  },
  texts: { flex: 1, gap: s(2) },
  line: { flexDirection: 'row', alignItems: 'center', gap: s(6) },
  title: { ...Type.lead, flexShrink: 1, fontWeight: '600', color: Ink.strong },
  tag: {
    ...Type.tiny,
    paddingHorizontal: s(6),
    borderRadius: s(4),
    overflow: 'hidden',
    color: Ink.tint,
    backgroundColor: hexAlpha(Colors.light.tint, 0.12),
  },
  unit: { ...Type.note, color: Ink.soft },
  level: { ...Type.note, color: Ink.tint },
  arrow: { transform: [{ rotate: '90deg' }] },
});
