import type { TextInputProps } from 'react-native';
import { isIos } from '@/base/device';

const plain: TextInputProps = {
  autoCorrect: false,
  spellCheck: false,
  autoCapitalize: 'none',
  autoComplete: 'off',
};

/**
 * Settings of every field that takes an answer: the keyboard must not give the spelling away. `allowStylus` where a pen
 * may write into the field.
 */
export const noSuggestProps = ({ allowStylus = false } = {}): TextInputProps =>
  isIos
    ? {
        ...plain,
        keyboardType: 'ascii-capable',
        textContentType: 'none',
        smartInsertDelete: false,
        disableKeyboardShortcuts: true,
      }
    : {
        ...plain,
        // The only kind that Android's keyboards never suggest for; they take no handwriting in it.
        keyboardType: allowStylus ? undefined : 'visible-password',
        importantForAutofill: 'no',
        underlineColorAndroid: 'transparent',
      };
