import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { ElementProps } from '@/practice/activity/EachElement';
import { MyButton } from '@/practice/frame/MyButton';
import { Star } from '@/practice/frame/Star';
import { SpokenPrompt } from '@/practice/speaking/SpokenPrompt';
import type { WordDefinition } from '@/practice/word/definitions';
import { WordSound } from '@/practice/word/WordSound';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';
import { useTurnedTablet } from '@/ui/useTurnedTablet';
import { RenderScore } from '../parts/RenderScore';
import { SpokenWordPage } from '../parts/SpokenWordPage';
import { useRecall } from './useRecall';

interface RecallPageProps extends ElementProps<WordDefinition> {
  headerLeft: string;
  /** Which of the word's pictures. */
  variant: 1 | 2;
  /** What the pupil finds the word by; its score once it was said. */
  prompt(score?: number): ReactNode;
  /** Stands above the word's sound while the tip is open. */
  tip?: string;
}

/** A picture and a prompt, to which the pupil says the word. */
export function RecallPage({ headerLeft, variant, prompt, tip, ...props }: RecallPageProps) {
  const { visit, definition } = props;
  const { spoken, star, phonetics, isTipOpen, toggleTip, goOn } = useRecall(props);
  const { grade, playing, toggleModel } = spoken;
  const isTurned = useTurnedTablet();
  return (
    <SpokenWordPage
      visit={visit}
      spoken={spoken}
      definition={definition}
      title="看图说词"
      headerLeft={headerLeft}
      variant={variant}
      badge={grade && <RenderScore score={grade.score} />}
      button={<MyButton name={isTipOpen ? 'idea' : 'a-014_tishi'} onClick={toggleTip} />}
      onNext={goOn}
    >
      <View style={styles.texts}>
        {prompt(grade?.score)}
        {isTipOpen && (
          <View style={[styles.tip, isTurned && styles.lowTip]}>
            {!!tip && <Text style={styles.tipText}>{tip}</Text>}
            <WordSound phonetics={phonetics} isPlaying={playing === 'model'} onPress={toggleModel} />
          </View>
        )}
        {!grade && <SpokenPrompt {...spoken} ask="点击话筒，说出这个词" turn="轮到你了，大声说出来" />}
        <Star isOn={star.isFavorite} onPress={star.toggle} />
      </View>
    </SpokenWordPage>
  );
}

const styles = StyleSheet.create({
  texts: { alignItems: 'center', gap: s(16), paddingTop: s(36), paddingHorizontal: s(20) },
  tip: { alignItems: 'center', gap: s(4) },
  lowTip: { flexDirection: 'row', gap: s(16) },
  tipText: { ...Type.heading, textAlign: 'center', color: Ink.strong },
});
