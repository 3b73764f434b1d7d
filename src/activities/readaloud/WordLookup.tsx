import { View } from 'react-native';
import { getFileUrl } from '@/base/files';
import { AI_BASE } from '@/base/settings';
import { useLoaded } from '@/base/useLoaded';
import { SorvaneAi } from '@/net/aiClient';
import { readReply, said } from '@/net/aiReply';
import type { ActivityVisit } from '@/practice/activity/ActivityVisit';
import { lookUpDefinitions, pronunciationOf } from '@/practice/word/definitions';
import { useSafeSoundPlayer } from '@/speech/sound';
import { IconFont } from '@/ui/IconFont';
import { Pending } from '@/ui/Pending';
import { Text } from '@/ui/Text';
import { Colors, hexAlpha, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { Explanation } from './Explanation';

interface WordLookupProps {
  visit: ActivityVisit;
  /** As the sentence has it. */
  word: string;
  sentence: string;
  /** Stops the sound of the page. */
  silence(): void;
  onClose(): void;
}

/** What a word of the sentence means there, and how it sounds. */
export function WordLookup({ visit, word, sentence, silence, onClose }: WordLookupProps) {
  const { answer, failed, retry } = useLoaded(() => lookUpWord(visit, word, sentence), word);
  const sound = useSafeSoundPlayer();
  function say() {
    if (!answer) return;
    silence();
    sound.play({ url: answer.audio });
  }
  return (
    <Explanation title={word} titleColor={Colors.light.red} text={answer?.zh} onSay={say} onClose={onClose}>
      {answer ? (
        <View style={styles.sound}>
          <IconFont name="sound" size={ms(22)} color={Colors.light.tint} />
          {!!answer.us && <Text style={styles.phonetics}>/{answer.us}/</Text>}
        </View>
      ) : (
        <Pending failed={failed} onRetry={retry} color={Ink.onColor} />
      )}
    </Explanation>
  );
}

async function lookUpWord(visit: ActivityVisit, word: string, sentence: string) {
  const [meaning, definitions] = await Promise.all([
    SorvaneAi.post('api/other/word_meaning', { sentence, word }),
    lookUpDefinitions()([{ content: word }], visit),
  ]);
  const { us = '', audio } = pronunciationOf(definitions?.[0] ?? { word });
  return {
    zh: readReply(meaning, { cn: said.text })?.cn ?? '',
    us,
    audio: audio ? getFileUrl(audio) : spokenBy(word),
  };
}

/** The address at which the AI service says a word that no dictionary has. */
const spokenBy = (word: string) =>
  `${AI_BASE}api/translate/tts?sentence=${encodeURIComponent(word)}&voioc_name=en-US-EmmaMultilingualNeural&rate=0%25`;

const styles = StyleSheet.create({
  sound: { flexDirection: 'row', alignItems: 'center', gap: s(8) },
  phonetics: { ...Type.lead, color: hexAlpha('#ffffff', 0.8) },
});
