import { useEffect } from 'react';
import { ScrollView } from 'react-native';
import { getFileUrl, replaceChineseCharacters } from '@/base/files';
import type { TextbookElement } from '@/base/records';
import { ActivityPage } from '@/practice/activity/ActivityPage';
import type { ActivityVisit } from '@/practice/activity/ActivityVisit';
import { MyButton } from '@/practice/frame/MyButton';
import { RenderAutomation } from '@/practice/RenderAutomation';
import type { PagedTips } from '@/practice/tips';
import { useSafeSoundPlayer } from '@/speech/sound';
import { column, StyleSheet, s } from '@/ui/theme';

interface TipsPageProps {
  visit: ActivityVisit;
  tips: PagedTips;
  elements: TextbookElement[];
  pageIndex: number;
  setPageIndex(index: number): void;
  /** After the last page. */
  onDone(): void;
}

/** One page of explanation. It is read aloud as soon as it opens. */
export function TipsPage({ visit, tips, elements, pageIndex, setPageIndex, onDone }: TipsPageProps) {
  const { title, content } = tips;
  const page = content[pageIndex];
  const { playing, play, stop } = useSafeSoundPlayer();
  const url = getFileUrl(replaceChineseCharacters(page?.tts ?? ''));
  useEffect(() => {
    if (url) play({ url });
  }, [url, play]);
  return (
    <ActivityPage
      visit={visit}
      headerLeft={title}
      headerRight={`${pageIndex + 1}/${Math.max(content.length, 1)}`}
      footer={{ onClickLeft: () => pageIndex > 0 && setPageIndex(pageIndex - 1) }}
      onNext={() => (pageIndex + 1 < content.length ? setPageIndex(pageIndex + 1) : onDone())}
      buttons={
        <MyButton
          name={playing ? 'pause' : 'kaishi1'}
          onClick={() => (playing ? stop() : url && play({ url }))}
        />
      }
    >
      <ScrollView
        showsVerticalScrollIndicator={false}
        style={styles.fill}
        contentContainerStyle={styles.page}
      >
        <RenderAutomation data={page?.content} textbookContent={elements} />
      </ScrollView>
    </ActivityPage>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { ...column, padding: s(20) },
});
