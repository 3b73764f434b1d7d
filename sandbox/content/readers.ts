import { optionElements, passageText, readTips, UnitContents } from './contents.ts';
import { type LeveledStory, story, storyTitle } from './texts/story.ts';
import type { Textbook, TextbookContent, Unit } from './types.ts';

/** The title before a level is chosen; its six levels follow as 351 to 356. */
const BASE_ID = 350;

export const readerContents: TextbookContent[] = [];

export const readerBooks: Textbook[] = [
  // The lessons of the base book are only looked at: a tap on one asks for the level first.
  ...story.slice(0, 1).map((easiest) => readerBook(BASE_ID, storyTitle.ctitle, '', easiest)),
  ...story.map((told, at) =>
    readerBook(BASE_ID + at + 1, `${storyTitle.ctitle} ${told.level}`, told.level, told),
  ),
];

function readerBook(tbId: number, title: string, level: string, told: LeveledStory): Textbook {
  return {
    tbId,
    tmId: 1080,
    title,
    wordCount: 0,
    content: '分级阅读',
    model: level || '分级',
    level,
    isDict: false,
    pic: `assets/sample/books/${tbId}.webp`,
    units: told.chapters.map((chapter, at) => readerUnit(tbId, at + 1, told.level, chapter)),
  };
}

function readerUnit(
  tbId: number,
  idx: number,
  level: string,
  chapter: LeveledStory['chapters'][number],
): Unit {
  const tbuId = tbId * 100 + idx;
  const title = `Chapter ${idx}`;
  const heading = { title: storyTitle.title, ctitle: storyTitle.ctitle };
  const contents = new UnitContents(tbuId, level);
  const text = passageText(`${storyTitle.title} ${level.replace('+', ' plus')} ${idx}`, chapter.lines);
  const read = contents.add(text.elements, { ...heading, whole: text.whole, parts: chapter.map });
  // The exercise has a second name: one book uses it, so that both are tried.
  const reading = level === 'B2' ? 'newread' : 'read';
  const questions = contents.add(optionElements(chapter.questions), {
    ...heading,
    tips: readTips(storyTitle.title, text),
  });
  readerContents.push(...contents.made);
  return {
    tbuId,
    idx,
    title,
    wordCount: 0,
    introduce: '',
    lessons: [
      {
        name: `${storyTitle.ctitle} ${idx}`,
        practiceIdx: 0,
        block: false,
        practice: [
          { title: '故事阅读', tasktag: '阅读', indexTitle: title, subs: read(reading) },
          { title: '听读故事', tasktag: '阅读', indexTitle: title, subs: read('listen') },
          { title: '阅读理解', tasktag: '阅读', indexTitle: title, subs: questions('read&choose') },
        ],
      },
    ],
  };
}
