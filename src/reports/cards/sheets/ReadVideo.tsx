import { View } from 'react-native';
import { getFileUrl } from '@/base/files';
import { formatSeconds } from '@/base/time';
import { useLoaded } from '@/base/useLoaded';
import { apiClient } from '@/net/apiClient';
import { VideoPlayer } from '@/platform/VideoPlayer';
import { type FilmFacts, readFilm } from '@/practice/film';
import { Fact } from '@/ui/Fact';
import { ReadSheet, type ReadSheetProps } from '@/ui/ReadSheet';
import { Text } from '@/ui/Text';
import { Ground, Ink, Radius, StyleSheet, s, Type } from '@/ui/theme';

/** By their ids: all questions about a film share it. */
const films = new Map<string, Promise<FilmFacts | null>>();

function loadFilm(id: string) {
  const known = films.get(id);
  if (known) return known;
  const film = apiClient.one('/api/book/getVideo', { id }, readFilm);
  films.set(id, film);
  // What did not come is asked for again.
  film.then(
    (found) => found ?? films.delete(id),
    () => films.delete(id),
  );
  return film;
}

interface ReadVideoProps extends ReadSheetProps {
  id: string;
  level?: string;
}

/** The film that a question is about. */
export function ReadVideo({ id, level = 'A1', ...sheet }: ReadVideoProps) {
  const { answer: film } = useLoaded(async () => (id ? loadFilm(id) : null), id);
  const { file, pic, title = '', duration = 0, tag = [] } = film ?? {};
  return (
    <ReadSheet {...sheet} title="观看视频">
      <View style={styles.film}>
        {!!file && (
          <VideoPlayer
            url={getFileUrl(file)}
            poster={pic ? getFileUrl(pic) : undefined}
            title={title}
            paused={sheet.show ? undefined : true}
            style={styles.fill}
          />
        )}
      </View>
      <Text style={styles.title}>{title}</Text>
      <View style={styles.facts}>
        <Fact icon="course-lv" text={level} />
        <Fact icon="course-time" text={formatSeconds(Math.round(duration / 1000))} />
        <Fact icon="course-tag" text={tag.join(' ')} />
      </View>
    </ReadSheet>
  );
}

const styles = StyleSheet.create({
  film: {
    width: '100%',
    aspectRatio: 670 / 377,
    overflow: 'hidden',
    borderRadius: s(Radius.default),
    backgroundColor: Ground.quiet,
  },
  // A film of another shape leaves a rim, which would be a black line.
  fill: { flex: 1, backgroundColor: Ground.quiet },
  title: { ...Type.title, marginTop: s(12), fontWeight: '600', color: Ink.strong },
  facts: { flexDirection: 'row', gap: s(16), marginTop: s(8) },
});
