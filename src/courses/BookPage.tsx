import { View } from 'react-native';
import { decodedRecord, type PageProps, readParams } from '@/base/routeParams';
import { useLoaded } from '@/base/useLoaded';
import { type BookUnits, bookCatalogue } from '@/study/books';
import { BookCover } from '@/study/tab/BookCover';
import { EmptyNotice } from '@/ui/EmptyNotice';
import { Pending } from '@/ui/Pending';
import { GradientPageScroll } from '@/ui/page';
import { Text } from '@/ui/Text';
import { card, column, Ink, StyleSheet, s, Type } from '@/ui/theme';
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
      {first && (
        <View role="list" style={styles.units}>
          {units?.map((unit, i) => (
            <View key={unit.tbuId} role="listitem" style={[styles.unit, i > 0 && styles.line]}>
              <Text style={styles.number}>{i + 1}</Text>
              <Text style={styles.name}>{unit.title}</Text>
            </View>
          ))}
        </View>
      )}
    </GradientPageScroll>
  );
}

const styles = StyleSheet.create({
  content: { ...column, flexGrow: 1, gap: s(20), paddingTop: s(12) },
  head: { alignItems: 'center', gap: s(16) },
  title: { ...Type.heading, fontWeight: '600', textAlign: 'center', color: Ink.strong },
  units: { ...card, paddingHorizontal: s(16) },
  unit: { flexDirection: 'row', alignItems: 'center', gap: s(12), paddingVertical: s(14) },
  line: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Ink.line },
  number: { ...Type.label, minWidth: s(20), textAlign: 'center', color: Ink.muted },
  name: { ...Type.lead, flex: 1, color: Ink.strong },
});
