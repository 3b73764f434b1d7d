import { View } from 'react-native';
import { GradientText } from '@/ui/GradientText';
import { GradientView } from '@/ui/GradientView';
import { ms, Radius, StyleSheet, s, Type } from '@/ui/theme';
import { useRoomForTwo } from '@/ui/useRoomForTwo';
import type { FeedLesson, TaskGroup } from '../feed/units';
import { isLocked } from './figures';
import { TaskTile } from './TaskTile';

const THEMES = [
  { panel: ['#FFF8E8', '#FFFCF5'], bar: ['#FABF2B 0%', '#FD9700 100%'], ground: '#FFEFC9' },
  { panel: ['#F3F2FF', '#FAFAFF'], bar: ['#9995FF 0%', '#7169FF 100%'], ground: '#E2E0FF' },
  { panel: ['#FFF1EF', '#FFFAF9'], bar: ['#FE9B86 0%', '#F46987 100%'], ground: '#FFDCD6' },
] as const;

interface TaskGroupPanelProps {
  lesson: FeedLesson;
  group: TaskGroup;
  /** The group's place in the lesson, which gives its colours. */
  theme: number;
  onPress(task: number): void;
}

export function TaskGroupPanel({ lesson, group, theme, onPress }: TaskGroupPanelProps) {
  const hasRoomForTwo = useRoomForTwo();
  const { panel, bar, ground } = THEMES[theme % THEMES.length]!;
  return (
    <GradientView colors={panel} direction="bottom" borderRadius={s(Radius.default)} style={styles.panel}>
      <View style={styles.head}>
        <GradientView colors={bar} direction="bottom" borderRadius={s(2)} style={styles.bar} />
        <GradientText text={group.title} colors={bar} style={styles.title} />
      </View>
      <View style={styles.tiles}>
        {group.practice.map((task, at) => (
          <TaskTile
            key={task.index}
            task={task}
            locked={isLocked(lesson, group, at)}
            ground={ground}
            onPress={() => onPress(at)}
            style={hasRoomForTwo ? styles.half : styles.whole}
          />
        ))}
      </View>
    </GradientView>
  );
}

const styles = StyleSheet.create({
  // Nothing sticks out of a panel, and cutting along its round corners would slow down scrolling in a browser.
  panel: { gap: s(8), padding: s(10), overflow: 'visible' },
  head: { flexDirection: 'row', alignItems: 'center', gap: s(6) },
  bar: { width: s(4), height: ms(14), overflow: 'visible' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: s(8) },
  half: { width: '49.3%' },
  whole: { width: '100%' },
  title: { ...Type.body, fontWeight: '700' },
});
