import type { PracticeAction, PracticeParams } from '@/base/records';
import { Store } from '@/base/Store';
import type { Practice } from '../Practice';
import { readPracticeParams } from '../params';

interface StageView {
  /** "changing": a lesson is being chosen, reset or left. "saving": the last answers are on their way. */
  shows: 'changing' | 'activity' | 'saving' | 'report';
  action?: PracticeAction;
  /** Grows with every action, so that the view starts afresh also for an action of the same name. */
  turn: number;
}

export interface PracticeRoute {
  params?: unknown;
  /** The student of a shared link. */
  userId?: number;
  /** Whether the page opens again after an expired session. Its parameters are then as old as its first opening. */
  isReturn?: boolean;
}

/** The report opens after so many ms at the latest, also without the last answers. */
const REPORT_LIMIT = 3000;

/** Decides what "/practice" shows: the activity of the current action, the lesson's report, or neither. */
export class Stage extends Store<StageView> {
  private isChanging = true;
  private end?: 'saving' | 'report';

  constructor(
    readonly practice: Practice,
    private loadShared: (studentId?: number) => Promise<unknown>,
  ) {
    super({ shows: 'changing', turn: 0 });
  }

  /** Starts the practice that the page was given, or the one that a student has shared. Returns how to leave. */
  open = ({ params, userId, isReturn }: PracticeRoute) => {
    const { practice } = this;
    practice.onChangeAction = this.changeAction;
    practice.onMoving = (isChanging) => {
      this.isChanging = isChanging;
      this.draw();
    };
    practice.onLessonEnd = () => this.showEnd(true);

    let isOpen = true;
    const known = readPracticeParams(params);
    if (known) void practice.init(known, isReturn);
    else {
      void this.findShared(userId).then((found) => {
        if (!isOpen) return;
        if (typeof found === 'string') this.refuse(found);
        else void practice.init(found);
      });
    }
    return () => {
      isOpen = false;
      practice.destroy();
    };
  };

  /** Finds the practice that a student has shared. A text in its place says why there is none. */
  private async findShared(userId?: number): Promise<PracticeParams | string> {
    try {
      return readPracticeParams(await this.loadShared(userId)) ?? '内容不存在或已删除';
    } catch (error) {
      return (error as Error).message;
    }
  }

  private refuse(text: string) {
    const { toast, router } = this.practice.services;
    toast.say(text, 2000);
    router.back();
  }

  private changeAction = (action: PracticeAction) => {
    const { action: shown, turn } = this.current();
    if (action === shown) return;
    this.end = undefined;
    this.draw({ action, turn: turn + 1 });
  };

  /** Opens or closes the lesson's report. It waits a little for the last answers, so that it holds them. */
  showEnd = async (isEnd: boolean) => {
    if (!isEnd) {
      this.end = undefined;
      this.practice.isEntering = false;
    } else if (!this.end) {
      this.end = 'saving';
      this.draw();
      await this.practice.lastAnswers().settled(REPORT_LIMIT);
      if (this.end === 'saving') this.end = 'report';
    }
    this.draw();
  };

  private draw(changes?: Pick<StageView, 'action' | 'turn'>) {
    const lesson = this.practice.isOnlyShown ? 'report' : 'activity';
    const shows = this.end ?? (this.isChanging ? 'changing' : lesson);
    this.update({ ...changes, shows });
  }
}
