import { requireNativeView } from 'expo';
import type { NativeSyntheticEvent } from 'react-native';
import type { ControlKey, KeyAreaProps } from './KeyArea.types';

type NativeProps = Omit<KeyAreaProps, 'onKey'> & {
  onKey(event: NativeSyntheticEvent<{ key: ControlKey }>): void;
};

/** The app's own view in `modules/key-area`. */
const NativeKeyArea = requireNativeView<NativeProps>('KeyArea');

/** Lies around text fields and gives them what the toolkit's own can't do. */
export const KeyArea = ({ onKey, keys = [], pen = 'free', ...view }: KeyAreaProps) => (
  <NativeKeyArea {...view} keys={keys} pen={pen} onKey={({ nativeEvent }) => onKey?.(nativeEvent.key)} />
);
