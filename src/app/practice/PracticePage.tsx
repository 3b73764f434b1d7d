import { type PageProps, readParams } from '@/base/routeParams';
import { UnderWay } from '@/base/useVisit';
import { PracticeScreen } from '@/practice/screen/PracticeScreen';
import { activityViews } from './activityViews';
import { reportViews } from './reportViews';

/** The page of "/practice". */
export function PracticePage({ route }: PageProps) {
  const opened = readParams(route.params, { params: 'record', userId: 'number', isReturn: 'flag' });
  return (
    <UnderWay value={true}>
      <PracticeScreen route={opened} activities={activityViews} reports={reportViews} />
    </UnderWay>
  );
}
