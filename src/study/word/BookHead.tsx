import { View } from 'react-native';
import { GradientView } from '@/ui/GradientView';
import { Pill } from '@/ui/Pill';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Gradients, Ground, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { masteryPercent, masteryRemainDays } from '@/wordbank/mastery';
import type { PlanItem } from '../plans/records';
import { BookCover } from '../tab';
import { planToEdit } from '../wordPlan/planToEdit';
import { openStep } from '../wordPlan/steps';

/** The book, and how far the pupil has come in it. */
export function BookHead({ planItem }: { planItem: PlanItem }) {
  const { pic, model, title, wordCount } = planItem;
  const percent = masteryPercent(planItem);
  const days = masteryRemainDays(planItem) ?? -1;
  const goEdit = () => openStep(4, 'edit', planToEdit(planItem));
  return (
    <View style={styles.head}>
      <BookCover path={pic} width={72}>
        {!!model && (
          <Text numberOfLines={1} style={styles.model}>
            {model}
          </Text>
        )}
      </BookCover>
      <View style={styles.texts}>
        <View style={styles.titleLine}>
          <Text role="heading" numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <Tap label="修改" hitSlop={10} onPress={goEdit}>
            <Pill arrow text="修改" />
          </Tap>
        </View>
        <View role="progressbar" aria-label="掌握程度" aria-valuenow={percent} style={styles.track}>
          <GradientView
            colors={Gradients.green}
            borderRadius={s(4)}
            style={[styles.done, { width: `${Math.min(percent, 100)}%` }]}
          />
        </View>
        <View style={styles.facts}>
          <Text style={styles.fact}>{wordCount || '--'}词</Text>
          <Text style={styles.fact}>{percent}%</Text>
          <Text style={styles.fact}>剩余{days >= 0 ? days : '--'}天</Text>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: s(14) },
  model: {
    ...Type.tiny,
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    paddingHorizontal: s(4),
    lineHeight: ms(20),
    textAlign: 'center',
    color: Ink.onColor,
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  texts: { flex: 1, justifyContent: 'space-evenly' },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: s(8) },
  title: { ...Type.title, flex: 1, fontWeight: '600', color: Ink.strong },
  track: { height: s(8), borderRadius: s(4), backgroundColor: Ground.quiet },
  done: { height: '100%' },
  facts: { flexDirection: 'row', justifyContent: 'space-between' },
  fact: { ...Type.note, color: Ink.soft },
});
