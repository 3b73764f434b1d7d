import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { isTablet } from '@/base/device';
import { blankWays, KeyboardHolder, useScreen } from '@/practice/typing';
import { PreferredOrientationLocker } from '@/ui/preferredOrientation';
import { StyleSheet } from '@/ui/theme';
import { HeldKeyboard, HeldKeyboardContext } from './HeldKeyboard';

/** What all typed questions of an activity share: the keyboard stays up between them, and a tablet may be turned. */
export function TypingRoom({ children }: { children: ReactNode }) {
  const ways = blankWays(useScreen());
  const [held] = useState(() => new HeldKeyboard());
  return (
    <View style={styles.room}>
      {isTablet && <PreferredOrientationLocker orientation="any" />}
      <HeldKeyboardContext value={held}>{children}</HeldKeyboardContext>
      {ways.system && <KeyboardHolder ref={held.field} onReturn={held.onReturn} onBlur={held.onBlur} />}
    </View>
  );
}

const styles = StyleSheet.create({ room: { flex: 1 } });
