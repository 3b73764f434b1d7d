import { useEffect } from 'react';
import { View } from 'react-native';
import { router } from '@/base/router';
import { useLoaded } from '@/base/useLoaded';
import { DotsLoading } from '@/speech/DotsLoading';
import { EmptyNotice } from '@/ui/EmptyNotice';
import { Pending } from '@/ui/Pending';
import { PlainPage } from '@/ui/page';
import { ThemedButton } from '@/ui/ThemedButton';
import { StyleSheet, s } from '@/ui/theme';
import { toast } from '@/ui/toast';
import { useBusy } from '@/ui/useBusy';
import { showSaved } from '../photo/showSaved';
import { getArticle, LOOK_EVERY, retryArticle } from './articles';

/** Waits until the back end has made a lesson of a text, and then shows it. */
export function ArticleMaking({ id }: { id: number }) {
  const {
    answer: article,
    failed,
    retry: look,
  } = useLoaded(
    () => getArticle(id),
    id,
    (found) => (found.status === 'making' ? LOOK_EVERY : 0),
  );
  const status = article?.status;
  useEffect(() => {
    if (status === 'ready') showSaved('photoarticle', id);
  }, [status, id]);

  const { busy, run } = useBusy();
  const makeAgain = () =>
    run(async () => {
      if (await retryArticle(id)) look();
      else toast.sayFailed();
    });
  return (
    <PlainPage title={article?.title ?? '我的课文'}>
      {!article && <Pending failed={failed} onRetry={look} />}
      {status === 'making' && (
        <EmptyNotice
          picture="plan-exist"
          text={'正在给每句话配上发音和中文\n可以先去学别的，做好后在“我的课文”里打开'}
        >
          <DotsLoading />
        </EmptyNotice>
      )}
      {status === 'failed' && (
        <EmptyNotice picture="report" text="这篇课文没有生成成功，内容已经保存">
          <View style={styles.buttons}>
            <ThemedButton type="secondary" onPress={() => router.replace('/photoarticle/edit', { id })}>
              修改课文
            </ThemedButton>
            <ThemedButton disabled={busy} onPress={() => void makeAgain()}>
              重试
            </ThemedButton>
          </View>
        </EmptyNotice>
      )}
    </PlainPage>
  );
}

const styles = StyleSheet.create({ buttons: { flexDirection: 'row', gap: s(16) } });
