import { callElement } from './calls.ts';
import { openElements, pictureQuestion, UnitContents } from './contents.ts';
import { adventureCalls, adventures } from './texts/adventures.ts';
import type { CallStory } from './texts/calls.ts';
import type { Textbook, TextbookContent, Unit } from './types.ts';

const ID = 2101;
const LEVEL = 'A1';

export const adventureContents: TextbookContent[] = [];

/** The book of the speaking course. */
export const adventureBook: Textbook = {
  tbId: ID,
  tmId: 1002,
  title: '和 Rilo 去历险',
  wordCount: 0,
  content: '口语表达,AI 通话',
  model: '口语',
  level: LEVEL,
  isDict: false,
  pic: `assets/sample/books/${ID}.webp`,
  units: adventures.map((adventure, at) => buildUnit(at + 1, adventure, adventureCalls[at] as CallStory)),
};

/** Questions to answer aloud, the first of them about a picture, and then a call with Rilo. */
function buildUnit(
  idx: number,
  { title, picture, questions }: (typeof adventures)[number],
  call: CallStory,
): Unit {
  const tbuId = ID * 100 + idx;
  const contents = new UnitContents(tbuId, LEVEL);
  const elements = openElements(questions).map((element, at) => {
    const { ask = '', example } = questions[at] ?? {};
    const content = example && pictureQuestion(ask, `assets/sample/adventures/${picture}.webp`, example);
    return content ? { ...element, content } : element;
  });
  const answer = contents.add(elements, { title, ctitle: call.title })('answer');
  const words = call.words?.map((content) => ({ content }));
  const role = contents.add([callElement(call)], { title, ctitle: call.title, tips: { content: words } });
  adventureContents.push(...contents.made);
  const practice = [
    { title: '看图说一说', tasktag: '表达', indexTitle: `${questions.length}个问题`, subs: answer },
    {
      title: '和 Rilo 通话',
      tasktag: '表达',
      indexTitle: `${call.goals.length}个任务`,
      subs: role('role'),
    },
  ];
  return {
    tbuId,
    idx,
    title,
    wordCount: 0,
    introduce: '',
    lessons: [{ name: call.title, practiceIdx: 0, block: false, practice }],
  };
}
