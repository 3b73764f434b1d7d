import { useEffect, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { router } from '@/base/router';
import { WebView } from '@/platform/WebView';
import { LeaveTime } from '@/practice/activity/LeaveTime';
import type { ActivityProps } from '@/practice/activity/props';
import { useVisit } from '@/practice/activity/useVisit';
import { Pending } from '@/ui/Pending';
import { Footer, FooterButton, PlainPage } from '@/ui/page';
import { Text } from '@/ui/Text';
import { column, Ink, StyleSheet, s, Type } from '@/ui/theme';
import { FilmActions } from './FilmActions';
import { FilmNote } from './FilmNote';
import { normalizeVideoUri } from './filmAddress';

/** A film on a page of the web. The pupil says when it is done. */
export function PracticeVideoPage(props: ActivityProps) {
  const { visit, status, content } = useVisit(props);
  const [time] = useState(() => new LeaveTime(visit, 'blindListen', '视频学习'));
  useEffect(() => time.open(), [time]);
  const { name, tbTitle } = visit.params;
  const address = normalizeVideoUri(content?.ctitle);

  function finish() {
    const { upId, planEncode } = visit.coordinates;
    if (upId && planEncode) {
      const noTimes = { studyTime: 0, subTime: 0, listenTime: undefined };
      void visit.saveOrTell({ elementIdx: 0, score: 100, result: '', ...noTimes });
      time.finish();
    }
    router.back();
  }

  return (
    <PlainPage title={visit.title}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.screen}>
          {content ? (
            <Film address={address} title={name ?? visit.title} />
          ) : (
            <>
              <Pending failed={status === 'failed'} onRetry={visit.load} color={Ink.onColor} />
              {status === 'loading' && <Text style={styles.notice}>加载中...</Text>}
            </>
          )}
        </View>
        <View style={styles.facts}>
          <Text role="heading" numberOfLines={2} style={styles.name}>
            {name}
          </Text>
          <Text style={styles.book}>{tbTitle}</Text>
        </View>
        <View style={styles.rest}>
          <FilmActions
            visit={visit}
            name={address && (name ?? '')}
            film={{ action: 'video', videoUri: address, videoName: name, videoDate: '00:00' }}
            shareTitle={name}
          />
          <FilmNote />
        </View>
      </ScrollView>
      <Footer hairline>
        <FooterButton type="secondary" onPress={() => router.navigate('/videoBook')}>
          查看收藏
        </FooterButton>
        <FooterButton onPress={finish}>完成</FooterButton>
      </Footer>
    </PlainPage>
  );
}

function Film({ address, title }: { address: string; title: string }) {
  const [hasFailed, setFailed] = useState(!address);
  return (
    <>
      {!!address && (
        <WebView
          title={title}
          source={{ uri: address }}
          javaScriptEnabled
          playsFilm
          // Films lie on any site, and their players lead to others.
          originWhitelist={['https://*', 'http://*']}
          onLoadStart={() => setFailed(false)}
          onError={(message) => {
            console.warn('WebView error:', message);
            setFailed(true);
          }}
          style={StyleSheet.absoluteFill}
        />
      )}
      {hasFailed && (
        <View style={styles.failure}>
          <Text style={styles.notice}>加载失败，请检查网络连接</Text>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // On a turned tablet the film leaves room for what belongs to it.
  content: { ...column, gap: s(16), paddingBottom: s(20) },
  screen: { width: '100%', aspectRatio: 16 / 9, justifyContent: 'center', backgroundColor: '#000' },
  facts: { gap: s(4), paddingHorizontal: s(20) },
  name: { ...Type.title, fontWeight: '600', color: Ink.strong },
  book: { ...Type.note, color: Ink.muted },
  rest: { gap: s(20), paddingHorizontal: s(20) },
  failure: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#000',
  },
  notice: { ...Type.body, textAlign: 'center', color: Ink.onColor },
});
