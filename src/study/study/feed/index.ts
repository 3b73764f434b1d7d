import { studentId } from '@/net/models';
import { keyValueStore } from '@/platform/keyValueStore';
import { planRequests } from '../../plans';
import type { PlanTab } from '../../tab/PlanTab';
import { LessonFeed } from './LessonFeed';
import { StudyPositions } from './StudyPositions';

export const createFeed = (tab: Pick<PlanTab, 'keepPlace'>) =>
  new LessonFeed({
    unitProgress: planRequests.unitProgress,
    positions: new StudyPositions(keyValueStore, studentId),
    keepPlace: tab.keepPlace,
    nextFrame: (run) => void requestAnimationFrame(run),
    now: Date.now,
  });
