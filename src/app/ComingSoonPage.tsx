import { View } from 'react-native';
import { hasWayBack } from '@/base/router';
import { EmptyNotice } from '@/ui/EmptyNotice';
import { GradientPage, Header } from '@/ui/page';
import { hexAlpha, Ink, StyleSheet } from '@/ui/theme';

/** Whether a page is light or dark; the signs in the phone's status bar are the opposite. */
export type Ground = 'light' | 'dark';

/** A page of this title that says that it isn't open yet. */
export const comingSoon = (title: string, ground: Ground) => () =>
  ground === 'dark' ? (
    <View style={styles.dark}>
      <Notice title={title} color={Ink.onColor} />
    </View>
  ) : (
    <GradientPage>
      <Notice title={title} color={Ink.strong} />
    </GradientPage>
  );

function Notice({ title, color }: { title: string; color: string }) {
  return (
    <>
      <Header title={title} titleColor={color} showBackButton={hasWayBack()} hairline={false} bgTransparent />
      <EmptyNotice text="暂未开放" color={hexAlpha(color, 0.7)} />
    </>
  );
}

const styles = StyleSheet.create({
  dark: { flex: 1, backgroundColor: '#1D1B40' },
});
