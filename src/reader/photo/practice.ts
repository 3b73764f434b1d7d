import type { PracticeAction, PracticeParams } from '@/base/records';
import { practiceOfAction } from '../practiceOfAction';

/** Where the back end keeps the practice of photographed words or of a photographed text. */
export interface PhotoPracticeRef {
  upId: number;
  tbuId: number;
  practiceIdx: number;
  subs: PracticeAction[];
}

/** What "/practice" opens with for one of these actions, or nothing as long as there is none of that name. */
export function photoPractice(
  practice: PhotoPracticeRef | null | undefined,
  action: string,
  title: string,
): PracticeParams | undefined {
  if (!practice) return undefined;
  const { subs, ...place } = practice;
  const sub = subs.find((one) => one.action === action);
  return sub && practiceOfAction(place, sub, title);
}
