import { useEffect } from 'react';
import { type PageProps, readParams } from '@/base/routeParams';
import { router } from '@/base/router';
import { useLoaded } from '@/base/useLoaded';
import { Pending } from '@/ui/Pending';
import { PlainPage } from '@/ui/page';
import { Ground } from '@/ui/theme';
import { ArticlePage } from './ArticlePage';
import { getArticle } from './articles';

/** Loads a photographed text. One that is still being made is shown by the editor. */
export function PhotoArticleDetailPage({ route }: PageProps) {
  const { id = 0 } = readParams(route.params, { id: 'number' });
  const { answer: article, failed, retry } = useLoaded(() => getArticle(id), id);
  const isReady = article?.status === 'ready';
  useEffect(() => {
    if (article && !isReady) router.replace('/photoarticle/edit', { id, wait: true });
  }, [article, isReady, id]);
  // A changed text begins anew.
  if (isReady) return <ArticlePage key={JSON.stringify(article.sentences)} article={article} />;
  return (
    <PlainPage title={article?.title ?? '我的课文'} ground={Ground.backdrop}>
      <Pending failed={failed} failure="网络异常，或内容已删除" onRetry={retry} />
    </PlainPage>
  );
}
