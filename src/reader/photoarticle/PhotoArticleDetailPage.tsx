import { useEffect, useState } from 'react';
import { type PageProps, readParams } from '@/base/routeParams';
import { router } from '@/base/router';
import { useLoaded } from '@/base/useLoaded';
import { Pending } from '@/ui/Pending';
import { PlainPage } from '@/ui/page';
import { Ground, StyleSheet, s } from '@/ui/theme';
import { PhotoActions } from '../photo/PhotoActions';
import { ArticleText } from './ArticleText';
import { deleteArticle, getArticle } from './articles';

/** A text that the pupil has photographed. */
export function PhotoArticleDetailPage({ route }: PageProps) {
  const { id = 0 } = readParams(route.params, { id: 'number' });
  const { answer: article, failed, retry } = useLoaded(() => getArticle(id), id);
  const [current, setCurrent] = useState<number>();
  const isReady = article?.status === 'ready';
  useEffect(() => {
    if (article && !isReady) router.replace('/photoarticle/edit', { id, wait: true });
  }, [article, isReady, id]);
  const focusUuid = article?.sentences[current ?? -1]?.uuid;
  return (
    <PlainPage
      title={article?.title ?? '我的课文'}
      ground={Ground.backdrop}
      leftStyle={styles.side}
      right={
        article && (
          <PhotoActions
            use="photoarticle"
            id={id}
            what="课文"
            remove={deleteArticle}
            editing={{ fromDetail: true, focusUuid }}
          />
        )
      }
    >
      {isReady ? (
        // A changed text begins anew.
        <ArticleText key={JSON.stringify(article.sentences)} article={article} onCurrent={setCurrent} />
      ) : (
        <Pending failed={failed} onRetry={retry} />
      )}
    </PlainPage>
  );
}

const styles = StyleSheet.create({ side: { width: s(72) } });
