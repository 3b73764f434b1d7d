import { type Ref, useEffect, useImperativeHandle, useLayoutEffect, useReducer, useRef } from 'react';
import type { StyleProp, TextInputInstance, TextStyle } from 'react-native';
import { KeyArea } from '@/platform/KeyArea';
import type { ControlKey, KeyAreaProps } from '@/platform/KeyArea.types';
import { TextInput } from '@/ui/Text';
import { ms, parseStyle, StyleSheet, s } from '@/ui/theme';
import type { Focusable } from './focusWithRetry';
import { keysBetween, type TypedKey } from './keys';
import { noSuggestProps } from './noSuggestProps';
import { useMayFocus } from './useMayFocus';

/** Milliseconds. */
const REFOCUS = 50;

type Shortcut = 'prev' | 'next' | 'play';
const shortcuts: Partial<Record<ControlKey, Shortcut>> = { left: 'prev', right: 'next', escape: 'play' };

export interface AnswerInputHandle extends Focusable {
  blur(): void;
  /** As the delete key does. */
  backspaceAtCaret(): void;
}

export interface AnswerInputProps extends Pick<KeyAreaProps, 'pen'> {
  ref?: Ref<AnswerInputHandle>;
  value: string;
  /** Hears the keys one by one. Several can come in one go: apply each to the newest answer. */
  clickHandler?(key: TypedKey): void;
  onSubmit?(): void;
  /** The arrows and Escape of a real keyboard. */
  onShortcut?(shortcut: Shortcut): void;
  onTab?(): void;
  editable?: boolean;
  autoFocus?: boolean;
  /** Takes the focus back whenever it is lost, as long as the page may have it. */
  persistFocus?: boolean;
  /** False: only a real keyboard types into it. */
  showSoftInputOnFocus?: boolean;
  placeholder?: string;
  style?: StyleProp<TextStyle>;
}

/** Catches what is typed for an answer that the page draws itself. Pages lay it where it can't be seen. */
export function AnswerInput({ ref, value, editable = true, persistFocus, ...props }: AnswerInputProps) {
  const field = useRef<TextInputInstance>(null);
  /** The text that the field shows, which runs ahead of `value` while keys are on their way. */
  const known = useRef(value);
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const { isUncovered, mayFocus } = useMayFocus();
  const refocus = useRef<ReturnType<typeof setTimeout>>(undefined);

  // After every drawing: a key that the page didn't take is gone from the field, too.
  useLayoutEffect(() => {
    known.current = value;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once whenever the page comes back
  useEffect(() => {
    if (persistFocus && isUncovered) giveBack();
    return () => clearTimeout(refocus.current);
  }, [persistFocus, isUncovered]);

  function type(text: string) {
    const keys = keysBetween(known.current, text);
    known.current = text;
    for (const key of keys) props.clickHandler?.({ key });
    redraw();
  }
  function hear(key: ControlKey) {
    const shortcut = shortcuts[key];
    if (key === 'tab') props.onTab?.();
    else if (shortcut) props.onShortcut?.(shortcut);
  }
  function giveBack() {
    clearTimeout(refocus.current);
    refocus.current = setTimeout(() => mayFocus() && field.current?.focus(), REFOCUS);
  }
  useImperativeHandle(ref, () => ({
    focus: () => field.current?.focus(),
    blur: () => field.current?.blur(),
    isFocused: () => !!field.current?.isFocused(),
    backspaceAtCaret: () => known.current && type(known.current.slice(0, -1)),
  }));

  const { viewStyle, textStyle } = parseStyle(props.style);
  return (
    <KeyArea
      keys={[...(props.onTab ? (['tab'] as const) : []), ...(props.onShortcut ? arrows : [])]}
      onKey={hear}
      pen={props.pen}
      style={viewStyle}
    >
      <TextInput
        {...noSuggestProps({ allowStylus: props.pen !== 'off' })}
        ref={field}
        aria-label="答案"
        value={value}
        onChangeText={type}
        // Pupils don't move the caret of a captured answer.
        selection={{ start: value.length, end: value.length }}
        onSubmitEditing={props.onSubmit}
        onBlur={persistFocus ? giveBack : undefined}
        submitBehavior="submit"
        blurOnSubmit={false}
        caretHidden
        editable={editable}
        autoFocus={props.autoFocus}
        showSoftInputOnFocus={props.showSoftInputOnFocus}
        placeholder={props.placeholder}
        placeholderTextColor="#B0B8C0"
        style={[styles.field, textStyle]}
      />
    </KeyArea>
  );
}

const arrows = ['left', 'right', 'escape'] as const;

const styles = StyleSheet.create({
  field: {
    flex: 1,
    minWidth: s(200),
    paddingVertical: s(4),
    fontSize: ms(30),
    fontWeight: '600',
    textAlign: 'center',
    color: 'black',
  },
});
