import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { TapShield } from '@/ui/TapShield';
import { PageBoundary } from './PageBoundary';

/** A page of a stack. The second tap of a double tap that opened it, or came back to it, is not meant for it. */
export function StackPage({ children }: { children: ReactNode }) {
  const focused = useIsFocused();
  return (
    <>
      <PageBoundary>{children}</PageBoundary>
      {focused && <TapShield />}
    </>
  );
}
