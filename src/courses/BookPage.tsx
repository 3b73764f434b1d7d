import { View } from 'react-native';
import { decodedRecord, type PageProps, readParams } from '@/base/routeParams';
import { useLoaded } from '@/base/useLoaded';
import { type BookUnits, bookCatalogue, UnitList } from '@/study/books';
import { BookCover } from '@/study/tab/BookCover';
import { EmptyNotice } from '@/ui/EmptyNotice';
import { Pending } from '@/ui/Pending';
import { GradientPageScroll } from '@/ui/page';
import { Text } from '@/ui/Text';
import { column, Ink, StyleSheet, s, Type } from '@/ui/theme';
import { PlanButton } from './PlanButton';

/** A textbook with its units, before the pupil studies it. */
export function BookPage({ route }: PageProps) {
  const { d = route.params } = (route.params ?? {}) as { d?: unknown };
  const { tbId, title, image } = readParams(decodedRecord(d), {
    tbId: 'number',
    title: 'text',
    image: 'text',
  });
  const { answer, failed, retry } = useLoaded<BookUnits>(
    async () => (tbId ? bookCatalogue.units(tbId) : {}),
    tbId,
  );
  const units = answer?.units;
  const [first] = units ?? [];
  return (
    <GradientPageScroll
      back
      title="课程"
      contentContainerStyle={styles.content}
      footer={tbId && first && <PlanButton tbId={tbId} tbuId={first.tbuId} />}
    >
      <View style={styles.head}>
        <BookCover path={image} width={120} />
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      </View>
      {!answer && <Pending failed={failed} onRetry={retry} />}
      {answer && !first && <EmptyNotice text="内容不存在或已删除" />}
      {units && first && <UnitList units={units} />}
    </GradientPageScroll>
  );
}

const styles = StyleSheet.create({
  content: { ...column, flexGrow: 1, gap: s(20), paddingTop: s(12) },
  head: { alignItems: 'center', gap: s(16) },
  title: { ...Type.heading, fontWeight: '600', textAlign: 'center', color: Ink.strong },
});
