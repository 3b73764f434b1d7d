import { type EditorTask, missingFrom, PlanEditor } from './PlanEditor';

const own = { usId: 42, tmId: 1, tbId: 20, tbuId: 2002, practiceIdx: 3, reviewNum: 5, studing: true };
const other = { phrase: '推荐', tmId: 2, tbId: 30, tbTitle: 'book 30' };

function setUp(task: EditorTask) {
  const sent: [string, object][] = [];
  const reply = { units: true, written: [] as unknown[] };
  const write = (name: string) => async (plan: object) => {
    sent.push([name, plan]);
    return reply.written.length ? reply.written.shift() : 1;
  };
  const editor = new PlanEditor(task, {
    catalogue: {
      units: async (tbId) =>
        reply.units ? { units: [1, 2].map((n) => ({ tbuId: tbId * 100 + n, title: `${n}` })) } : null,
    },
    requests: { addStudentStudy: write('add'), updateStudentStudy: write('update') },
    student: async () => ({ usId: 42, studentStudyCurrent: [own] }),
  });
  return { editor, sent, reply };
}

it('adds a plan from the first unit of the chosen book', async () => {
  const { editor, sent, reply } = setUp({ adding: true });
  await editor.load();
  expect(missingFrom(editor.current().plan)).toBe('请选择课文学习内容');
  reply.units = false;
  await editor.chooseBook(other);
  expect([missingFrom(editor.current().plan), editor.current().failed]).toEqual(['请选择内容分组', true]);
  reply.units = true;
  await editor.loadUnits();
  expect(await editor.save()).toBe(true);
  const amounts = { studyNum: 0, reviewNum: 20 };
  expect(sent).toEqual([['add', { ...other, ...amounts, tbuId: 3001, practiceIdx: 0, studing: true }]]);
});

it('changes the unit of a plan, and keeps the rest of it', async () => {
  const { editor, sent } = setUp({ adding: false });
  await editor.load();
  expect(editor.current().plan.tbuId).toBe(2002);
  editor.chooseUnit(2001);
  await editor.load();
  await editor.save();
  expect(sent).toEqual([['update', { ...own, tbuId: 2001, practiceIdx: 0, studyNum: 0 }]]);
});

it('puts a plan for another book in the place of the old one', async () => {
  const { editor, sent, reply } = setUp({ adding: false });
  await editor.load();
  await editor.chooseBook(other);
  reply.written = [null, 1, null];
  expect(await editor.save()).toBe(false);
  expect(sent).toHaveLength(1);
  expect(await editor.save()).toBe(false);
  expect(sent[1]).toEqual(['add', expect.objectContaining({ tbId: 30, tbuId: 3001, studing: true })]);
  expect(sent[2]).toEqual(['update', { ...own, studing: false }]);
});

it('archives the plan that was opened, not the book that was picked since', async () => {
  const { editor, sent } = setUp({ adding: false });
  await editor.load();
  await editor.chooseBook(other);
  expect(await editor.archive()).toBe(true);
  expect(sent).toEqual([['update', { ...own, studing: false }]]);
});
