import { View } from 'react-native';
import { getList } from '@/base/files';
import { having, recordOf, textOrEmpty } from '@/base/reading';
import { router } from '@/base/router';
import { useLoaded } from '@/base/useLoaded';
import { BookCover } from '@/study/tab/BookCover';
import { EmptyNotice } from '@/ui/EmptyNotice';
import { Pending } from '@/ui/Pending';
import { Picture } from '@/ui/Picture';
import { GradientPageScroll } from '@/ui/page';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { column, Ink, Radius, StyleSheet, s, smallCard, Type } from '@/ui/theme';

/** A book to speak in, as the static storage lists it. */
interface TalkBook {
  tbId: number;
  title: string;
  image?: string;
  info?: string;
}

const readBook = having('tbId', recordOf<TalkBook>({ tbId: 'number', title: textOrEmpty, info: 'text' }));
const loadBooks = () => getList('/assets/course/talk.json', readBook);

/** The AI speaking course: books whose lessons are talks. */
export function CourseTalkPage() {
  const { answer: books, failed, retry } = useLoaded(loadBooks);
  return (
    <GradientPageScroll back title="练口语" contentContainerStyle={styles.content}>
      <Picture path="assets/course/talk-banner.png" style={styles.banner} />
      {!books && <Pending failed={failed} onRetry={retry} />}
      {books?.length === 0 && <EmptyNotice text="还没有口语课" />}
      {books?.map(({ tbId, title, image, info }) => (
        <Tap
          key={tbId}
          label={title}
          details={[info]}
          onPress={() => router.navigate('/course', { tbId, title, image })}
          style={styles.book}
        >
          <BookCover path={image} width={84} />
          <View style={styles.texts}>
            <Text style={styles.title}>{title}</Text>
            {!!info && <Text style={styles.info}>{info}</Text>}
          </View>
        </Tap>
      ))}
    </GradientPageScroll>
  );
}

const styles = StyleSheet.create({
  content: { ...column, flexGrow: 1, gap: s(12), paddingTop: s(12) },
  banner: { aspectRatio: 1005 / 420, borderRadius: s(Radius.big), overflow: 'hidden' },
  book: { ...smallCard, flexDirection: 'row', alignItems: 'center', gap: s(16), padding: s(12) },
  texts: { flex: 1, gap: s(4) },
  title: { ...Type.title, fontWeight: '600', color: Ink.strong },
  info: { ...Type.label, color: Ink.soft },
});
