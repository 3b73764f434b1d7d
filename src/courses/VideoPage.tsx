import { useState } from 'react';
import { View } from 'react-native';
import { getFileUrl } from '@/base/files';
import { decodedText, type PageProps, readParams } from '@/base/routeParams';
import { VideoPlayer } from '@/platform/VideoPlayer';
import { EmptyNotice } from '@/ui/EmptyNotice';
import { Header } from '@/ui/page';
import { PreferredOrientationLocker } from '@/ui/preferredOrientation';
import { RetryNotice } from '@/ui/RetryNotice';
import { Ink, StyleSheet } from '@/ui/theme';

/** A film by itself, on the turned screen. */
export function VideoPage({ route }: PageProps) {
  const params = readParams(route.params, { url: 'text', title: 'text' });
  const [url, title] = [getFileUrl(decodedText(params.url)), decodedText(params.title)];
  const [hasFailed, setFailed] = useState(false);
  return (
    <View style={styles.page}>
      <PreferredOrientationLocker orientation="landscape" />
      {!url && <EmptyNotice text="内容不存在或已删除" color={Ink.onColor} />}
      {!!url && !hasFailed && (
        <VideoPlayer
          url={url}
          title={title || '视频'}
          paused={false}
          onError={() => setFailed(true)}
          style={StyleSheet.absoluteFill}
        />
      )}
      {hasFailed && <RetryNotice color={Ink.onColor} onRetry={() => setFailed(false)} />}
      <Header title={title} titleColor={Ink.onColor} hairline={false} bgTransparent style={styles.header} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', backgroundColor: '#000' },
  // The film's own buttons lie below it.
  header: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
});
