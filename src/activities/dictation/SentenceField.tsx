import { noSuggestProps, useCaretTools } from '@/practice/typing';
import { Text, TextInput } from '@/ui/Text';
import { Ground, Ink, StyleSheet, s, Type } from '@/ui/theme';
import type { DictationProps } from './useDictation';

/** The sentence as it is typed. After the verdict it stays out of sight, so that the keyboard stays up. */
export function SentenceField({ dictation }: DictationProps) {
  const { round, typed, result, ways, fields, isTurnedTablet } = dictation;
  const value = result ? '' : typed;
  const caret = useCaretTools({ value, onChangeText: round.typeText, field: fields.answer });
  return (
    <>
      <TextInput
        {...noSuggestProps()}
        {...caret.fieldProps}
        ref={fields.answer}
        multiline
        rows={isTurnedTablet ? 2 : 3}
        placeholder="输入英文句子"
        aria-label="输入英文句子"
        aria-hidden={!!result}
        returnKeyType={result ? 'next' : 'go'}
        submitBehavior="submit"
        showSoftInputOnFocus={ways.system}
        value={value}
        caretHidden={!!result}
        onSubmitEditing={round.handleReturn}
        onBlur={fields.lost}
        style={result ? styles.gone : [styles.field, isTurnedTablet && styles.low]}
      />
      {!result && !isTurnedTablet && <Text style={styles.help}>注意句首字母大写和标点</Text>}
    </>
  );
}

const styles = StyleSheet.create({
  field: {
    ...Type.heading,
    minHeight: s(96),
    borderWidth: 1,
    borderColor: Ink.line,
    borderRadius: s(12),
    padding: s(12),
    textAlignVertical: 'top',
    color: Ink.strong,
    backgroundColor: Ground.page,
  },
  low: { minHeight: s(64) },
  gone: { position: 'absolute', width: 1, height: 1, opacity: 0, pointerEvents: 'none' },
  help: { ...Type.note, color: Ink.muted },
});
