import { View } from 'react-native';
import { ListenControls } from '@/practice/listening';
import { PlainPage } from '@/ui/page';
import { TextTap } from '@/ui/TextTap';
import { column, Ground, StyleSheet, s } from '@/ui/theme';
import { AskTeacher } from '../AskTeacher';
import { PhotoActions } from '../photo/PhotoActions';
import { ReadAloudFooter } from '../ReadAloudFooter';
import { SentenceList } from '../SentenceList';
import { deleteArticle, type PhotoArticle, teacherOf } from './articles';
import { useArticleSound } from './useArticleSound';

/** A photographed text, to hear, to ask about and to read aloud. */
export function ArticlePage({ article }: { article: PhotoArticle }) {
  const { id, title, sentences, passageMap, practice } = article;
  const { listening, hasSound, isLooping, toggleLoop, ...sound } = useArticleSound(article);
  const {
    subs: [action],
    ...place
  } = practice;
  const { current } = sound;
  const focusUuid = sentences[current ?? -1]?.uuid;
  return (
    <PlainPage
      title={title}
      ground={Ground.backdrop}
      leftStyle={styles.side}
      right={
        <PhotoActions use="photoarticle" id={id} what="课文" remove={deleteArticle} editing={{ focusUuid }} />
      }
    >
      <View style={styles.tools}>
        {hasSound && (
          <TextTap
            label={isLooping ? '结束播放' : '循环播放'}
            icon={isLooping ? 'playloopoff' : 'playloop'}
            onPress={toggleLoop}
          />
        )}
        <AskTeacher title={title} sentences={sentences} path={teacherOf(id)} silence={sound.silence} />
      </View>
      <SentenceList
        sentences={sentences}
        passageMap={passageMap}
        current={current}
        isPlaying={sound.isPlaying}
        onPress={sound.hear}
      />
      {isLooping && <ListenControls listening={listening} />}
      {action && hasSound && !isLooping && (
        <ReadAloudFooter
          text={{ ...place, title, contentid: action.contentid, contentSize: sentences.length }}
        />
      )}
    </PlainPage>
  );
}

const styles = StyleSheet.create({
  side: { width: s(72) },
  tools: {
    ...column,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: s(20),
    paddingVertical: s(12),
  },
});
