import { assessCall, judgeTurn } from '../ai/judge.ts';
import { talkAbout } from '../ai/rilo.ts';
import { practiceUnitId, unitLessons } from '../backend/lessons.ts';
import { saveRecord } from '../backend/records.ts';
import { planEncode } from '../catalogue.ts';
import { meaningOf, photographedText } from '../content/index.ts';
import { type CallStory, giftCall } from '../content/texts/calls.ts';
import type { Unit } from '../content/types.ts';
import { unlistedUnits } from '../content/unlisted.ts';
import { addArticle, articleLesson } from '../photos/articles.ts';
import { Books } from '../photos/books.ts';
import { addLesson } from '../photos/lessons.ts';
import type { World } from '../world.ts';

const HOUR = 3600 * 1000;

/** Words that the sample pupil keeps, by their places in the textbooks. */
const favouriteWords = [
  { tbuId: 200103, tbcId: 20010301, elementIdx: 0 }, // book
  { tbuId: 200103, tbcId: 20010301, elementIdx: 3 }, // bag
  { tbuId: 200103, tbcId: 20010301, elementIdx: 5 }, // chair
  { tbuId: 200204, tbcId: 20020401, elementIdx: 1 }, // door
  { tbuId: 200204, tbcId: 20020401, elementIdx: 2 }, // window
];

/** Fills the notebooks of a pupil: words and sentences to keep, wrong answers, a film and a call with Rilo. */
export function seedNotebooks(world: World, usId: number): void {
  const { sql } = world.store;
  let last = world.now();
  /** Each entry is a few hours older than the one before. */
  function earlier() {
    last -= 5 * HOUR;
    return last;
  }

  for (const { tbuId, tbcId, elementIdx } of favouriteWords) {
    sql.run`insert into favourite values (${usId}, 0, ${tbuId}, ${tbcId}, ${elementIdx}, ${earlier()})`;
  }
  for (const { upId, unit } of unlistedUnits) {
    sql.run`insert into practiceUnit values (${upId}, ${usId}, ${unit.tbuId})`;
  }

  const sentences = [
    { tbuId: 200103, action: 'listen', elements: [1, 4] },
    { tbuId: 200202, action: 'read', elements: [0] },
  ];
  for (const { tbuId, action, elements } of sentences) {
    const { contentid } = placeOf(world, tbuId, action);
    for (const element of elements) {
      sql.run`insert into favourite values (${usId}, 1, ${tbuId}, ${contentid}, ${element}, ${earlier()})`;
    }
  }

  const feedback = {
    score: 55,
    improved_version: '',
    feedback: '句子还没说完。题目问书桌上有什么，用 There is … 来回答。',
  };
  const wrongAnswers = [
    { tbuId: 200105, action: 'select', elementIdx: 0, result: { curSelection: 0 } },
    { tbuId: 200105, action: 'complete', elementIdx: 1, result: ['am'] },
    { tbuId: 200103, action: 'read&choose', elementIdx: 1, result: { select: 1, answers: 0 } },
    {
      tbuId: 200103,
      action: 'answer',
      elementIdx: 0,
      result: { recognitionResult: feedback, identificationResults: 'It is my.' },
    },
  ];
  for (const { tbuId, action, elementIdx, result } of wrongAnswers) {
    const { contentid } = placeOf(world, tbuId, action);
    const text = JSON.stringify(JSON.stringify(result));
    sql.run`
      insert into errorItem values (${usId}, ${action}, ${tbuId}, ${contentid}, ${elementIdx}, ${text}, ${earlier()})`;
  }

  const photographed = ['sun', 'cloud', 'tree', 'flower', 'kite', 'bike'].map((word) => ({
    word,
    chinese: meaningOf(word, world.catalogue.content.words),
  }));
  new Books(world).add(usId, '第三单元 去公园', photographed);
  const { title, elements, passageMap } = photographedText;
  const tbuId = addLesson(world, usId, { ...articleLesson(title, elements), passageMap });
  addArticle(world, { usId, tbuId, title, status: 'ready' });

  const film = openedPractice(world, usId, 200101, 'video');
  const keep = (type: string, name: string, entry: object, at: number) =>
    sql.run`insert into userItem values (${usId}, ${type}, ${name}, ${JSON.stringify(entry)}, ${at})`;
  keep(
    'video',
    film.name,
    {
      action: 'video',
      videoUri: world.catalogue.textbookContent(film.contentid)?.ctitle,
      videoName: film.name,
      bookName: film.tbTitle,
      videoDate: '00:00',
      curPractice: film.params,
    },
    earlier(),
  );

  const call = openedPractice(world, usId, 200203, 'roleNew');
  const { turns, assessment } = holdCall(giftCall);
  const score = assessment.total_score.percentage_score;
  const at = earlier();
  const words = turns.reduce((sum, { content }) => sum + content.split(' ').length, 0);
  const entry = {
    title: giftCall.topic,
    score,
    studyTime: 130,
    wordsNumTotal: words,
    myPractice: call.params,
  };
  keep('role', String(at), entry, at);
  const report = JSON.stringify({ callHistory: turns, roleplayTeacher: assessment });
  sql.run`insert into recordExt values (${usId}, ${`200203-${call.code}`}, ${report})`;
  const answer = { elementIdx: 0, score, result: '', studyTime: 130, subTime: 0, sourceTab: 'study' };
  saveRecord(world, { usId, upId: call.params.upId, planEncode: call.code, ...answer }, at);
}

/** The first of a unit's actions of this name. */
function placeOf(world: World, tbuId: number, name: string) {
  for (const lesson of world.catalogue.unit(tbuId)?.lessons ?? []) {
    for (const [at, task] of lesson.practice.entries()) {
      const action = task.subs.find((one) => one.action === name);
      if (action) return { ...action, practiceIdx: lesson.practiceIdx, at };
    }
  }
  throw new Error(`No "${name}" in unit ${tbuId}`);
}

/** The parameters with which the app opened the practice of an action. */
function openedPractice(world: World, usId: number, tbuId: number, name: string) {
  const { practiceIdx, at, ...action } = placeOf(world, tbuId, name);
  const lesson = unitLessons(world, usId, world.catalogue.unit(tbuId) as Unit, tbuId)[practiceIdx];
  if (!lesson) throw new Error(`No lesson ${practiceIdx} in unit ${tbuId}`);
  const tbTitle = world.catalogue.book(Math.floor(tbuId / 100))?.title;
  const upId = practiceUnitId(world, usId, tbuId);
  const visit = { curLessonIndex: at, viewRecords: false, sourceTab: 'study', entry: 'study', tbTitle };
  const code = planEncode(practiceIdx, action);
  return {
    params: { ...lesson, upId, ...visit },
    name: lesson.name,
    contentid: action.contentid,
    tbTitle,
    code,
  };
}

/** A call in which the pupil reaches every goal. */
function holdCall(story: CallStory) {
  const talk = [story.opening];
  const turns: { content: string; audio: string | string[] }[] = [{ content: story.opening, audio: '' }];
  for (const { answers } of story.goals) {
    const [content = ''] = answers;
    talk.push(content);
    turns.push({ content, audio: '', ...judgeTurn(story, talk) });
    const { ai, tts } = talkAbout(story, talk, false);
    talk.push(ai);
    turns.push({ content: ai, audio: tts });
  }
  return { turns, assessment: assessCall(story, talk) };
}
