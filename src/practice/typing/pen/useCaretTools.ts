import { type RefObject, useState } from 'react';
import type { TextInputProps } from 'react-native';
import type { Focusable } from '../focusWithRetry';

interface Selection {
  start: number;
  end: number;
}

/** In the units that a selection counts, which are two for some characters. */
const lengthBefore = (text: string, at: number) => Array.from(text.slice(0, at)).at(-1)?.length ?? 0;
const lengthAfter = (text: string, at: number) => Array.from(text.slice(at))[0]?.length ?? 0;

interface CaretField {
  value: string;
  onChangeText(text: string): void;
  field: RefObject<Focusable | null>;
}

/** Buttons that move the caret of a text field and delete at it: who writes with a pen has no keys for that. */
export function useCaretTools({ value, onChangeText, field }: CaretField) {
  const [selection, setSelection] = useState<Selection>({ start: value.length, end: value.length });
  /**
   * Given to the field until it reports it back: afterwards the pupil may set the caret again. A field that opens with
   * text in it may start before that.
   */
  const [forced, setForced] = useState(value ? selection : undefined);
  const { start, end } =
    selection.end > value.length ? { start: value.length, end: value.length } : selection;

  function place(at: number) {
    setSelection({ start: at, end: at });
    setForced({ start: at, end: at });
    field.current?.focus();
  }
  function replace(from: number, to: number) {
    onChangeText(value.slice(0, from) + value.slice(to));
    place(from);
  }
  const hasRange = end > start;

  return {
    left: { isOff: end === 0, press: () => place(hasRange ? start : start - lengthBefore(value, start)) },
    right: {
      isOff: start >= value.length,
      press: () => place(hasRange ? end : end + lengthAfter(value, end)),
    },
    remove: {
      isOff: end === 0,
      press: () => replace(hasRange ? start : start - lengthBefore(value, start), end),
    },
    clear: { isOff: !value, press: () => replace(0, value.length) },
    fieldProps: {
      selection: forced,
      onSelectionChange({ nativeEvent }) {
        setSelection(nativeEvent.selection);
        setForced(undefined);
      },
      onChangeText(text) {
        // What follows the caret stays behind it; not every system reports the new place.
        const at = Math.max(0, text.length - (value.length - end));
        setSelection({ start: at, end: at });
        setForced(undefined);
        onChangeText(text);
      },
    } satisfies TextInputProps,
  };
}
