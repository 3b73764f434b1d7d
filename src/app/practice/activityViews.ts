import type { ComponentType } from 'react';
import type { ActivityProps } from '@/practice/activity/props';
import { lazyPage } from '../lazyPage';

/** The view of each action, by its exact name. Each is a download of its own in the browser. */
export const activityViews: Readonly<Record<string, ComponentType<ActivityProps>>> = {
  study: lazyPage(async () => (await import('@/activities/word/study/WordStudy')).WordStudy),
  select: lazyPage(async () => (await import('@/activities/grammar/Select')).Select),
  'watch&choose': lazyPage(async () => (await import('@/activities/video/WatchChoose')).WatchChoose),
  video: lazyPage(async () => (await import('@/activities/video/PracticeVideoPage')).PracticeVideoPage),
};
