import { FlashList } from '@shopify/flash-list';
import { View } from 'react-native';
import { elementText } from '@/base/english/texts';
import type { TextbookElement } from '@/base/records';
import { ListenControls } from '@/practice/listening';
import type { PracticePlace } from '@/practice/ownPractice';
import { AiReadSentenceCard } from '@/practice/sentence/AiReadSentenceCard';
import { useRowAtHand } from '@/ui/scrollToRow';
import { Tap } from '@/ui/Tap';
import { TextTap } from '@/ui/TextTap';
import { column, StyleSheet, s } from '@/ui/theme';
import type { ArticleTeacherProps } from './ArticleTeacher';
import { AskTeacher } from './AskTeacher';
import { PassageMapPanel } from './PassageMapPanel';
import { ReadAloudFooter } from './ReadAloudFooter';
import type { useTextSound } from './useTextSound';

interface TextBodyProps {
  title: string;
  sentences: TextbookElement[];
  passageMap?: string;
  sound: ReturnType<typeof useTextSound>;
  teacher: Pick<ArticleTeacherProps, 'path' | 'about'>;
  /** The practice that the text belongs to, where it can be read aloud. */
  practice?: PracticePlace & { contentid: number | string };
}

/** A text to hear, to ask about and to read aloud: its map, and its sentences as cards. */
export function TextBody({ title, sentences, passageMap, sound, teacher, practice }: TextBodyProps) {
  const { listening, hasSound, current, isPlaying, isLooping, hear } = sound;
  const list = useRowAtHand<TextbookElement>(current, 'middle');
  return (
    <>
      <View style={styles.tools}>
        {hasSound && (
          <TextTap
            label={isLooping ? '结束播放' : '循环播放'}
            icon={isLooping ? 'playloopoff' : 'playloop'}
            onPress={sound.toggleLoop}
          />
        )}
        <AskTeacher title={title} sentences={sentences} silence={sound.silence} {...teacher} />
      </View>
      <FlashList
        ref={list}
        data={sentences}
        extraData={[current, isPlaying]}
        keyExtractor={(_, i) => String(i)}
        ListHeaderComponent={
          <PassageMapPanel map={passageMap} sentences={sentences.length} current={current} onOpen={hear} />
        }
        renderItem={({ item, index }) => (
          <Tap label={elementText(item.content)} details={[item.zh]} onPress={() => hear(index)}>
            <AiReadSentenceCard
              item={item}
              cur={index === current}
              state={index === current && isPlaying ? 'playing' : undefined}
              showZh
            />
          </Tap>
        )}
        contentContainerStyle={styles.content}
      />
      {isLooping && <ListenControls listening={listening} />}
      {practice && hasSound && !isLooping && (
        <ReadAloudFooter text={{ ...practice, title, contentSize: sentences.length }} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  tools: {
    ...column,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: s(20),
    paddingVertical: s(12),
  },
  content: { padding: s(16) },
});
