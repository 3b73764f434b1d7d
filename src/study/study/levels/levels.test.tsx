import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { system } from '@/platform/scripted/system';
import type { PlanItem } from '../../plans/records';
import { changeLevelBook } from './levels';
import { SetingLevelModal } from './SetingLevelModal';
import { SetingModal } from './SetingModal';
import { UnitLevel } from './UnitLevel';

const plan = (tbId: number, tmId = 1080): PlanItem => ({
  tbId,
  tmId,
  title: 'book',
  units: [1, 2].map((idx) => ({
    tbuId: tbId * 100 + idx,
    idx,
    title: `Unit ${idx}`,
    wordCount: 35 * (idx - 1),
  })),
});

const button = (name: string) => screen.getByRole('button', { name });

/** Options appear once their group knows its width. */
async function choose(name: RegExp) {
  for (const group of screen.root!.queryAll(({ props }) => props.role === 'radiogroup')) {
    await fireEvent(group, 'layout', { nativeEvent: { layout: { width: 300 } } });
  }
  await userEvent.press(screen.getByRole('radio', { name }));
}

it.each([
  { tbId: 351, down: '已是最低', up: '提高难度', steps: [352] },
  { tbId: 353, down: '降低难度', up: '提高难度', steps: [352, 354] },
  { tbId: 356, down: '降低难度', up: '已是最高', steps: [355] },
])('book $tbId offers "$down" and "$up"', async ({ tbId, down, up, steps }) => {
  const updateLevelBook = jest.fn().mockResolvedValue(false).mockResolvedValueOnce(true);
  const setLevelOverShow = jest.fn();
  const actions = { updateLevelBook, setLevelOverShow };
  await render(<UnitLevel planItem={plan(tbId)} {...actions} />);
  await userEvent.press(button(down));
  await userEvent.press(button(up));
  expect(updateLevelBook.mock.calls).toEqual(steps.map((step) => [step]));
  expect(setLevelOverShow.mock.calls).toEqual([[true]]);
});

it('takes the first level only once one is chosen', async () => {
  const updateLevelBook = jest.fn();
  await render(
    <SetingLevelModal
      levelShow
      setLevelShow={() => {}}
      planItem={plan(350)}
      updateLevelBook={updateLevelBook}
    />,
  );
  await userEvent.press(button('确定'));
  await choose(/初二 \(词汇量约1200-1500\)/);
  await userEvent.press(button('确定'));
  expect(updateLevelBook.mock.calls).toEqual([[352]]);
});

describe('the settings of a book', () => {
  async function open(item: PlanItem, accepted = true) {
    const actions = {
      initUnitIndex: jest.fn(),
      updateLevelBook: jest.fn(async () => accepted),
      setLevelOverShow: jest.fn(),
      setShowPlanSet: jest.fn(),
    };
    await render(<SetingModal showPlanSet planItem={item} unitIndex={0} {...actions} />);
    return actions;
  }

  it('lead to the first lesson of a unit', async () => {
    const { initUnitIndex, setShowPlanSet } = await open(plan(2001, 1));
    expect(screen.queryByText('选择阅读等级')).toBeNull();
    await choose(/Unit 2.*35词/);
    await userEvent.press(button('保存'));
    expect(initUnitIndex.mock.calls).toEqual([[1, 0]]);
    expect(setShowPlanSet.mock.calls).toEqual([[false]]);
  });

  it.each([
    { name: 'tell of the new level', tbId: 353, accepted: true, told: [[true]], closed: [[false]] },
    {
      name: 'say nothing more after the first choice',
      tbId: 350,
      accepted: true,
      told: [],
      closed: [[false]],
    },
    { name: 'stay open when the change fails', tbId: 353, accepted: false, told: [], closed: [] },
  ])('lead to a unit in the book of another level, and $name', async ({ tbId, accepted, told, closed }) => {
    const { initUnitIndex, ...actions } = await open(plan(tbId), accepted);
    await choose(/高二/);
    await choose(/Unit 2/);
    await userEvent.press(button('保存'));
    expect(actions.updateLevelBook.mock.calls).toEqual([[355, 1]]);
    expect(actions.setLevelOverShow.mock.calls).toEqual(told);
    expect(actions.setShowPlanSet.mock.calls).toEqual(closed);
    expect(initUnitIndex).not.toHaveBeenCalled();
  });

  it('ask for the level of a book that has none', async () => {
    const { setShowPlanSet } = await open(plan(350));
    await userEvent.press(button('保存'));
    expect(system.alerts.pop()).toMatchObject({ title: '提示', message: '请选择阅读等级' });
    expect(setShowPlanSet).not.toHaveBeenCalled();
  });
});

it("starts another level's plan at the pupil's lesson, or at the start of another unit", async () => {
  const addPlan = jest.fn(async () => undefined);
  const position = { u: 1, l: 2 };
  await changeLevelBook({ addPlan }, position, 355);
  await changeLevelBook({ addPlan }, position, 355, 4);
  const amounts = { strategyId: 0, studyNum: 10, reviewNum: 10, studing: true };
  expect(addPlan.mock.calls).toEqual([
    [{ tbId: 355, tbuId: 35502, practiceIdx: 2, ...amounts }],
    [{ tbId: 355, tbuId: 35505, practiceIdx: 0, ...amounts }],
  ]);
});
