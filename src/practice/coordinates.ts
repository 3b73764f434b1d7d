import type { SourceTab } from '@/base/records';

/** What the answers, favourites and errors of one action are kept under. */
export interface ActionCoordinates {
  usId: number;
  /** The exact name of the action. */
  action: string;
  upId: number | string;
  planEncode: string;
  tbuId: number;
  tbcId: number | string;
  /** The tab that its study time counts for. */
  sourceTab: SourceTab;
}
