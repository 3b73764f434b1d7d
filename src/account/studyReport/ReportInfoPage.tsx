import { FlashList } from '@shopify/flash-list';
import { View } from 'react-native';
import { router } from '@/base/router';
import { EmptyNotice } from '@/ui/EmptyNotice';
import { PlainPage } from '@/ui/page';
import { ScoreBadge } from '@/ui/report/ScoreBadge';
import { RenderCount, RenderTime } from '@/ui/report/Totals';
import { ThemedButton } from '@/ui/ThemedButton';
import { column, Ground, StyleSheet, s } from '@/ui/theme';
import { toneOf } from './details';
import { ExerciseCard } from './ExerciseCard';
import { getReportTemp } from './reportTemp';
import { toneColors } from './tones';
import type { ReportSection } from './trainings';
import { WordHead, WordRow } from './WordTable';

/** The page of "/report/info": what lies behind a row of the day report. */
export function ReportInfoPage() {
  const section = getReportTemp();
  return (
    <PlainPage title={section?.detail?.title ?? '报告详情'} hairline={false} ground={Ground.backdrop}>
      {section ? (
        <Details section={section} />
      ) : (
        <EmptyNotice picture="report" text="请从日报中打开详情">
          <ThemedButton onPress={() => router.navigate('/report', { type: '1' })}>查看日报</ThemedButton>
        </EmptyNotice>
      )}
    </PlainPage>
  );
}

/** More than a screen holds. The list otherwise draws its first rows two by two, and measures all after each step. */
const FIRST_ROWS = 30;

/** A list that draws what is on screen: a diligent day has hundreds of words. */
function Details({ section }: { section: ReportSection }) {
  const { detail } = section;
  const head = <SectionHead section={section} />;
  const list = {
    ListHeaderComponent: head,
    keyExtractor: (_: unknown, at: number) => String(at),
    contentContainerStyle: styles.content,
    overrideProps: { initialDrawBatchSize: FIRST_ROWS },
  };
  if (!detail || 'cards' in detail) {
    return <FlashList {...list} data={detail?.cards} renderItem={({ item }) => <ExerciseCard {...item} />} />;
  }
  return (
    <FlashList
      {...list}
      ListHeaderComponent={
        <>
          {head}
          <WordHead head={detail.head} />
        </>
      }
      data={detail.rows}
      renderItem={({ item }) => <WordRow {...item} />}
    />
  );
}

function SectionHead({ section: { score, time, count, voca, detail } }: { section: ReportSection }) {
  const rounded = Math.floor(score);
  const isOfSounds = detail && 'unit' in detail && detail.unit === '个';
  return (
    <View style={styles.head}>
      <ScoreBadge score={rounded} color={toneColors[toneOf(rounded)]} />
      <View style={styles.totals}>
        <RenderTime seconds={time} />
        {isOfSounds && <RenderCount icon="citiao" title="音标" count={count} unit="个" />}
        {!isOfSounds && <RenderCount icon="citiao" title="词汇" count={voca ?? count} unit="词" />}
        {voca !== undefined && (
          <RenderCount icon="wupinfenleibieciguanli" title="习题" count={count} unit="题" />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { ...column, padding: s(16) },
  head: { gap: s(16), marginBottom: s(16) },
  totals: { flexDirection: 'row', gap: s(12) },
});
