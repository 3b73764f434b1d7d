import { type StyleProp, View, type ViewStyle } from 'react-native';
import { secondsToMinutesSeconds } from '@/base/time';
import { IconFont } from '@/ui/IconFont';
import { Picture } from '@/ui/Picture';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Colors, Ground, Ink, ms, Radius, StyleSheet, s, Type } from '@/ui/theme';
import type { LessonTask } from '../../plans/records';
import { taskState } from './figures';
import { taskPicture } from './pictures';
import { Stars } from './Stars';

interface TaskTileProps {
  task: LessonTask;
  locked: boolean;
  /** The colour behind the picture. */
  ground: string;
  onPress(): void;
  style?: StyleProp<ViewStyle>;
}

export function TaskTile({ task, locked, ground, onPress, style }: TaskTileProps) {
  const state = taskState(task, locked);
  const { totalStudyTime = 0 } = task;
  return (
    <Tap
      label={`${task.title}，${STATES[state]}`}
      details={[
        !!task.averageScore && `${Math.round(task.averageScore)} 分`,
        totalStudyTime > 0 && secondsToMinutesSeconds(totalStudyTime, true),
        task.indexTitle,
      ]}
      aria-disabled={state === 'locked' && !task.progress}
      onPress={onPress}
      style={[styles.tile, locked && styles.faded, style]}
    >
      <Picture
        path={taskPicture(task)}
        contentFit="cover"
        style={[styles.picture, { backgroundColor: ground }]}
      />
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.title}>
            {task.title || '------'}
          </Text>
          {state === 'done' && <IconFont name="check-circle-fill" size={ms(14)} color={Ink.tint} />}
          {state === 'open' && <View style={styles.dot} />}
          <Text style={[styles.state, styles[state]]}>{STATES[state]}</Text>
        </View>
        <View style={styles.line}>
          <Stars score={task.averageScore} />
          {totalStudyTime > 0 && (
            <Text style={styles.small}>{secondsToMinutesSeconds(totalStudyTime, true)}</Text>
          )}
          <View style={styles.place}>
            <IconFont name="course-tag" size={ms(11)} color={Ink.faint} />
            <Text numberOfLines={1} style={styles.small}>
              {task.indexTitle || '----'}
            </Text>
          </View>
        </View>
      </View>
    </Tap>
  );
}

const STATES = { done: '已完成', locked: '请完成上一个', open: '未完成' };

const styles = StyleSheet.create({
  tile: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(10),
    padding: s(10),
    borderRadius: s(Radius.default),
    backgroundColor: Ground.page,
  },
  faded: { opacity: 0.5 },
  picture: { width: s(48), height: s(48), borderRadius: s(24) },
  texts: { flex: 1, gap: s(6) },
  line: { flexDirection: 'row', alignItems: 'center', gap: s(4) },
  title: { ...Type.body, flex: 1, fontWeight: '600', color: Ink.strong },
  dot: { width: s(6), height: s(6), borderRadius: s(3), backgroundColor: Colors.light.red },
  state: { ...Type.tiny },
  done: { color: Ink.tint },
  open: { color: Ink.wrong },
  locked: { color: Ink.soft },
  small: { ...Type.tiny, flexShrink: 1, color: Ink.muted },
  place: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: s(3),
    marginLeft: s(4),
  },
});
