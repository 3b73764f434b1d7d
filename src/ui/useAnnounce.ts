import { useEffect } from 'react';
import { Platform } from 'react-native';
import { openMicrophone } from '@/base/openMicrophone';
import { announce } from '@/platform/announce';

/**
 * Has a screen reader say a text when it appears, such as a verdict. Browsers say what has `role="status"` by themselves,
 * phones don't; `isUnseen` is for what the page has nowhere in words.
 */
export function useAnnounce(text?: string | false, isUnseen = false) {
  useEffect(() => {
    if (text && (isUnseen || Platform.OS !== 'web') && !openMicrophone.current()) announce(text);
  }, [text, isUnseen]);
}
