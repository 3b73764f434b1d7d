import {
  buildFlashPayload,
  buildSavePayload,
  checkNotebook,
  displayChinese,
  mergeWords,
  wordMeaningText,
} from './notebook';
import { comeBackText, etaSeconds, isLongWait, smoothProgress } from './preparing';

const words = (...list: string[]) => list.map((word) => ({ word }));

it.each([
  ['  ', 5, '请填写标题'],
  ['x'.repeat(33), 5, '标题最多32个字'],
  [` ${'x'.repeat(32)} `, 0, '请先拍照添加单词'],
  ['书', 1000, undefined],
  ['书', 1001, '单词本最多 1000 个词,已超出 1 个,请删减后保存'],
])('checks a book before it is saved: %#', (title, count, error) => {
  expect(checkNotebook(title, Array(count).fill(0))).toBe(error);
});

it('keeps each word once, and sends what the back end needs', () => {
  expect(mergeWords(words('apple'), words('apple', 'Apple', 'Apple'))).toEqual(words('apple', 'Apple'));
  const saved = [
    { uuid: 5, word: 'a', chinese: ' 一 ', meaning: '一个' },
    { uuid: null, word: 'b' },
  ];
  expect(buildSavePayload(' 书 ', saved)).toEqual({
    title: '书',
    words: [
      { uuid: 5, word: 'a', chinese: '一' },
      { word: 'b', chinese: '' },
    ],
  });
  expect([7200, -3, 2.5].map((seconds) => buildFlashPayload([1, 2, 1], seconds))).toEqual(
    [3600, 0, 3].map((seconds) => ({ viewed: [1, 2], seconds })),
  );
});

it.each([
  [10, 10, 3000, 30],
  [10, 10, 60000, 50],
  [10, 2, 60000, 90],
  [10, 1, 60000, 99],
  [10, 0, 0, 100],
  [10, 12, 0, 0],
  [0, 0, 0, 100],
])('shows how far %d words are with %d to come after %d ms', (total, pending, elapsed, percent) => {
  expect(smoothProgress(total, pending, elapsed)).toBe(percent);
});

it('says how long it takes', () => {
  expect([0, 10, 11, 20, 21].map(etaSeconds)).toEqual([20, 20, 25, 40, 45]);
  expect([isLongWait(20), isLongWait(21), comeBackText(100)]).toEqual([
    false,
    true,
    '预计需要 4 分钟,建议稍后再来学习',
  ]);
});

it('shows what is known of a word', () => {
  expect(displayChinese({ word: 'a', meaning: '', chinese: '一' })).toBe('');
  const pending = { word: 'a', meaningReady: false };
  expect([wordMeaningText(pending, false), wordMeaningText(pending, true)]).toEqual(['生成中…', '暂无释义']);
});
