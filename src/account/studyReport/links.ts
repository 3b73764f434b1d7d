import type { StudentRecord } from '@/base/records';
import { studentId } from '@/net/models';
import type { ShareOptions } from '@/net/share';
import type { ReportQuery } from './query';

/** What a link says beside whose report it is: who has shared it. */
const owner = ({ acId, stId }: ReportQuery) => `acId=${acId}&stId=${stId}&shareId=${studentId()}`;

/** The page of the mini program on which others subscribe to a report. */
export const invitationPage = (query: ReportQuery) => `pages/report/invite/index?${owner(query)}`;

/** The one on which parents subscribe to their own child's. */
export const subscriptionPage = ({ acId, stId }: ReportQuery, follows = false) =>
  `pages/report/subscribe_auth/index?acId=${acId}&stId=${stId}&followOfficalAccount=${follows}`;

export type Pupil = Partial<Pick<StudentRecord, 'name' | 'avatar'>>;

export const pupilName = ({ name }: Pupil = {}) => name || '同学';

const toChat = ({ avatar }: Pupil = {}) => ({ imageUrl: avatar || 'assets/logo.png', scene: 0 }) as const;

/** A card that opens this very report. */
export function reportCard(query: ReportQuery, pupil?: Pupil): ShareOptions {
  const { type, acId, stId, fromDay, toDay } = query;
  const path = `/report?type=${type}&acId=${acId}&stId=${stId}&fromDay=${fromDay}&toDay=${toDay}`;
  const title = `${pupilName(pupil)}的《学习报告》`;
  return { ...toChat(pupil), title, path: `${path}&shareId=${studentId()}` };
}

/** A card with which teachers and family subscribe to the reports. */
export const invitationCard = (query: ReportQuery, pupil?: Pupil): ShareOptions => ({
  ...toChat(pupil),
  title: `${pupilName(pupil)}邀请您订阅 Ta的《学习报告》`,
  path: `/report/invite?${owner(query)}`,
});
