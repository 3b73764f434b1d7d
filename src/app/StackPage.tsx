import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { takeFocus } from '@/platform/takeFocus';
import { TapShield } from '@/ui/TapShield';
import { PageBoundary } from './PageBoundary';

/** A page of a stack. The second tap of a double tap that opened it, or came back to it, is not meant for it. */
export function StackPage({ children }: { children: ReactNode }) {
  const focused = useIsFocused();
  // Who comes back with the keyboard goes on from the button that opened the page.
  useEffect(() => takeFocus(null), []);
  return (
    <>
      <PageBoundary>{children}</PageBoundary>
      {focused && <TapShield />}
    </>
  );
}
