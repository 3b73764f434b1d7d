import { View } from 'react-native';
import { Text } from '@/ui/Text';
import { Colors, card, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { SectionLine } from '../../tab/BookNext';
import type { FeedRow, TaskGroup } from '../feed/units';
import { lessonFigures } from './figures';
import { TaskGroupPanel } from './TaskGroupPanel';

export interface LessonItemProps {
  row: FeedRow;
  /** Opens a task, which is named by its place in the group. */
  onPractice(row: FeedRow, group: TaskGroup, task: number): void;
}

/** One lesson: what the pupil has done in it, and its tasks in coloured groups. */
export function LessonItem({ row, onPractice }: LessonItemProps) {
  const { unit, lesson } = row;
  const { time, score, total } = lessonFigures(unit, lesson);
  return (
    <View style={styles.card}>
      <SectionLine text={lesson.name || '------'} />
      <View style={styles.figures}>
        <Figure label="用时：" value={time} />
        <Figure label="评分：" value={score} total={total} bright />
      </View>
      {lesson.practiceGroup.map((group, at) => (
        <TaskGroupPanel
          key={group.title}
          lesson={lesson}
          group={group}
          theme={at}
          onPress={(task) => onPractice(row, group, task)}
        />
      ))}
    </View>
  );
}

interface FigureProps {
  label: string;
  value?: string;
  total?: string;
  bright?: boolean;
}

function Figure({ label, value, total, bright }: FigureProps) {
  return (
    <View style={styles.figure}>
      <Text style={styles.label}>{label}</Text>
      <View style={styles.underline}>
        {/* Four full-width spaces: only the underline shows. */}
        <Text style={styles.value}>
          {value ? <Text style={bright && styles.bright}>{value}</Text> : '　　　　'}
          {total}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...card,
    gap: s(12),
    padding: s(12),
    paddingTop: s(16),
  },
  figures: { flexDirection: 'row', justifyContent: 'center', gap: s(24) },
  figure: { flexDirection: 'row', alignItems: 'center' },
  label: { ...Type.note, color: Ink.muted },
  underline: { borderBottomWidth: 1, borderBottomColor: Ink.line },
  value: { ...Type.note, minWidth: ms(52), textAlign: 'center' },
  bright: { fontWeight: '700', color: Colors.light.gold },
});
