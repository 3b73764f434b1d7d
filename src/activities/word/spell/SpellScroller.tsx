import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { isTablet } from '@/base/device';
import { useEndInSight } from '@/ui/inSight';
import { StyleSheet, s } from '@/ui/theme';
import type { SpellingProps } from './useSpelling';

/** The part of the page that scrolls. A keyboard stays up while its buttons are pressed. */
export function SpellScroller({ spelling, children }: SpellingProps & { children: ReactNode }) {
  const { layout, measure, mode, attempt } = spelling;
  const { onLayout, ...end } = useEndInSight(mode === 'keyboard' || attempt.submitted);
  return (
    <ScrollView
      {...end}
      keyboardShouldPersistTaps="handled"
      style={styles.scroller}
      contentContainerStyle={[
        styles.content,
        isTablet ? [styles.tablet, { width: layout.contentWidth }] : styles.phone,
      ]}
      onLayout={({ nativeEvent }) => {
        measure('content', nativeEvent.layout.height);
        onLayout();
      }}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  scroller: { flex: 1 },
  content: { alignSelf: 'center', flexGrow: 1, gap: s(10), paddingVertical: s(10) },
  phone: { width: '100%', paddingHorizontal: s(20) },
  tablet: { justifyContent: 'center' },
});
