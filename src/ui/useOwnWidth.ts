import { type ComponentRef, useLayoutEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, View } from 'react-native';

/** The width of the view that gets `measured`. It is known before the view is first drawn: nothing in it jumps. */
export function useOwnWidth() {
  const ref = useRef<ComponentRef<typeof View>>(null);
  const [width, setWidth] = useState(0);
  // Rounded, perhaps up: with a pixel less nothing wraps until the layout tells the exact width.
  useLayoutEffect(() => setWidth(Math.max((ref.current?.offsetWidth ?? 0) - 1, 0)), []);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width);
  return { width, measured: { ref, onLayout } };
}
