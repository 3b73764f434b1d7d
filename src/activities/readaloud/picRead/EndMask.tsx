import { View } from 'react-native';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';
import { hexAlpha, Ink, Radius, StyleSheet, s, Type } from '@/ui/theme';

/** Lies over an activity at its end. */
export const EndMask = ({ text }: { text: string }) => (
  <View style={styles.mask}>
    <View role="status" style={styles.panel}>
      <Spinner />
      <Text style={styles.text}>{text}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  mask: {
    ...StyleSheet.absoluteFill,
    zIndex: 30,
    justifyContent: 'flex-end',
    backgroundColor: hexAlpha('#000000', 0.5),
  },
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: s(12),
    paddingVertical: s(40),
    borderTopLeftRadius: s(Radius.big),
    borderTopRightRadius: s(Radius.big),
    backgroundColor: '#fff',
  },
  text: { ...Type.lead, color: Ink.strong },
});
