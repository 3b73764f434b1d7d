import type { KeyboardEvent } from 'react';
import { View } from 'react-native';
import type { ControlKey, KeyAreaProps } from './KeyArea.types';

const names: Record<string, ControlKey> = {
  ArrowLeft: 'left',
  ArrowRight: 'right',
  Tab: 'tab',
  Escape: 'escape',
};

/** A browser writes with a pen only where a text field lies. */
export function KeyArea({ onKey, keys = [], pen, ...view }: KeyAreaProps) {
  function hear(event: KeyboardEvent) {
    const name = names[event.key];
    if (!name || !keys.includes(name)) return;
    event.preventDefault();
    event.stopPropagation();
    onKey?.(name);
  }
  // The toolkit's types leave out what its browser half takes.
  const handlers: object = { onKeyDownCapture: hear };
  return <View {...view} {...handlers} />;
}
