import { View } from 'react-native';
import type { KeyAreaProps } from '../KeyArea.types';

/** A test presses a key by `fireEvent(area, 'key', 'left')`. */
export const KeyArea = (props: KeyAreaProps) => <View {...props} />;
