import type { CallStory } from '../content/texts/calls.ts';
import { tidy } from './answer.ts';
import { compareAnswers, wordsOf } from './compare.ts';
import { pupilLines, reachedGoals, suggestAnswers, type Talk } from './rilo.ts';

const limited = (score: number) => Math.round(Math.max(0, Math.min(score, 100)));
const mean = (numbers: number[]) =>
  numbers.length ? numbers.reduce((sum, one) => sum + one, 0) / numbers.length : 0;

/**
 * A longer answer shows more; one that reaches a goal fits, however short it is. What the app itself suggests needs no
 * improvement.
 */
function scoreOf(story: CallStory, talk: Talk): number {
  const said = talk.at(-1) ?? '';
  if (suggestAnswers(story, talk.slice(0, -1)).some((one) => compareAnswers(one, said).score === 100))
    return 95;
  const words = wordsOf(said).length;
  const fits = reachedGoals(story, talk.slice(-2)).length > 0;
  return words ? limited(Math.min(50 + words * 6, 86) + (fits ? 10 : 0)) : 0;
}

/** What the report says about the pupil's latest turn, and the goals that have been reached. */
export function judgeTurn(story: CallStory, talk: Talk) {
  const said = talk.at(-1) ?? '';
  const score = scoreOf(story, talk);
  const reached = reachedGoals(story, talk);
  const Goals = Object.fromEntries(
    story.goals.map((_, at) => [at + 1, reached.includes(String(at + 1)) ? 'yes' : 'no']),
  );
  const [suggested = ''] = suggestAnswers(story, talk.slice(0, -1));
  return {
    Score: score,
    'Improved Version': score > 90 ? tidy(said) : suggested,
    Explanation:
      score > 90
        ? '回答完整又贴切，继续保持！'
        : score < 80
          ? '试着用一个完整的句子来回答，对方会更容易明白。'
          : '意思很清楚。再多说一点细节，会更生动。',
    Goals,
  };
}

const percent = (score: number) => ({ percentage_score: limited(score) });

/** The teacher's assessment of a whole call. */
export function assessCall(story: CallStory, talk: Talk) {
  const lines = pupilLines(talk);
  const words = lines.flatMap(wordsOf);
  if (words.length === 0) {
    const none = percent(0);
    const feedback = '这次你还没有开口。别担心，下次勇敢地说出第一句吧！';
    return { VE: none, IC: none, FC: none, TA: none, GA: none, total_score: none, feedback };
  }
  const turns = lines.map((_, at) => scoreOf(story, talk.slice(0, at * 2 + 2)));
  const reached = reachedGoals(story, talk).length;
  const criteria = {
    VE: percent(40 + new Set(words).size * 2),
    IC: percent(50 + lines.length * 10),
    FC: percent(45 + (words.length / lines.length) * 7),
    TA: percent(story.goals.length ? (reached / story.goals.length) * 100 : 50 + lines.length * 10),
    GA: percent(mean(turns)),
  };
  const left = story.goals.length - reached;
  const feedback = [
    `你和 Rilo 聊了 ${lines.length} 个来回，用了 ${new Set(words).size} 个不同的单词。`,
    left > 0 && `还有 ${left} 个目标没有达成，下次可以试着主动说出来。`,
    // Some calls are only for talking, without goals.
    reached > 0 && left === 0 && '所有目标都达成了，真棒！',
    criteria.FC.percentage_score < 80 ? '回答时多用完整的句子，会更流利。' : '你的句子很完整，听起来很自然。',
  ]
    .filter(Boolean)
    .join('');
  const total_score = percent(mean(Object.values(criteria).map((one) => one.percentage_score)));
  return { ...criteria, total_score, feedback };
}

const CONNECTORS = ['because', 'but', 'if', 'when', 'so', 'and', 'or', 'then', 'think'];
const ASKS_BACK = /\?|\b(what|how) about you\b/i;
const LEVELS = [
  { rating: 'B2', from: 88 },
  { rating: 'B1', from: 76 },
  { rating: 'A2', from: 62 },
  { rating: 'A1', from: 35 },
] as const;

/** The level of a pupil by what one answer in the talk of an evaluation is like. A short talk shows no high level. */
export function rateSkills(lines: string[]) {
  const answers = lines.map(wordsOf).filter((words) => words.length > 0);
  const inEach = (count: (words: string[]) => number) => mean(answers.map(count));
  const length = inEach((words) => words.length);
  const linked = inEach((words) => CONNECTORS.filter((word) => words.includes(word)).length);
  const shown = (score: number) =>
    answers.length > 0 ? limited(Math.min(score, 40 + answers.length * 8)) : 0;
  const VA = shown(30 + inEach((words) => new Set(words).size) * 3.2);
  const GA = shown(34 + length + linked * 12);
  const FC = shown(30 + length * 3);
  const IC = shown(45 + length * 1.5 + (lines.some((line) => ASKS_BACK.test(line)) ? 10 : 0));
  const score = mean([VA, GA, FC, IC]);
  return {
    rating: LEVELS.find(({ from }) => score >= from)?.rating ?? 'A0',
    VA: {
      score: VA,
      feedback: `你用了 ${new Set(answers.flat()).size} 个不同的单词。`,
      suggestion: '每天记几个新单词，并用它们各说一句话。',
    },
    GA: {
      score: GA,
      feedback: !answers.length
        ? '这次没有听到你的句子。'
        : linked >= 1
          ? '你会用 because、and 这样的词把句子连起来。'
          : length < 3
            ? '你会用单词回答问题。试着说出整个句子。'
            : '你的句子简单清楚。',
      suggestion:
        linked >= 1 ? '再试试 if 和 when，说出更多的情况。' : '试着用 because 说出理由，用 but 说出不同。',
    },
    FC: {
      score: FC,
      feedback: `你每次大约说 ${Math.round(length)} 个单词。`,
      suggestion: '回答之后再补充一句，例如时间、地点或者感受。',
    },
    IC: {
      score: IC,
      feedback: `你回答了 Rilo 的 ${answers.length} 个问题。${answers.length < 6 ? '多聊一会儿，评出的等级会更准。' : ''}`,
      suggestion: '也可以反过来问一问对方，例如 How about you?',
    },
  };
}
