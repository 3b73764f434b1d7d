import type { NavigationState } from '@react-navigation/native';
import { ConsentQuestion } from './ConsentQuestion';

type Page = { key: string; name: string };

const tabs: Page = { key: 'tabs', name: '/tabs' };
const lesson: Page = { key: 'lesson', name: '/practice' };
const policy: Page = { key: 'policy', name: '/document' };
const other: Page = { key: 'other', name: '/help' };

function setUp(...open: Page[]) {
  let pages = open;
  const listeners = new Set<() => void>();
  const question = new ConsentQuestion(
    {
      isReady: () => pages.length > 0,
      getCurrentRoute: () => pages.at(-1),
      getRootState: () => ({ routes: [{ state: { routes: pages } }] }) as unknown as NavigationState,
      addListener: (_, listener) => {
        listeners.add(listener);
        return () => listeners.delete(listener);
      },
    },
    50,
  );
  const go = (...next: Page[]) => {
    pages = next;
    for (const listener of listeners) listener();
  };
  const answered = jest.fn();
  void question.ask().then(answered);
  return { question, go, answered, listeners };
}

beforeEach(() => jest.useFakeTimers({ doNotFake: ['queueMicrotask'] }));
afterEach(() => jest.useRealTimers());

it('waits while the pupil reads the policy and takes one answer', async () => {
  const { question, go, answered, listeners } = setUp(tabs, lesson);
  go(tabs, lesson, policy);
  expect(question.visible.current()).toBe(false);
  go(tabs, lesson);
  expect(question.visible.current()).toBe(true);
  question.answer(true);
  question.answer(false);
  expect(question.visible.current()).toBe(false);
  await jest.advanceTimersByTimeAsync(49);
  expect(answered).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  question.settle();
  expect(answered.mock.calls).toEqual([[true]]);
  expect(listeners.size).toBe(0);
});

it.each([
  { name: 'the asking page closes', pages: [tabs] },
  { name: 'another page opens', pages: [tabs, lesson, other] },
  { name: 'another page takes the place of the policy', pages: [tabs, lesson, policy, other] },
  { name: 'the policy stays without the asking page', pages: [tabs, policy] },
])('is a no when $name', async ({ pages }) => {
  const { question, go, answered } = setUp(tabs, lesson);
  go(...pages);
  question.settle();
  await jest.advanceTimersByTimeAsync(0);
  expect(answered.mock.calls).toEqual([[false]]);
});

it('takes an answer to a question that came before any page', async () => {
  const { question, go, answered } = setUp();
  go(tabs);
  expect(question.visible.current()).toBe(true);
  question.answer(true);
  question.settle();
  await jest.advanceTimersByTimeAsync(0);
  expect(answered.mock.calls).toEqual([[true]]);
});
