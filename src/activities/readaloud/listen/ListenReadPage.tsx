import { useState } from 'react';
import { elementText } from '@/base/english/texts';
import type { ElementProps } from '@/practice/activity/EachElement';
import { TranslateTap } from '@/practice/frame/TranslateTap';
import { SentenceCard } from '@/practice/sentence/SentenceCard';
import { verdictForms } from '@/practice/sentence/verdicts';
import { IconFont } from '@/ui/IconFont';
import { Text } from '@/ui/Text';
import { Colors, Ink, ms, StyleSheet, Type } from '@/ui/theme';
import { useHelp } from '../help';
import { ReadingPrompt } from '../ReadingPrompt';
import { SentencePage } from '../SentencePage';
import { useSentence } from '../useSentence';
import { WordLookup } from '../WordLookup';

/** A sentence of a passage: it is only heard until the pupil has read it aloud. */
export function ListenReadPage(props: ElementProps) {
  const { visit, content, element } = props;
  const sentence = elementText(element.content);
  const reading = useSentence(props, { sentence, form: verdictForms.listen });
  const { spoken } = reading;
  const [showsChinese, showChinese] = useHelp();
  const [word, setWord] = useState('');

  return (
    <SentencePage
      visit={visit}
      headerLeft={content?.ctitle}
      reading={reading}
      form={verdictForms.listen}
      cups={spoken.cups}
      canHear={!!element.exampleAudio}
      onWord={setWord}
      chinese={
        <>
          <TranslateTap isOpen={showsChinese} onPress={() => showChinese(!showsChinese)} />
          {showsChinese && !!element.zh && <Text style={styles.chinese}>{element.zh}</Text>}
        </>
      }
      over={
        !!word && (
          <WordLookup {...{ visit, word, sentence }} silence={spoken.silence} onClose={() => setWord('')} />
        )
      }
    >
      <SentenceCard color={Colors.light.tint}>
        <IconFont name="erduo" size={ms(96)} color={Ink.tint} />
        <Text style={styles.listen}>listen</Text>
        <ReadingPrompt spoken={spoken} ask="··· 请模仿语音语调 ···" />
      </SentenceCard>
    </SentencePage>
  );
}

const styles = StyleSheet.create({
  chinese: { ...Type.lead, textAlign: 'center', color: Ink.soft },
  listen: { ...Type.display, fontWeight: '600', color: Ink.tint },
});
