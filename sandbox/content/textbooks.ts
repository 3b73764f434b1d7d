/*
 * Builds the three school textbooks and the contents of their exercises, all while the module
 * loads. A plan lists what a unit is made of; `buildUnit` hands that material to a `UnitContents`
 * and gets back functions that turn exercise names into the actions of a task. Tasks go into
 * lessons and lessons into a unit, which stays paired with its contents in `built`. From there
 * `schoolBooks` takes the units and `schoolContents` the contents. The two refer to each other by
 * id, so they have to come from the same build.
 */
import { callElement } from './calls.ts';
import {
  askElements,
  dialogueText,
  fillElements,
  filmFacts,
  gapElements,
  heardTips,
  openElements,
  optionElements,
  pagedTips,
  passageText,
  pictureBook,
  readTips,
  sentenceElements,
  shortTips,
  storyElements,
  translationElements,
  UnitContents,
  withoutOptions,
  wordElements,
} from './contents.ts';
import * as text1 from './texts/book1.ts';
import * as text2 from './texts/book2.ts';
import { myWeekText } from './texts/book3.ts';
import { fruitGarden, type PictureBook, redKite } from './texts/books.ts';
import { type CallStory, giftCall, restaurantCall, weekendCall } from './texts/calls.ts';
import { animalTalk, firstTest, secondTest, type TestText, travelTalk } from './texts/extra.ts';
import { picnic } from './texts/film.ts';
import { beVerbs, fruitGaps } from './texts/grammar.ts';
import type { Sentence, UnitText } from './texts/unit.ts';
import type { Action, Film, Lesson, Task, Textbook, TextbookContent, Unit } from './types.ts';
import * as words1 from './words/book1.ts';
import * as words2 from './words/book2.ts';
import { myWeek, timesAndNumbers } from './words/book3.ts';
import { doing, feelings } from './words/core.ts';
import type { WordEntry } from './words/entry.ts';

/**
 * What sets one unit apart from the others; `buildUnit` adds the tasks that they have in common.
 * `more`, `talk` and `call` each lead to a "Lesson 4" with index 3, so a plan has just one of
 * them.
 */
interface UnitPlan {
  title: string;
  words: WordEntry[];
  /** Words without a picture. */
  plainWords?: WordEntry[];
  text: UnitText;
  /** Younger pupils get the activities that work with pictures and letter tiles. */
  young: boolean;
  /** To read aloud in place of the sentences: a picture book, or a story with a picture for each sentence. */
  book?: PictureBook;
  /**
   * Goes before `book`: with both set, only the story is read aloud.
   */
  story?: PictureBook & { name: string };
  more?: 'grammar' | 'make';
  talk?: typeof travelTalk;
  call?: { story: CallStory; action: 'role' | 'roleNew' };
}

/**
 * A unit and the contents that its tasks point to, made together and split up only in
 * `schoolBooks` and `schoolContents`.
 */
interface Built {
  unit: Unit;
  contents: TextbookContent[];
}

const LEVEL = 'A1';

/** A page of the sandbox itself: the sample content needs nothing from outside. */
const FILM_PAGE = `http://127.0.0.1:${process.env.SANDBOX_PORT || 8787}/site/film`;

/**
 * The place in the list gives a unit its id, so the first is 200101. Moving a plan changes the ids
 * of its neighbours, and the number in its title has to be changed by hand.
 */
const firstTerm = [
  {
    title: 'Unit 1 Fruit',
    words: words1.fruit,
    text: text1.fruitText,
    young: false,
    book: fruitGarden,
    more: 'grammar',
  },
  {
    title: 'Unit 2 Animals',
    words: words1.animals,
    text: text1.animalsText,
    young: true,
    story: redKite,
    talk: animalTalk,
  },
  { title: 'Unit 3 School', words: words1.school, text: text1.schoolText, young: false, more: 'make' },
  {
    title: 'Unit 4 Food',
    words: words1.food,
    text: text1.foodText,
    young: true,
    call: { story: restaurantCall, action: 'role' },
  },
] satisfies UnitPlan[];

