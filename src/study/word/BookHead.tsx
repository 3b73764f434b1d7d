import { Image, Pressable, Text, View } from 'react-native';
import { getFileUrl } from '@/base/files';
import { GradientView } from '@/ui/GradientView';
import { IconFont } from '@/ui/IconFont';
import { Colors, hexAlpha, ms, Radius, StyleSheet, s } from '@/ui/theme';
import { masteryPercent, masteryRemainDays } from '@/wordbank/mastery';
import type { PlanItem } from '../plans/records';
import { openStep } from '../wordPlan/steps';
import { planToEdit } from './planToEdit';

/** The book, and how far the pupil has come in it. */
export function BookHead({ planItem }: { planItem: PlanItem }) {
  const { pic, model, title, wordCount } = planItem;
  const percent = masteryPercent(planItem);
  const days = masteryRemainDays(planItem) ?? -1;
  const goEdit = () => openStep(4, 'edit', planToEdit(planItem));
  return (
    <View style={styles.head}>
      <View style={styles.cover}>
        <Image source={{ uri: getFileUrl(pic) }} resizeMode="contain" style={styles.picture} />
        {!!model && (
          <Text numberOfLines={1} style={styles.model}>
            {model}
          </Text>
        )}
      </View>
      <View style={styles.texts}>
        <View style={styles.titleLine}>
          <Text role="heading" numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <Pressable role="button" hitSlop={10} onPress={goEdit} style={styles.edit}>
            <Text style={styles.editText}>修改</Text>
            <IconFont name="arrow-down" size={ms(12)} color={Colors.light.tint} />
          </Pressable>
        </View>
        <View role="progressbar" aria-label="掌握程度" aria-valuenow={percent} style={styles.track}>
          <GradientView
            colors={[Colors.light.tintGrad, Colors.light.tint]}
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
  cover: {
    width: s(72),
    height: s(96),
    borderRadius: s(Radius.small),
    overflow: 'hidden',
    backgroundColor: '#EDF5F2',
  },
  picture: { width: '100%', height: '100%' },
  model: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    paddingHorizontal: s(4),
    textAlign: 'center',
    fontSize: ms(12),
    lineHeight: ms(20),
    color: '#fff',
    backgroundColor: 'rgba(0, 0, 0, 0.45)',
  },
  texts: { flex: 1, justifyContent: 'space-evenly' },
  titleLine: { flexDirection: 'row', alignItems: 'center', gap: s(8) },
  title: { flex: 1, fontSize: ms(18), lineHeight: ms(26), fontWeight: '600', color: Colors.light.text },
  edit: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(2),
    paddingHorizontal: s(10),
    paddingVertical: s(4),
    borderRadius: s(14),
    backgroundColor: hexAlpha(Colors.light.tint, 0.12),
  },
  editText: { fontSize: ms(13), lineHeight: ms(18), color: Colors.light.tint },
  track: { height: s(8), borderRadius: s(4), backgroundColor: '#EDF1F0' },
  done: { height: '100%' },
  facts: { flexDirection: 'row', justifyContent: 'space-between' },
  fact: { fontSize: ms(13), lineHeight: ms(18), color: hexAlpha(Colors.light.text, 0.6) },
});
