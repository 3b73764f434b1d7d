import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { system } from '@/platform/scripted/system';
import type { PlanItem } from '../plans/records';
import { LevelBox } from './LevelBox';
import { LevelSheet } from './LevelSheet';
import { switchLevel } from './levels';
import { PlanSheet } from './PlanSheet';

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
  const onLevel = jest.fn(async () => {});
  await render(<LevelBox plan={plan(tbId)} onLevel={onLevel} />);
  await userEvent.press(button(down));
  await userEvent.press(button(up));
  expect(onLevel.mock.calls).toEqual(steps.map((step) => [step]));
});

it('takes the first level only once one is chosen', async () => {
  const onLevel = jest.fn();
  await render(<LevelSheet show plan={plan(350)} onClose={() => {}} onLevel={onLevel} />);
  await userEvent.press(button('确定'));
  await choose(/初二 \(词汇量约1200-1500\)/);
  await userEvent.press(button('确定'));
  expect(onLevel.mock.calls).toEqual([[352]]);
});

describe('the settings of a book', () => {
  async function open(item: PlanItem, accepted = true) {
    const onUnit = jest.fn();
    const onLevel = jest.fn(async () => accepted);
    const onClose = jest.fn();
    const handlers = { onUnit, onLevel, onClose, onHidden() {} };
    await render(<PlanSheet show plan={item} shownUnit={0} {...handlers} />);
    return handlers;
  }

  it('lead to the first lesson of a unit', async () => {
    const { onUnit, onClose } = await open(plan(2001, 1));
    expect(screen.queryByText('选择阅读等级')).toBeNull();
    await choose(/Unit 2.*35词/);
    await userEvent.press(button('保存'));
    expect(onUnit.mock.calls).toEqual([[1]]);
    expect(onClose).toHaveBeenCalledTimes(1);
  });

  it('lead to the unit in the book of another level, and stay open when that fails', async () => {
    const { onUnit, onLevel, onClose } = await open(plan(353), false);
    await choose(/高二/);
    await choose(/Unit 2/);
    await userEvent.press(button('保存'));
    expect(onLevel.mock.calls).toEqual([[355, 1]]);
    expect([onUnit.mock.calls, onClose.mock.calls]).toEqual([[], []]);
  });

  it('ask for the level of a book that has none', async () => {
    const { onClose } = await open(plan(350));
    await userEvent.press(button('保存'));
    expect(system.alerts.pop()).toMatchObject({ title: '提示', message: '请选择阅读等级' });
    expect(onClose).not.toHaveBeenCalled();
  });
});

it("starts another level's plan at the pupil's lesson, or at the start of another unit", async () => {
  const addPlan = jest.fn(async () => undefined);
  const place = { unit: 1, lesson: 2 };
  await switchLevel({ addPlan }, { place, tbId: 355 });
  await switchLevel({ addPlan }, { place, tbId: 355, unit: 4 });
  const amounts = { strategyId: 0, studyNum: 10, reviewNum: 10, studing: true };
  expect(addPlan.mock.calls).toEqual([
    [{ tbId: 355, tbuId: 35502, practiceIdx: 2, ...amounts }],
    [{ tbId: 355, tbuId: 35505, practiceIdx: 0, ...amounts }],
  ]);
});