const secondTerm = [
  {
    title: 'Unit 1 Sky and garden',
    words: words2.skyAndGarden,
    text: text2.skyAndGardenText,
    young: false,
    call: { story: weekendCall, action: 'role' },
  },
  {
    title: 'Unit 2 On the road',
    words: words2.onTheRoad,
    text: text2.onTheRoadText,
    young: true,
    talk: travelTalk,
  },
  {
    title: 'Unit 3 Clothes',
    words: words2.clothes,
    text: text2.clothesText,
    young: false,
    call: { story: giftCall, action: 'roleNew' },
  },
  { title: 'Unit 4 At home', words: words2.atHome, text: text2.atHomeText, young: true, more: 'make' },
] satisfies UnitPlan[];

/**
 * A single unit without a final test, which is why `built` maps it directly and doesn't go through
 * `buildBook`.
 */
const fifthGrade = [
  {
    title: 'Unit 1 My week',
    words: myWeek,
    plainWords: timesAndNumbers,
    text: myWeekText,
    young: false,
    more: 'make',
  },
] satisfies UnitPlan[];

/**
 * The build runs here, so the constants that it reads have to stand above; the functions below are
 * hoisted. Key, first argument and the `tbId` in `schoolBooks` must agree, as a book that isn't
 * found here gets no units and no error.
 */
const built = new Map<number, Built[]>([
  [2001, buildBook(2001, firstTerm, firstTest, text1.foodText)],
  [2002, buildBook(2002, secondTerm, secondTest, text2.atHomeText)],
  [2003, fifthGrade.map((plan, at) => buildUnit(2003, at + 1, plan))],
]);

export const films: Record<string, Film> = { [picnic.id]: filmFacts(picnic) };

export const schoolContents = [...built.values()].flat().flatMap(({ contents }) => contents);

export const schoolBooks: Textbook[] = [
  { tbId: 2001, title: '英语 三年级上', model: '三上', nextTbId: 2002 },
  { tbId: 2002, title: '英语 三年级下', model: '三下' },
  { tbId: 2003, title: '英语 五年级上', model: '五上' },
].map((book) => {
  const units = (built.get(book.tbId) ?? []).map(({ unit }) => unit);
  return {
    ...book,
    tmId: 1001,
    wordCount: units.reduce((sum, unit) => sum + unit.wordCount, 0),
    content: '听力,口语和阅读',
    level: LEVEL,
    isDict: false,
    pic: `assets/sample/books/${book.tbId}.webp`,
    units,
  };
});

/**
 * The test comes after the last plan: four plans make it number 5, with the id 200105.
 */
function buildBook(tbId: number, plans: UnitPlan[], test: TestText, lastText: UnitText): Built[] {
  return [
    ...plans.map((plan, at) => buildUnit(tbId, at + 1, plan)),
    buildTest(tbId, plans.length + 1, test, lastText),
  ];
}

