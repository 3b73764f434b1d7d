import { logAnswer, logStudy } from '../backend/records.ts';
import { actionsOf } from '../catalogue.ts';
import { isWordAction, kindOf } from '../rules/kinds.ts';
import type { World } from '../world.ts';

const WEEKS = 8;
/** Minutes that each weekday has room for, from Sunday on: Wednesdays are for the piano. */
const ROOM = [0, 24, 28, 9, 25, 21, 32];
/** The evening begins at half past six, in hours. */
const EVENING = 18.5;

/** Seconds that one element takes, by what is practised. */
const PACE: Record<string, number> = {
  ...{ 发音: 9, 听力: 7, 回忆: 8, 朗读: 13, 词义: 6, 拼写: 14, 音标: 11, 辨音: 8 },
  ...{ 精听: 16, 习题: 24, 视听: 30, 对话: 240, 口语: 25, 问答: 28, 跟读: 18, 背诵: 26 },
  ...{ 选择: 18, 填空: 26, 完形: 20, 翻译: 38, 作文: 34 },
};
/** These answers are right or wrong. */
const CHOSEN = /choose|map$|match$|^(select|complete|cloze)$/i;

/** Between 0 and 1, and always the same for the same numbers. */
function chance(...numbers: number[]): number {
  const wave = 43758.5 * Math.sin(numbers.reduce((sum, number, at) => sum + number * (12.9 + 37.7 * at), 1));
  return wave - Math.floor(wave);
}

/** The tasks of a book's lessons. The pupil does one after another, and begins anew after the last. */
function tasksOf({ catalogue }: World, tbId: number, isWanted: (practiceIdx: number) => boolean) {
  const lessons = (catalogue.book(tbId)?.units ?? []).flatMap(({ tbuId, lessons }) =>
    lessons.filter(({ practiceIdx }) => isWanted(practiceIdx)).map((lesson) => ({ tbuId, lesson })),
  );
  const tasks = lessons.flatMap(({ tbuId, lesson }) =>
    lesson.practice.map((task) => actionsOf(lesson, [task]).map((action) => ({ ...action, tbuId }))),
  );
  let next = 0;
  return () => tasks[next++ % tasks.length] ?? [];
}

/**
 * Weeks of study up to yesterday, for the reports. The pupil has begun the book anew since then, which drops the
 * answers and keeps the log.
 */
export function seedWeeks(world: World, usId: number): void {
  const words = tasksOf(world, 2001, (practiceIdx) => practiceIdx === 0);
  const texts = tasksOf(world, 2001, (practiceIdx) => practiceIdx > 0);
  const sounds = tasksOf(world, 2003, () => true);
  const turns = [words, texts, texts, sounds, texts];
  const now = new Date(world.now());
  for (let ago = WEEKS * 7; ago > 0; ago--) {
    const evening = new Date(now.getFullYear(), now.getMonth(), now.getDate() - ago);
    const isAway = chance(usId, ago) < 0.1;
    const room = isAway ? 0 : (ROOM[evening.getDay()] ?? 0) * (0.8 + 0.4 * chance(ago, usId));
    // The newest report is the first that anybody opens.
    const seconds = 60 * (ago === 1 ? Math.max(room, 24) : room);
    let at = evening.getTime() + EVENING * 3600_000;
    const end = at + seconds * 1000;
    for (let turn = 0; at < end; turn++) {
      for (const action of turns[turn % turns.length]?.() ?? []) {
        for (let elementIdx = 0; elementIdx < action.contentSize; elementIdx++) {
          const luck = chance(action.contentid % 1000, elementIdx, ago);
          const isKnown = isWordAction(action.action) && chance(action.contentid, elementIdx) < 0.07;
          const pace = isKnown ? 0 : (PACE[kindOf(action.action)?.tag ?? ''] ?? 0);
          const studyTime = Math.round(pace * (0.7 + 0.6 * luck));
          const score = isKnown ? -1 : scoreOf(action.action, luck, WEEKS - ago / 7);
          logAnswer(world, { usId, action, elementIdx, score, studyTime, listenTime: 0 }, at);
          at += studyTime * 1000;
        }
      }
    }
    if (seconds > 0 && ago % 3 === 1) {
      // Listening by the way, without a lesson.
      const studyTime = 240 + 60 * (ago % 5);
      logStudy(
        world,
        { usId, action: 'blindListen', element: '', tbuId: null, studyTime, listenTime: studyTime },
        at,
      );
    }
  }
}

/** The pupil gets better week by week. */
function scoreOf(action: string, luck: number, week: number): number {
  if (CHOSEN.test(action)) return luck > 0.25 - 0.02 * week ? 100 : 0;
  return Math.round(56 + 2 * week + 28 * luck);
}
