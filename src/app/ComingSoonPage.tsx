import { Text } from 'react-native';
import { GradientPage, Header } from '@/ui/page';
import { Colors, hexAlpha, ms, StyleSheet } from '@/ui/theme';
import { hasWayBack } from './wayBack';

function ComingSoonPage({ title }: { title: string }) {
  return (
    <GradientPage>
      <Header title={title} showBackButton={hasWayBack()} hairline={false} bgTransparent />
      <Text style={styles.text}>暂未开放</Text>
    </GradientPage>
  );
}

/** A page of this title that says that it isn't open yet. */
export const comingSoon = (title: string) => () => <ComingSoonPage title={title} />;

const styles = StyleSheet.create({
  text: {
    marginVertical: 'auto',
    textAlign: 'center',
    fontSize: ms(16),
    lineHeight: ms(24),
    color: hexAlpha(Colors.light.text, 0.5),
  },
});