function buildUnit(tbId: number, idx: number, plan: UnitPlan): Built {
  const { title, text, young, book, story, more, talk, call } = plan;
  const words = [...plan.words, ...(plan.plainWords ?? [])];
  // Leaves room for 99 units in a book: number 101 of book 2001 would be 200201, the first unit of
  // book 2002.
  const tbuId = tbId * 100 + idx;
  const contents = new UnitContents(tbuId, LEVEL);
  /** `about`: what the exercise has in it. */
  const task = (name: string, tasktag: string, about: string, subs: Action[]): Task => ({
    title: name,
    tasktag,
    indexTitle: about,
    subs,
  });
  const ofWords = `${words.length}个单词`;
  // The cast promises at least one sentence. With none, `firstSentence[0]` below would throw and
  // the module wouldn't load.
  const [firstSentence] = text.sentences as [Sentence, ...Sentence[]];

  const wordList = contents.add(wordElements(words), { title, ctitle: '单词' });
  // Picture exercises must not get a word without a picture. A second content is made only if the
  // plan has such words; otherwise the full list serves both kinds of exercise.
  const pictured = plan.plainWords
    ? contents.add(wordElements(plan.words), { title, ctitle: '看图' })
    : wordList;
  const ofPictures = `${plan.words.length}个单词`;
  const wordTasks = [
    task(
      '单词学习',
      '单词',
      ofWords,
      young ? wordList('kidStudy', 'kidReview') : wordList('study', 'review'),
    ),
    task('看图说词', '单词', ofPictures, pictured(young ? 'kidRecall' : 'recall')),
    task('听音辨词', '单词', ofPictures, pictured(young ? 'kidMap' : 'map')),
    task('词义配对', '单词', ofWords, wordList(young ? 'kidMatch' : 'match')),
  ];

  const sentences = contents.add(sentenceElements(text.sentences, words), { title, ctitle: '重点句子' });
  const gaps = contents.add(gapElements(text.gaps), { title, ctitle: '首字母填空' });
  // One question with `about` is enough for the picture heading.
  const open = contents.add(openElements(text.open), {
    title,
    ctitle: text.open.some(({ about }) => about) ? '看图回答' : '回答问题',
    tips: text.openTip && shortTips(text.openTip),
  });
  const sentenceTasks = [
    story
      ? task('看图朗读', '句子', story.title, contents.add(storyElements(story), story)('picRead'))
      : task(
          '模仿跟读',
          '句子',
          book?.title ?? firstSentence[0],
          book ? contents.add(...pictureBook(book))('kidRead') : sentences('kidRead'),
        ),
    task('熟读成诵', '句子', firstSentence[0], sentences('recite')),
    task('首字母填空', '表达', `${text.gaps.length}道题`, gaps('cloze')),
    task('情景问答', '表达', `${text.open.length}个问题`, open(young ? 'kidAnswer' : 'answer')),
  ];

  const { dialogue, passage } = text;
  const heard = dialogueText(dialogue);
  const read = passageText(passage.title, passage.lines, words);
  const listen = contents.add(heard.elements, { ...dialogue, whole: heard.whole });
  // The shape of the questions and the name of the exercise are chosen apart, both by `young`:
  // open questions go with `listen&answer`, options with `listen&choose`. Change one only together
  // with the other; the same holds for `readQuestions`.
  const listenQuestions = contents.add(
    young ? openElements(withoutOptions(dialogue.questions)) : optionElements(dialogue.questions),
    { ...dialogue, tips: heardTips(heard) },
  );
  const reading = contents.add(read.elements, { ...passage, whole: read.whole, parts: passage.map });
  const readQuestions = contents.add(
    young ? openElements(withoutOptions(passage.questions)) : optionElements(passage.questions),
    { ...passage, tips: readTips(passage.title, read) },
  );
  const textTasks = [
    task('课文听读', '听力', dialogue.title, listen('listen')),
    young
      ? task('听后回答', '听力', dialogue.title, listenQuestions('listen&answer'))
      : task('听后选择', '听力', dialogue.title, listenQuestions('listen&choose')),
    task('课文阅读', '阅读', passage.title, reading('read')),
    task('AI 领读', '阅读', passage.title, reading('aiRead')),
    young
      ? task('读后回答', '阅读', passage.title, readQuestions('read&answer'))
      : task('阅读理解', '阅读', passage.title, readQuestions('read&choose')),
    task('课文默写', '默写', passage.title, reading(young ? 'kidTextDictation' : 'textDictation')),
  ];

  // The lessons keep these very arrays and not copies. That is why the tasks added to
  // `sentenceTasks` and `wordTasks` further down still end up in them.
  const lessons = [
    lesson(0, 'Lesson 1 单词', wordTasks),
    lesson(1, 'Lesson 2 句子', sentenceTasks),
    lesson(2, 'Lesson 3 课文', textTasks),
  ];
  // Only the first match counts: `make` wins over `talk`, and `talk` over `grammar`.
  if (more === 'make') {
    lessons.push(lesson(3, 'Lesson 4 造句', [task('看词造句', '表达', ofWords, wordList('make'))]));
  } else if (talk) {
    const ask = contents.add(askElements(talk), {
      title,
      ctitle: '轮流提问和回答',
      tips: shortTips('先读一读对方的话。', '轮到你提问时，想一想这句话回答的是什么问题。'),
    });
    lessons.push(lesson(3, 'Lesson 4 问答', [task('问与答', '表达', `${talk.length}组对话`, ask('ask'))]));
  } else if (more === 'grammar') {
    const choose = contents.add(optionElements(beVerbs.choose), { ...beVerbs, tips: pagedTips(beVerbs) });
    const fill = contents.add(fillElements(fruitGaps), {
      title,
      ctitle: '填上缺少的词',
      tips: shortTips('先想一想：前面说的是一样东西，还是好几样？'),
    });
    // The tip is the film's id, the same one that `films` has as its key.
    const watch = contents.add(optionElements(picnic.questions), { ...picnic, tips: shortTips(picnic.id) });
    const page = contents.add([{ content: picnic.title }], { title, ctitle: FILM_PAGE });
    lessons.push(
      lesson(3, 'Lesson 4 语法和短片', [
        task('语法讲解', '语法', beVerbs.title, choose('select')),
        task('补全对话', '语法', `${fruitGaps.length}组对话`, fill('complete')),
        task('看短片', '视频', picnic.title, watch('watch&choose')),
      ]),
      // The app calls a film on the web by the name of its lesson.
      lesson(4, picnic.title, [task('网页短片', '视频', '1个短片', page('video'))]),
    );
  }
  if (call) {
    const { story, action } = call;
    const tips = story.words && { content: story.words.map((content) => ({ content })) };
    // This `talk` hides the plan's `talk` inside the block: here it is the function that makes the
    // actions of the call.
    const talk = contents.add([callElement(story)], { title, ctitle: story.title, tips });
    lessons.push(lesson(3, 'Lesson 4 通话', [task('AI 口语陪练', '表达', story.title, talk(action))]));
  }
  const translations = translationElements(text.sentences, words, young ? 'questions' : 'sentences');
  const translate = contents.add(translations, { title, ctitle: '口语表达' });
  // Goes in third place, after reading aloud and reciting and before the gaps. Another task put in
  // front of those would shift it.
  sentenceTasks.splice(2, 0, task('口语表达', '表达', firstSentence[1], translate('translate')));
  // Besides the unit's words one that is asked in a sentence, and one by its sound alone.
  const [{ contentid: tbcId }] = wordList('match') as [Action];
  // `elementIdx` is right only because `wordList` was made from the same `words` in the same
  // order. The two extra words have no `source`, as they aren't in that list. Unit 1 takes the
  // first of `feelings` and of `doing`, unit 2 the second; past the end of a list `slice` gives
  // nothing, and the unit simply has one word less.
  const spelled = [
    ...wordElements(words).map((word, elementIdx) => ({ ...word, source: { tbuId, tbcId, elementIdx } })),
    ...wordElements([...feelings.slice(idx - 1, idx), ...doing.slice(idx - 1, idx)]),
  ];
  const spelling = contents.add(spelled, { title, ctitle: '单词拼写' });
  // The label counts the extra words too: ten unit words make 12, while the unit's `wordCount`
  // stays at 10.
  wordTasks.push(task('单词拼写', '单词', `${spelled.length}个单词`, spelling(young ? 'kidSpell' : 'spell')));
  return {
    unit: { tbuId, idx, title, wordCount: words.length, introduce: '', lessons },
    contents: contents.made,
  };
}

