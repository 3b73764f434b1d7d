import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { ListenControls } from '@/practice/listening';
import { TextTap } from '@/ui/TextTap';
import { column, StyleSheet, s } from '@/ui/theme';
import { AskTeacher } from '../AskTeacher';
import { ReadAloudFooter } from '../ReadAloudFooter';
import { SentenceList } from '../SentenceList';
import { type PhotoArticle, teacherOf } from './articles';
import { useArticleSound } from './useArticleSound';

interface ArticleTextProps {
  article: PhotoArticle;
  /** Tells the page which sentence is at hand. */
  onCurrent(sentence?: number): void;
}

/** A photographed text, to hear, to ask about and to read aloud. */
export function ArticleText({ article, onCurrent }: ArticleTextProps) {
  const { id, title, sentences, passageMap, practice } = article;
  const { listening, hasSound, isLooping, toggleLoop, ...sound } = useArticleSound(article);
  const { subs, ...place } = practice;
  const { current } = sound;
  const tell = useEffectEvent(onCurrent);
  useEffect(() => tell(current), [current]);
  return (
    <>
      <View style={styles.tools}>
        {hasSound && (
          <TextTap
            label={isLooping ? '结束播放' : '循环播放'}
            icon={isLooping ? 'playloopoff' : 'playloop'}
            onPress={toggleLoop}
          />
        )}
        <AskTeacher title={title} sentences={sentences} path={teacherOf(id)} />
      </View>
      <SentenceList
        sentences={sentences}
        passageMap={passageMap}
        current={current}
        isPlaying={sound.isPlaying}
        onPress={sound.hear}
      />
      {isLooping && <ListenControls listening={listening} />}
      {hasSound && !isLooping && (
        <ReadAloudFooter
          text={{ ...place, title, contentid: subs[0]?.contentid ?? '', contentSize: sentences.length }}
        />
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
});
