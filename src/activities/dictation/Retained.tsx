import { Text } from '@/ui/Text';
import { Ink, StyleSheet, Type } from '@/ui/theme';
import type { DictationProps } from './useDictation';

/** An answer that could not be saved and has no place in the text any more: the pupil can still read it. */
export const Retained = ({ dictation: { retained } }: DictationProps) =>
  retained ? <Text style={styles.text}>上次未提交的答案：{retained}</Text> : null;

const styles = StyleSheet.create({ text: { ...Type.label, color: Ink.soft } });
