import { AnswerInput, KeyboardHolder } from '@/practice/typing';
import { StyleSheet } from '@/ui/theme';
import { insertTypedKey, typeTile } from './attempt';
import type { SpellingProps } from './useSpelling';

/** What nobody sees: it holds the phone's keyboard, or hears a real one. */
export function HiddenFields({ spelling: { ways, mode, attempt, round, fields } }: SpellingProps) {
  // The paper is gone, and a real keyboard's return key still leads on.
  const hearsKeys = ways.capture || (ways.pen && attempt.submitted);
  const type = mode === 'letters' ? typeTile : insertTypedKey;
  return (
    <>
      {ways.system && (
        <KeyboardHolder ref={fields.holder} onReturn={round.submitOrAdvance} onBlur={fields.lost} />
      )}
      {hearsKeys && (
        <AnswerInput
          pen="off"
          autoFocus
          persistFocus
          showSoftInputOnFocus={false}
          value={attempt.answer.join('')}
          clickHandler={({ key }) => round.edit((open) => type(open, key))}
          onSubmit={round.submitOrAdvance}
          style={styles.hidden}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  hidden: { position: 'absolute', top: 0, left: 0, width: 1, height: 1, opacity: 0, overflow: 'hidden' },
});
