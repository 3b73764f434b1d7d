import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { navigationRef, router } from '@/base/router';
import { cupRecords } from '@/game/cups';
import { Text } from '@/ui/Text';
import type { PlanItem } from '../plans/records';
import { BookNext } from './BookNext';
import { PlanListModal } from './PlanListModal';
import { PlanTab } from './PlanTab';
import { TabHeaderPlan } from './TabHeaderPlan';

const plan = (tbId: number, lastStudyBook = false): PlanItem => ({
  tbId,
  tmId: 1,
  title: `book ${tbId}`,
  lastStudyBook,
});

async function openTab(plans = [plan(20, true), plan(30)]) {
  const sent: [string, object][] = [];
  const write = (name: string) => async (body: object) => {
    sent.push([name, body]);
    return true;
  };
  const requests = {
    textbookPlans: async () => plans,
    wordPlans: async () => [],
    async setLastStudy(position: { tbId: number }) {
      plans = plans.map((one) => ({ ...one, lastStudyBook: one.tbId === position.tbId }));
      return write('turn')(position);
    },
    addStudentStudy: write('add'),
    updateStudentStudy: write('update'),
  };
  const tab = new PlanTab({ kind: 'study', requests, studentId: () => 42, sayFailed() {} });
  await tab.getPlanData();
  return { tab, sent };
}

const Stack = createNativeStackNavigator();
const hidden = { includeHiddenElements: true };

const button = (name: string) => screen.getByRole('button', { name });
const headerOf = (cupNumber: number) => (
  <TabHeaderPlan leftText="切换教材" cupMove={0} cupNumber={cupNumber} setShowPlans={() => {}} />
);

it('congratulates on a milestone that the back end has not seen before', async () => {
  const reach = jest.spyOn(cupRecords, 'reach').mockResolvedValue(true);
  const switchTab = jest.spyOn(router, 'switchTab').mockImplementation(() => {});
  const { rerender } = await render(headerOf(100));
  expect(reach).not.toHaveBeenCalled();
  await rerender(headerOf(101));
  expect(screen.getByText('恭喜奖杯突破100杯')).toBeOnTheScreen();
  reach.mockResolvedValue(false);
  await rerender(headerOf(1000));
  expect(reach.mock.calls).toEqual([[100], [1000]]);
  await userEvent.press(button('立即领取'));
  expect(switchTab).toHaveBeenCalledWith('/game');
});

it('congratulates after the lesson when the answer comes during one', async () => {
  let answer = (_: boolean) => {};
  jest.spyOn(cupRecords, 'reach').mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="/tabs">{() => headerOf(101)}</Stack.Screen>
        <Stack.Screen name="/practice">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await act(() => router.navigate('/practice'));
  await act(async () => answer(true));
  expect(screen.queryByText('恭喜奖杯突破100杯', hidden)).toBeNull();
  await act(() => router.back());
  expect(screen.getByText('恭喜奖杯突破100杯')).toBeOnTheScreen();
});

it('turns to a plan and archives one from the drawer', async () => {
  const { tab, sent } = await openTab();
  await render(
    <PlanListModal tab={tab} showPlans setShowPlans={() => {}}>
      {null}
    </PlanListModal>,
  );
  await userEvent.press(button('book 30'));
  expect(button('book 30')).toBeSelected();
  expect(sent).toEqual([['turn', { isWord: false, tbId: 30, tbuId: 3001, practiceIdx: 0 }]]);
  await userEvent.press(button('归档 book 20'));
  await userEvent.press(button('取消'));
  expect(sent).toHaveLength(1);
  await userEvent.press(button('归档 book 20'));
  await userEvent.press(button('归档隐藏'));
  expect(sent[1]).toEqual(['update', { tbId: 20, tbuId: 2001, practiceIdx: 0, studing: false }]);
});

it('hides the page under the drawer from screen readers, and closes with their gesture for "back"', async () => {
  const setShowPlans = jest.fn();
  const { tab } = await openTab();
  await render(
    <PlanListModal tab={tab} showPlans setShowPlans={setShowPlans}>
      <Text>Lesson 1</Text>
    </PlanListModal>,
  );
  expect(screen.getByText('Lesson 1', hidden)).toBeTruthy();
  expect(screen.queryByText('Lesson 1')).toBeNull();
  // What a row shows is said after its label.
  expect(button('book 20')).toHaveAccessibilityValue({ text: '未学习，学习记录: 无' });
  await fireEvent(screen.getByLabelText('学习计划'), 'accessibilityEscape');
  expect(setShowPlans).toHaveBeenCalledWith(false);
});

it.each([
  { name: 'a new book is added', tbId: 40, label: '添加学习', request: 'add' },
  { name: 'a planned book is turned to', tbId: 30, label: '立即学习', request: 'turn' },
])('$name from the card after the last lesson', async ({ tbId, label, request }) => {
  const { tab, sent } = await openTab();
  await render(<BookNext tab={tab} book={{ tbId, tbuId: tbId * 100 + 2, title: 'next' }} />);
  await userEvent.press(button(label));
  await act(async () => {});
  expect(sent).toEqual([[request, expect.objectContaining({ tbId, tbuId: tbId * 100 + 2, practiceIdx: 0 })]]);
});
