import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import { openMicrophone } from '@/base/openMicrophone';

/**
 * Has a phone's screen reader say a text when it appears, such as a verdict. Browsers say what has `role="status"` by
 * themselves, phones don't.
 */
export function useAnnounce(text?: string | false) {
  useEffect(() => {
    if (text && !openMicrophone.current()) AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
}
