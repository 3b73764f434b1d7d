import { ScrollView, View } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { Text } from '@/ui/Text';
import { Colors, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { pane } from '../call/glass';

/** What the pupil could say now. */
export function Suggestions({ texts }: { texts: readonly string[] }) {
  return (
    <ScrollView style={styles.panel} contentContainerStyle={styles.content}>
      <View style={styles.head}>
        <IconFont name="idea" size={ms(18)} color={Colors.light.goldGrad} />
        <Text role="heading" style={styles.title}>
          Suggestions
        </Text>
      </View>
      {texts.map((text) => (
        <Text key={text} style={styles.text}>
          {text}
        </Text>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  panel: { ...pane, flexGrow: 0 },
  content: { gap: s(8), padding: s(16) },
  head: { flexDirection: 'row', alignItems: 'center', gap: s(8) },
  title: { ...Type.label, fontWeight: '600', color: Colors.light.goldGrad },
  text: { ...Type.lead, color: Ink.onColor },
});
