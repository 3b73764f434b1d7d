import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';

/** Runs when another page covers this one, and when this one closes. `release` stays the same for good. */
export function useLeaving(release: (isClosing: boolean) => void) {
  const navigation = useContext(NavigationContext);
  useEffect(() => navigation?.addListener('blur', () => release(false)), [navigation, release]);
  useEffect(() => () => release(true), [release]);
}
