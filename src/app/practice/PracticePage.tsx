import { PracticeScreen } from '@/practice/screen/PracticeScreen';
import { activityViews } from './activityViews';
import { reportViews } from './reportViews';

/** The page of "/practice". */
export function PracticePage({ route }: { route: { params?: { params?: unknown } } }) {
  return <PracticeScreen params={route.params?.params} activities={activityViews} reports={reportViews} />;
}
