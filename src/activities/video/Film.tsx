import { View } from 'react-native';
import { getFileUrl } from '@/base/files';
import { TCB_BASE } from '@/base/settings';
import { formatSeconds } from '@/base/time';
import { useOnScreen } from '@/base/useOnScreen';
import { VideoPlayer } from '@/platform/VideoPlayer';
import type { FilmFacts } from '@/practice/film';
import { Fact } from '@/ui/Fact';
import { Pending, type PendingProps } from '@/ui/Pending';
import { Text } from '@/ui/Text';
import { Ground, Ink, StyleSheet, s, Type } from '@/ui/theme';
import { FilmActions } from './FilmActions';

interface FilmProps extends Pick<Parameters<typeof FilmActions>[0], 'visit'>, PendingProps {
  /** Absent until it has loaded. */
  film?: FilmFacts;
  contentTitle?: string;
}

/** A short film with its title, its length, and what the pupil can do with it. */
export function Film({ visit, film, contentTitle, ...pending }: FilmProps) {
  const { file, pic, title = '', duration = 0 } = film ?? {};
  const isOnScreen = useOnScreen();
  const address = file ? TCB_BASE + file : '';
  const poster = pic ? getFileUrl(pic) : undefined;
  const length = formatSeconds(Math.round(duration / 1000));
  return (
    <View style={styles.film}>
      {!film && (
        // The questions below must not move under a finger.
        <View style={[styles.player, styles.pending]}>
          <Pending {...pending} />
        </View>
      )}
      {!!address && (
        <VideoPlayer
          url={address}
          poster={poster}
          title={title}
          paused={isOnScreen ? undefined : true}
          style={styles.player}
        />
      )}
      <View style={styles.facts}>
        <Text role="heading" numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <View style={styles.row}>
          <Text numberOfLines={1} style={styles.book}>
            {visit.params.tbTitle}
          </Text>
          <Fact icon="course-time" text={length} />
        </View>
      </View>
      <FilmActions
        visit={visit}
        // The address without its host.
        name={address.split('/').slice(3).join('/')}
        film={{ action: 'watch&choose', videoUri: address, videoName: title, videoDate: length }}
        shareTitle={title || contentTitle}
        imageUrl={poster}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  film: { gap: s(16) },
  // A film of another shape leaves a rim, which would be a black line on the white page.
  player: { width: '100%', aspectRatio: 1 / 0.56, borderRadius: s(8), backgroundColor: Ground.quiet },
  pending: { justifyContent: 'center' },
  facts: { gap: s(4) },
  title: { ...Type.title, minHeight: Type.title.lineHeight, fontWeight: '600', color: Ink.strong },
  row: { flexDirection: 'row', alignItems: 'center', gap: s(4) },
  book: { ...Type.note, flexShrink: 1, marginRight: s(8), color: Ink.muted },
});
