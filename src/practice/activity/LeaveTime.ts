import type { reportLeaveTime } from '../freeStudyTime';
import type { ActivityVisit } from './ActivityVisit';
import { SecondsCounter } from './SecondsCounter';

/** The time of a visit that belongs to no single answer. It is reported once, as finished or as broken off. */
export class LeaveTime {
  private counter = new SecondsCounter();
  private isReported = false;

  constructor(
    private visit: Pick<ActivityVisit, 'services' | 'coordinates'>,
    /** What the pupil does, such as "听力选择". */
    private title: string,
    private report: typeof reportLeaveTime,
  ) {}

  /** Returns how to leave; `isFinished` says of a visit that there was nothing left to do. */
  open = (isFinished = () => false) => {
    this.counter.start();
    return () => {
      this.counter.stop();
      if (!isFinished()) this.tell(`${this.title}-中途`);
    };
  };

  finish = () => this.tell(this.title);

  private tell(title: string) {
    if (this.isReported) return;
    this.isReported = true;
    const { services, coordinates } = this.visit;
    const { upId, planEncode } = coordinates;
    this.report({
      usId: services.studentId() ?? undefined,
      action: 'blindListen',
      title,
      studyTime: this.counter.seconds,
      coord: upId && planEncode ? coordinates : undefined,
    });
  }
}
