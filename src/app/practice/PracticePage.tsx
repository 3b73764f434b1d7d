import { useEffect } from 'react';
import { type PageProps, readParams } from '@/base/routeParams';
import { UnderWay } from '@/base/useVisit';
import { unsent } from '@/net/unsent';
import { files } from '@/platform/files';
import { PracticeScreen } from '@/practice/screen/PracticeScreen';
import { cleanupStaleRecordings } from '../staleRecordings';
import { activityViews } from './activityViews';
import { reportViews } from './reportViews';

/** The page of "/practice". */
export function PracticePage({ route }: PageProps) {
  // Phones put the documents folder into their backups. What is recorded after the lesson stays.
  useEffect(() => () => void cleanupStaleRecordings(files, isNothingLeft), []);
  const opened = readParams(route.params, { params: 'record', userId: 'number', isReturn: 'flag' });
  return (
    <UnderWay value={true}>
      <PracticeScreen route={opened} activities={activityViews} reports={reportViews} />
    </UnderWay>
  );
}

/** An answer may also wait for another pupil of the phone to sign in again. */
async function isNothingLeft() {
  await unsent.settled();
  return unsent.isEmpty(true);
}
