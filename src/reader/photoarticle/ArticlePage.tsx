import { useListening } from '@/practice/listening';
import { PlainPage } from '@/ui/page';
import { Ground, StyleSheet, s } from '@/ui/theme';
import { PhotoActions } from '../photo/PhotoActions';
import { TextBody } from '../TextBody';
import { useTextSound } from '../useTextSound';
import { deleteArticle, type PhotoArticle, teacherOf } from './articles';

/** A photographed text, to hear, to ask about and to read aloud. */
export function ArticlePage({ article }: { article: PhotoArticle }) {
  const { id, title, sentences, passageMap, practice } = article;
  const {
    subs: [action],
    ...place
  } = practice;
  const sound = useTextSound({ title, sentences, kind: 'photoarticle' });
  useListening(sound.listening, '我的课文', {
    sourceTab: 'other',
    sourceTbuId: place.tbuId,
    sourceTbcId: Number(action?.contentid),
  });
  const focusUuid = sentences[sound.current ?? -1]?.uuid;
  return (
    <PlainPage
      title={title}
      ground={Ground.backdrop}
      leftStyle={styles.side}
      right={
        <PhotoActions use="photoarticle" id={id} what="课文" remove={deleteArticle} editing={{ focusUuid }} />
      }
    >
      <TextBody
        title={title}
        sentences={sentences}
        passageMap={passageMap}
        sound={sound}
        teacher={{ path: teacherOf(id) }}
        practice={action && { ...place, contentid: action.contentid }}
      />
    </PlainPage>
  );
}

const styles = StyleSheet.create({ side: { width: s(72) } });
