import { addPlans, readSuggestions } from './suggestions';

it('adds plans from the bottom up, and tells of one that was refused', async () => {
  const { plans } = readSuggestions({
    plans: [1, 2, 3].map((tbId) => ({
      文案: `plan ${tbId}`,
      书名: `book ${tbId}`,
      type: '课本',
      tmId: 1,
      tbId,
      tbuId: tbId * 100 + 1,
    })),
  });
  const added: number[] = [];
  const told: string[] = [];
  const add = async ({ tbId }: { tbId: number }) => {
    added.push(tbId);
    return tbId !== 2;
  };
  await addPlans(plans, add, (text) => told.push(text));
  expect(added).toEqual([3, 2, 1]);
  expect(told).toEqual(['book 2: 创建失败']);
});
