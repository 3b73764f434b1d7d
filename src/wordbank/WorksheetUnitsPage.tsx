import { type PageProps, readParams } from '@/base/routeParams';
import { router } from '@/base/router';
import { useLoaded } from '@/base/useLoaded';
import { type BookUnits, bookCatalogue, UnitList } from '@/study/books';
import { EmptyNotice } from '@/ui/EmptyNotice';
import { Pending } from '@/ui/Pending';
import { GradientPageScroll } from '@/ui/page';
import { Text } from '@/ui/Text';
import { column, Ink, StyleSheet, s, Type } from '@/ui/theme';
import { isCustomBook } from './mastery';

/** The units of a word book, each with its sheet to write the words on. */
export function WorksheetUnitsPage({ route }: PageProps) {
  const { tbId, tbTitle } = readParams(route.params, { tbId: 'number', tbTitle: 'text' });
  const { answer, failed, retry } = useLoaded<BookUnits>(
    async () => (tbId ? bookCatalogue.units(tbId) : {}),
    tbId,
  );
  const units = answer?.units ?? [];
  return (
    <GradientPageScroll back title="下载单词默写本" contentContainerStyle={styles.content}>
      {!!tbTitle && (
        <Text role="heading" style={styles.title}>
          {tbTitle}
        </Text>
      )}
      {!answer && <Pending failed={failed} onRetry={retry} />}
      {answer && !units.length && <EmptyNotice text="内容不存在或已删除" />}
      {!!units.length && (
        <UnitList
          units={units}
          onOpen={({ tbuId, title }, unitNo) =>
            router.navigate('/word/worksheet-download', {
              tbuId,
              unitTitle: title,
              tbTitle,
              unitNo,
              isPrivate: isCustomBook({ tbId }),
            })
          }
        />
      )}
    </GradientPageScroll>
  );
}

const styles = StyleSheet.create({
  content: { ...column, flexGrow: 1, gap: s(12), paddingTop: s(12) },
  title: { ...Type.title, fontWeight: '600', color: Ink.strong },
});
