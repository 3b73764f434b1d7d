import { startPlan } from './startPlan';

jest.mock('@/net/models', () => ({ studentId: () => 42 }));
jest.mock('@/net/apiClient', () => ({}));

const book = { tbId: 2002, tbuId: 200201 };
const plan = { tbId: 2002, tmId: 1001, title: '', lastReviewTbuIdx: 3, lastReviewLessonId: 1 };

async function start(plans: (typeof plan)[] | null, added = true) {
  const sent: [string, object][] = [];
  const write = (name: string, answer: boolean) => async (body: object) => {
    sent.push([name, body]);
    return answer;
  };
  const isStored = await startPlan(
    {
      textbookPlans: async () => plans,
      addStudentStudy: write('add', added),
      setLastStudy: write('turn', true),
    },
    book,
  );
  return { isStored, sent };
}

it('adds a new book and turns to it', async () => {
  const position = { ...book, practiceIdx: 0 };
  expect(await start([])).toEqual({
    isStored: true,
    sent: [
      ['add', { ...position, studyNum: 10, reviewNum: 10, studing: true }],
      ['turn', { ...position, isWord: false }],
    ],
  });
});

it('turns to a book that the pupil has, where they left it', async () => {
  const { isStored, sent } = await start([plan]);
  expect([isStored, sent]).toEqual([
    true,
    [['turn', { tbId: 2002, tbuId: 200203, practiceIdx: 1, isWord: false }]],
  ]);
});

it('turns to no book that was not added, and adds none while the plans are unknown', async () => {
  expect(await start([], false)).toMatchObject({ isStored: false, sent: [['add', {}]] });
  expect(await start(null)).toEqual({ isStored: false, sent: [] });
});
