import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { navigationRef, router } from '@/base/router';
import type { AskBeforeLeaving } from '@/base/useLeaveQuestion';
import { ActivityVisit } from '../activity/ActivityVisit';
import { useLeaveGuard } from '../activity/useLeaveGuard';
import { lessonOf, scriptedPractice } from '../scripted';
import { usePageGuard } from './usePageGuard';

const Stack = createNativeStackNavigator();
const Tabs = () => null;
const scripted = scriptedPractice([lessonOf('spell:3')]);
const visit = new ActivityVisit(scripted.practice, jest.fn());
let ask: AskBeforeLeaving | undefined;

function Activity() {
  useLeaveGuard(visit, ask);
  return null;
}

function Page() {
  usePageGuard(scripted.practice);
  return <Activity />;
}

async function open(asked?: AskBeforeLeaving) {
  ask = asked;
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="/tabs" component={Tabs} />
        <Stack.Screen name="/practice" component={Page} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(() => router.push('/practice'));
}

const page = () => router.getCurrentRoute()?.name;

it('leaves at once when the activity has nothing to ask', async () => {
  await open();
  await act(() => router.back());
  expect(page()).toBe('/tabs');
});

it('holds every way back until the activity lets it go', async () => {
  const leave: (() => void)[] = [];
  await open((go) => leave.push(go));
  await act(() => navigationRef.goBack());
  await act(() => router.back());
  expect([page(), leave.length]).toEqual(['/practice', 2]);
  await act(() => leave[1]?.());
  expect(page()).toBe('/tabs');
});

it('holds the way to another tab whole', async () => {
  const leave: (() => void)[] = [];
  await open((go) => leave.push(go));
  await act(() => router.switchTab('/word'));
  expect([page(), leave.length]).toEqual(['/practice', 1]);
  await act(() => leave[0]?.());
  expect(router.getCurrentRoute()).toMatchObject({ name: '/tabs', params: { screen: '/word' } });
});

it('holds nobody else', async () => {
  const never = jest.fn();
  await open(never);
  scripted.student.id = 43;
  await act(() => router.back());
  expect([page(), never.mock.calls]).toEqual(['/tabs', []]);
});
