import type { NavigationState, PartialState, Route } from '@react-navigation/native';
import { Store } from '@/base/Store';

/** What the question needs to know about the pages. */
export interface Pages {
  isReady(): boolean;
  getCurrentRoute(): Pick<Route<string>, 'key' | 'name'> | undefined;
  getRootState(): NavigationState | undefined;
  addListener(event: 'state', listener: () => void): () => void;
}

type AnyState = NavigationState | PartialState<NavigationState>;

/** Whether a page is still open, on any level. */
export function hasRouteKey(state: AnyState | undefined, key: string): boolean {
  return !!state?.routes.some((route) => route.key === key || hasRouteKey(route.state, key));
}

interface Question {
  resolve(yes: boolean): void;
  /** The page visit that asked. */
  askedOn?: string;
  answer?: boolean;
}

/** One question at a time, bound to the page visit that asked it: leaving the page is a no. */
export class ConsentQuestion {
  /** Whether the sheet shows. */
  readonly visible = new Store(false);
  private question?: Question;
  private stopFollowing?: () => void;
  private timer?: ReturnType<typeof setTimeout>;

  /** `fadeTime` is how long an answer waits at most for the sheet to be gone, in milliseconds. */
  constructor(
    private pages: Pages,
    private fadeTime: number,
  ) {}

  routeKey = () => (this.pages.isReady() ? this.pages.getCurrentRoute()?.key : undefined);

  ask = () =>
    new Promise<boolean>((resolve) => {
      this.question = { resolve, askedOn: this.routeKey() };
      this.stopFollowing = this.pages.addListener('state', this.follow);
      this.visible.set(true);
    });

  answer = (yes: boolean) => {
    if (!this.question || this.question.answer !== undefined) return;
    this.question.answer = yes;
    this.stopFollowing?.();
    this.visible.set(false);
    this.timer = setTimeout(this.settle, this.fadeTime);
  };

  /** Hands the answer over. The caller's next step may open a window of its own, which iOS refuses during a fade. */
  settle = () => {
    const { question } = this;
    if (question?.answer === undefined) return;
    clearTimeout(this.timer);
    this.question = undefined;
    question.resolve(question.answer);
  };

  close = () => {
    this.answer(false);
    this.settle();
  };

  private follow = () => {
    const askedOn = this.question?.askedOn;
    if (!askedOn || !this.pages.isReady()) return;
    const top = this.pages.getCurrentRoute();
    const isBack = top?.key === askedOn;
    const isReading = top?.name === '/document' && hasRouteKey(this.pages.getRootState(), askedOn);
    if (isBack || isReading) this.visible.set(isBack);
    else this.answer(false);
  };
}