/**
 * Reuses the dialogue of the last unit, but under the test's own id and with options to choose
 * from, even where that unit asks its young pupils open questions.
 */
function buildTest(tbId: number, idx: number, test: TestText, { dialogue }: UnitText): Built {
  const tbuId = tbId * 100 + idx;
  const title = '期末测试';
  const contents = new UnitContents(tbuId, LEVEL);
  const heard = contents.add(optionElements(dialogue.questions), {
    title,
    ctitle: dialogue.ctitle,
    tips: heardTips(dialogueText(dialogue)),
  });
  const choose = contents.add(optionElements(test.choose), { title, ctitle: '选出正确的一项' });
  const fill = contents.add(fillElements(test.fill), { title, ctitle: '填上缺少的词' });
  const practice = [
    { title: '听力', tasktag: '测试', indexTitle: dialogue.title, subs: heard('listen&choose') },
    {
      title: '单项选择',
      tasktag: '测试',
      indexTitle: `${test.choose.length}道题`,
      subs: choose('select'),
    },
    { title: '补全对话', tasktag: '测试', indexTitle: `${test.fill.length}组对话`, subs: fill('complete') },
  ];
  // `introduce` is 'test' here and empty in the other units. The zero keeps the test out of the
  // book's sum of words.
  return {
    unit: { tbuId, idx, title, wordCount: 0, introduce: 'test', lessons: [lesson(0, title, practice)] },
    contents: contents.made,
  };
}

/**
 * `practiceIdx` counts from 0, though the names count from 1: "Lesson 1" has index 0.
 */
function lesson(practiceIdx: number, name: string, practice: Task[]): Lesson {
  return { name, practiceIdx, block: false, practice };
}
