import type { PracticeAction } from '@/base/records';

/** Where the back end keeps the practice of photographed words or of a photographed text. */
export interface PhotoPracticeRef {
  upId: number;
  tbuId: number;
  practiceIdx: number;
  subs: PracticeAction[];
}
