import type { ComponentRef } from 'react';
import type { View } from 'react-native';

/** Moves the focus of keyboards and screen readers into a view, if there is one. Returns what gives it back. */
export type TakeFocus = (view: ComponentRef<typeof View> | null) => () => void;
