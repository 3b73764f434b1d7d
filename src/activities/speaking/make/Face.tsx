import type { ReactNode } from 'react';
import { View } from 'react-native';
import { linearGradient } from '@/ui/gradient';
import { Text } from '@/ui/Text';
import { Colors, hexAlpha, Radius, StyleSheet, s, Type } from '@/ui/theme';

/** The colours of a side of the card. */
export interface FaceColors {
  border: string;
  /** Fades from the upper edge downwards. */
  tint: string;
  sentence: string;
  line: string;
}

const violet = Colors.light.purpleGrad;
const yellow = Colors.light.goldGrad;

export const faces = {
  purple: { border: violet, tint: 'rgba(141,133,241,0.12)', sentence: '#55545B', line: violet },
  green: {
    border: hexAlpha('#59C48A', 0.75),
    tint: 'rgba(23,208,174,0.12)',
    sentence: Colors.light.tint,
    line: '#59C48A',
  },
  yellow: { border: yellow, tint: 'rgba(250,191,43,0.12)', sentence: yellow, line: yellow },
  red: { border: '#EC654C', tint: 'rgba(255,134,132,0.12)', sentence: '#EC654C', line: '#EC654C' },
} satisfies Record<string, FaceColors>;

/** One side of the card, in its colours. */
export const Face = ({ colors, children }: { colors: FaceColors; children: ReactNode }) => (
  <View style={[styles.face, { borderColor: colors.border }]}>
    <View
      style={[
        styles.tint,
        { backgroundImage: linearGradient([colors.tint, 'rgba(255,255,255,0)'], 'bottom') },
      ]}
    />
    {children}
  </View>
);

export const DashedLine = ({ color }: { color: string }) => (
  <View style={styles.line}>
    <View style={[styles.dashes, { borderColor: color }]} />
  </View>
);

interface ResultSentenceProps {
  text: string;
  colors: FaceColors;
  /** On a turned tablet the verdict stands under the line. */
  isTurned: boolean;
  verdict: ReactNode;
}

/** What the pupil has said, and how it was. */
export const ResultSentence = ({ text, colors, isTurned, verdict }: ResultSentenceProps) => (
  <View style={isTurned ? styles.beside : styles.above}>
    <Text style={[styles.sentence, { color: colors.sentence }]}>{text}</Text>
    {!isTurned && verdict}
    <DashedLine color={colors.line} />
    {isTurned && verdict}
  </View>
);

const styles = StyleSheet.create({
  face: { flex: 1, overflow: 'hidden', borderWidth: 1, borderRadius: s(Radius.default) },
  tint: { position: 'absolute', top: 0, left: 0, right: 0, height: '35%' },
  line: { width: '100%', height: 1, overflow: 'hidden' },
  // Phones dash only a border that goes all around.
  dashes: { height: 4, borderWidth: 1, borderStyle: 'dashed' },
  above: { alignItems: 'center', gap: s(14), paddingTop: s(40), paddingHorizontal: s(20) },
  beside: { width: '40%', justifyContent: 'center', alignItems: 'center', gap: s(14), padding: s(20) },
  sentence: { ...Type.heading, fontWeight: '600', textAlign: 'center' },
});
