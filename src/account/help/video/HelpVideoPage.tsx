import { useRef, useState } from 'react';
import { type LayoutRectangle, ScrollView, View } from 'react-native';
import { useLoaded } from '@/base/useLoaded';
import { IconFont } from '@/ui/IconFont';
import { Pending } from '@/ui/Pending';
import { PlainPage } from '@/ui/page';
import { Text } from '@/ui/Text';
import { column, Ink, ms, StyleSheet, s, smallCard, Type } from '@/ui/theme';
import { getHelpAssetUrl, getHelpVideos, type HelpVideoItem } from '../files';
import { HelpFilm } from './HelpFilm';
import { isWhole, type Playing, showCards, tapCard, textOf } from './playing';

/** The films that show how the app is used. One plays at a time. */
export function HelpVideoPage() {
  const { answer: videos, failed, retry } = useLoaded(getHelpVideos);
  return (
    <PlainPage title="用户操作指南" hairline={false}>
      {videos ? (
        <Films videos={videos} />
      ) : (
        <Pending failed={failed} failure="视频列表加载失败，请稍后重试" onRetry={retry} />
      )}
    </PlainPage>
  );
}

function Films({ videos }: { videos: HelpVideoItem[] }) {
  const [playing, setPlaying] = useState<Playing>({ isStopped: false });
  const view = useRef({ top: 0, height: 0 });
  const places = useRef<LayoutRectangle[]>([]);
  const shown = useRef('');

  /** Only another set of films in view changes what plays: a pupil's choice stays until then. */
  function look() {
    const { current: cards } = places;
    if (!view.current.height || videos.some((_, i) => !cards[i])) return;
    const whole = videos.flatMap((video, i) => {
      const place = cards[i];
      return place && isWhole({ top: place.y, height: place.height }, view.current) ? [{ video, i }] : [];
    });
    const names = whole.map(({ i }) => i).join();
    if (names === shown.current) return;
    shown.current = names;
    setPlaying((now) =>
      showCards(
        now,
        whole.map(({ video }) => video),
      ),
    );
  }

  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={16}
      onLayout={({ nativeEvent }) => {
        view.current.height = nativeEvent.layout.height;
        look();
      }}
      onScroll={({ nativeEvent }) => {
        view.current.top = nativeEvent.contentOffset.y;
        look();
      }}
      contentContainerStyle={[column, styles.list]}
    >
      {videos.map((video, i) => (
        <View
          key={i}
          onLayout={({ nativeEvent }) => {
            places.current[i] = nativeEvent.layout;
            look();
          }}
          style={styles.card}
        >
          <View style={styles.head}>
            <IconFont name="shipin" size={ms(24)} color={Ink.tint} />
            <Text role="heading" style={styles.title}>
              {video.title}
            </Text>
          </View>
          <View style={styles.film}>
            <HelpFilm
              src={video.src}
              title={video.title ?? ''}
              poster={getHelpAssetUrl(video.poster)}
              playing={{
                isOn: playing.current === textOf(video) && !playing.isStopped,
                onTap: () => setPlaying((now) => tapCard(now, video)),
              }}
            />
          </View>
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { gap: s(20), paddingHorizontal: s(20), paddingTop: s(12), paddingBottom: s(20) },
  card: {
    ...smallCard,
    gap: s(12),
    padding: s(12),
    borderRadius: s(8),
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: Ink.line,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: s(8) },
  title: { ...Type.lead, flex: 1, fontWeight: '500', color: Ink.strong },
  film: { aspectRatio: 16 / 9, overflow: 'hidden', backgroundColor: '#000' },
});
