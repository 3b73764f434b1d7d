import { Text, View } from 'react-native';
import { getFileUrl } from '@/base/files';
import type { TextbookElement } from '@/base/records';
import { Ground, Ink, Radius, StyleSheet, s, Type } from '@/ui/theme';
import { MyImage } from '../frame/MyImage';
import { isLabel } from './question';

interface AnsweredQuestionProps {
  element: TextbookElement;
  /** What the pupil has said. */
  heard?: string;
}

/** A question with its pictures and examples, and under it the pupil's answer. */
export function AnsweredQuestion({ element: { content }, heard }: AnsweredQuestionProps) {
  const runs = typeof content === 'string' ? [{ type: 'text' as const, content }] : content;
  return (
    <View style={styles.question}>
      {runs.map((run, i) => {
        if (run.type === 'pic') return <MyImage key={i} src={getFileUrl(run.content)} />;
        if (run.type !== 'text') return null;
        return (
          <Text key={i} style={isLabel(run) ? styles.label : [styles.text, !!heard && styles.asked]}>
            {run.content}
          </Text>
        );
      })}
      {!!heard && (
        <>
          <View style={styles.divider} />
          <Text style={styles.text}>{heard}</Text>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  question: { alignItems: 'center', gap: s(14) },
  label: {
    ...Type.note,
    paddingHorizontal: s(10),
    paddingVertical: s(2),
    borderRadius: s(Radius.small),
    backgroundColor: Ground.quiet,
    color: Ink.muted,
  },
  text: { ...Type.heading, fontWeight: '600', textAlign: 'center', color: Ink.strong },
  asked: { color: Ink.muted },
  divider: { width: s(40), height: s(2), borderRadius: s(1), backgroundColor: Ink.line },
});
