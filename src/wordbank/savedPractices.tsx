import { readJson } from '@/base/json';
import type { PracticeParams, VideoBookEntry } from '@/base/records';
import { router } from '@/base/router';
import { formatDate, secondsToMinutesSeconds } from '@/base/time';
import { useLoaded } from '@/base/useLoaded';
import { withoutSharedSource } from '@/practice/source';
import { toast } from '@/ui/toast';
import { NotebookPage } from './NotebookPage';
import { getCalls, getSavedItems } from './notebooks';
import { PracticeRow } from './PracticeRow';

function open(practice?: PracticeParams, source?: string) {
  if (practice) router.navigate('/practice', { params: { ...withoutSharedSource(practice), source } });
  else toast.say('内容不存在或已删除');
}

/** The films that the pupil keeps, each with its lesson. */
export const VideoBookPage = () => (
  <NotebookPage
    title="视频本"
    list={useLoaded(() => getSavedItems('video'))}
    empty="看视频时点“收藏”，视频就会收进这里"
    keyOf={({ name }) => name}
    row={(item) => {
      const { action, videoName, bookName, videoDate, curPractice } = readJson<VideoBookEntry>(item.content);
      return (
        <PracticeRow
          icon="shipin"
          title={videoName || item.name}
          // The length of a film on a page of the web isn't known, nor how long it will stay there.
          facts={[
            action === 'video' ? '网络视频，可能失效' : videoDate !== '00:00' && videoDate,
            formatDate(item.gmtCreated),
            bookName,
          ]}
          onPress={() => open(curPractice)}
        />
      );
    }}
  />
);

/** The calls with Rilo. */
export const OralBookPage = () => (
  <NotebookPage
    title="口语本"
    list={useLoaded(getCalls)}
    empty="课程里和 Rilo 通话后，对话会收进这里"
    picture="oral_bg"
    keyOf={({ name }) => name}
    row={({ title, score, studyTime = 0, wordsNumTotal = 0, gmtCreated, myPractice, hasReport }) => (
      <PracticeRow
        icon="phone-fill"
        title={title || '通话'}
        facts={[`${wordsNumTotal} 词`, secondsToMinutesSeconds(studyTime, true), formatDate(gmtCreated)]}
        score={score}
        onPress={() =>
          hasReport ? open(myPractice, 'oralBook') : toast.say('同一课只保留最近一次通话的报告')
        }
      />
    )}
  />
);
