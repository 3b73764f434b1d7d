import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { GradientText } from '@/ui/GradientText';
import { Picture } from '@/ui/Picture';
import { Header } from '@/ui/page';
import { column, Gradients, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { Text } from '../Text';
import { Medal } from './Medal';

interface ScoreHeadProps {
  title?: string;
  /** What stands on the medal; nothing while it isn't known. */
  result?: string;
  /** How a screen reader calls the result. */
  label: string;
  isLow?: boolean;
  /** The colours of a result that isn't low. */
  high?: keyof typeof highs;
  /** Rilo's face to the result. */
  opinion?: string;
  onBack?(): void;
  /** Lies over the lower edge. */
  children?: ReactNode;
}

const low = { colors: Gradients.red, angle: 146 };
const highs = {
  white: { colors: ['#fff', 'rgba(255, 255, 255, 0.75)'], angle: 180 },
  green: { colors: ['#91D45B', '#59C48A'], angle: 0 },
};

/** The top of a report that has one result: a medal under a festive sky. */
export function ScoreHead({ title, result, label, isLow, high = 'white', ...props }: ScoreHeadProps) {
  const { opinion } = props;
  return (
    <View>
      <Sky />
      <Header transparent hairline={false} showBackSolid onBackPress={props.onBack} />
      <Medal picture="assets/pad/report-score.png" style={styles.medal}>
        {!!result && (
          <View accessible role="heading" aria-label={`${label} ${result}`}>
            <GradientText text={result} {...(isLow ? low : highs[high])} style={styles.result} />
          </View>
        )}
      </Medal>
      {title && <Text style={styles.title}>{title}</Text>}
      {props.children && (
        <View style={styles.cards}>
          {opinion && <Picture path={opinion} style={styles.opinion} />}
          {props.children}
        </View>
      )}
    </View>
  );
}

/** The picture repeats itself to both sides of a screen that is wider. */
function Sky() {
  const { width } = useWindowDimensions();
  const beside = Math.max(0, Math.ceil((width / SKY_WIDTH - 1) / 2));
  return (
    <View style={styles.sky}>
      {Array.from({ length: 1 + 2 * beside }, (_, i) => (
        <Picture key={i} path="assets/pad/report-bg.jpg" contentFit="cover" style={styles.ground} />
      ))}
    </View>
  );
}

/** Which face Rilo makes, by the score. */
export const opinionOf = (score: number) =>
  `assets/action/role_playing/${score >= 90 ? 'good.jpg' : score >= 60 ? 'normal.png' : 'fail.png'}`;

/** A title between two fading lines, over a part of a report. */
export const DividingGradLine = ({ text }: { text: string }) => (
  <View style={styles.divider}>
    <View style={styles.line} />
    <Text style={styles.dividerText}>{text}</Text>
    <View style={styles.line} />
  </View>
);

const SKY_WIDTH = s(375);

const styles = StyleSheet.create({
  sky: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    overflow: 'hidden',
    flexDirection: 'row',
    justifyContent: 'center',
  },
  ground: { flexShrink: 0, width: SKY_WIDTH, height: s(300) },
  medal: {
    width: s(190),
    height: s(190),
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
  },
  result: {
    fontSize: ms(52),
    lineHeight: ms(64),
    fontWeight: 'bold',
    fontVariant: ['tabular-nums'],
  },
  title: { ...Type.title, marginTop: s(4), fontWeight: '600', textAlign: 'center', color: Ink.strong },
  cards: { ...column, flexDirection: 'row', gap: s(12), paddingHorizontal: s(20), marginTop: s(28) },
  opinion: {
    position: 'absolute',
    zIndex: 1,
    left: '50%',
    top: s(-30),
    width: s(52),
    height: s(52),
    marginLeft: s(-26),
    borderRadius: s(26),
  },
  divider: { flexDirection: 'row', alignItems: 'center', gap: s(12) },
  line: { flex: 1, height: StyleSheet.hairlineWidth, backgroundColor: Ink.line },
  dividerText: { ...Type.note, color: Ink.muted },
});
