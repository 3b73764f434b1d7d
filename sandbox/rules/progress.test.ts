import { lastFinished, taskProgress } from './progress.ts';

const KNOWN = -1;

it.each([
  { name: 'nothing answered', scores: {}, last: -1 },
  { name: 'a late save of an earlier element takes nothing back', scores: { 3: 80, 1: 70 }, last: 3 },
  { name: 'known words further on are no progress', scores: { 4: KNOWN, 7: KNOWN }, last: -1 },
  { name: 'known words at the start are passed', scores: { 0: KNOWN, 1: KNOWN }, last: 1 },
  { name: 'known words at the end finish the action', scores: { 5: 90, 6: KNOWN, 7: KNOWN }, last: 7 },
])('$name', ({ scores, last }) => {
  const marks = Object.entries(scores).map(([element, score]) => ({ elementIdx: Number(element), score }));
  expect(lastFinished(marks)).toBe(last);
});

it('calls a task finished only when its last action is', () => {
  const finished = { contentSize: 199, elementIdx: 198 };
  expect(taskProgress([finished, { contentSize: 1, elementIdx: -1 }])).toBe(99);
  expect(taskProgress([finished, { contentSize: 1, elementIdx: 0 }])).toBe(100);
});
