import { SuggestedPlans } from './SuggestedPlans';

const suggestion = (tbId: number, type: '课本' | '词典') => ({
  文案: `plan ${tbId}`,
  书名: `book ${tbId}`,
  type,
  tmId: 1,
  tbId,
  tbuId: tbId * 100 + 1,
});

async function setUp(answers: Record<number, () => Promise<unknown>> = {}) {
  const added: number[] = [];
  const told: string[] = [];
  const openTab = jest.fn();
  const suggested = new SuggestedPlans({
    suggestions: async () => ({
      plans: [suggestion(1, '词典'), suggestion(2, '课本'), suggestion(3, '课本')],
    }),
    add({ tbId }) {
      added.push(tbId);
      return answers[tbId]?.() ?? Promise.resolve(1);
    },
    say: (text) => told.push(text),
    openTab,
  });
  await suggested.show();
  return { suggested, added, told, openTab };
}

it('adds the selected plans from the bottom up, once, and opens the tab of the topmost', async () => {
  const { suggested, added, openTab } = await setUp();
  suggested.onSelectPlan(1);
  const adding = suggested.onAddPlanBtn();
  await suggested.onAddPlanBtn();
  await adding;
  expect(added).toEqual([3, 1]);
  expect(openTab.mock.calls).toEqual([['/word']]);
});

it('tells of a plan that was refused or had no answer, adds the others and ends being busy', async () => {
  const { suggested, added, told, openTab } = await setUp({
    3: () => Promise.reject(new Error('offline')),
    2: async () => null,
  });
  suggested.onSelectPlan(0);
  await suggested.onAddPlanBtn();
  expect(added).toEqual([3, 2]);
  expect(told).toEqual(['book 3: 创建失败', 'book 2: 创建失败']);
  expect(suggested.current().adding).toBe(false);
  expect(openTab).toHaveBeenCalledWith('/study');
});

it('stays where the pupil is who left while plans were added', async () => {
  const { suggested, added, openTab } = await setUp();
  const adding = suggested.onAddPlanBtn();
  suggested.hide();
  await adding;
  expect(added).toEqual([3, 2, 1]);
  expect(openTab).not.toHaveBeenCalled();
});
