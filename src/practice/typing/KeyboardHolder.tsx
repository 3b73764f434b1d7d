import type { Ref } from 'react';
import type { TextInputInstance, TextInputProps } from 'react-native';
import { TextInput } from '@/ui/Text';
import { StyleSheet } from '@/ui/theme';
import { noSuggestProps } from './noSuggestProps';

interface KeyboardHolderProps
  extends Pick<TextInputProps, 'onBlur' | 'returnKeyType' | 'showSoftInputOnFocus' | 'autoFocus'> {
  ref?: Ref<TextInputInstance>;
  /** The return key, of the phone's keyboard or a real one. */
  onReturn(): void;
}

/** A field that nobody sees: it holds the keyboard, and hears its return key, where no answer is being typed. */
export const KeyboardHolder = ({ onReturn, ...field }: KeyboardHolderProps) => (
  <TextInput
    {...noSuggestProps()}
    returnKeyType="next"
    {...field}
    value=""
    caretHidden
    submitBehavior="submit"
    blurOnSubmit={false}
    onSubmitEditing={onReturn}
    aria-hidden
    tabIndex={-1}
    style={styles.hidden}
  />
);

const styles = StyleSheet.create({
  hidden: { position: 'absolute', top: 0, left: 0, width: 1, height: 1, padding: 0, opacity: 0 },
});
