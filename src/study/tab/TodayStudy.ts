import type { StudentStudyStat } from '@/account/studyStat';
import { formatFinite } from '@/base/figures';
import { Store } from '@/base/Store';

export interface TodayState {
  /** Seconds studied today. */
  studyTime: number;
  dailyGoalMinutes?: number;
}

/** The back end counts a practice that has just ended a moment later. */
const SECOND_LOOK = 2000;

/** How long the pupil has studied today, read at every visit of the tab. */
export class TodayStudy extends Store<TodayState> {
  private timer?: ReturnType<typeof setTimeout>;

  constructor(private getUserStat: () => Promise<StudentStudyStat | null>) {
    super({ studyTime: 0 });
  }

  show = (): void => {
    clearTimeout(this.timer);
    void this.load();
    this.timer = setTimeout(() => void this.load(), SECOND_LOOK);
  };

  hide = (): void => clearTimeout(this.timer);

  private async load() {
    try {
      const stat = await this.getUserStat();
      if (!stat) return;
      this.set({
        studyTime: formatFinite(stat.日学习时长),
        dailyGoalMinutes: stat.dailyGoalMinutes || this.current().dailyGoalMinutes,
      });
    } catch (error) {
      console.warn('The study time could not be read', error);
    }
  }
}
