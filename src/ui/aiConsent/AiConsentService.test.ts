import { AI_CONSENT_KEY, AiConsentService } from './AiConsentService';

const consented = '{"v":1,"at":0}';

function setUp({ stored = null as string | null, fails = false } = {}) {
  const saved = new Map<string, string>(stored === null ? [] : [[AI_CONSENT_KEY, stored]]);
  const work = async <Value>(value: () => Value) => {
    if (fails) throw new Error('The store is full');
    return value();
  };
  const consent = new AiConsentService({
    get: (key) => work(() => saved.get(key) ?? null),
    set: (key, value) => work(() => void saved.set(key, value)),
    remove: (key) => work(() => void saved.delete(key)),
  });
  /** Answers the questions in the order in which they come. */
  const questions: ((yes: boolean) => void)[] = [];
  let page = 'page 1';
  consent.setPresenter(
    () => new Promise((resolve) => questions.push(resolve)),
    () => page,
  );
  const settled = () => new Promise((resolve) => setImmediate(resolve));
  async function answer(yes: boolean) {
    await settled();
    questions.shift()?.(yes);
    await settled();
  }
  return { consent, saved, questions, answer, settled, leavePage: () => (page = 'page 2') };
}

it.each([
  { stored: consented, counts: true },
  { stored: '{"v":2}', counts: false },
  { stored: '1', counts: false },
  { stored: 'null', counts: false },
  { stored: '', counts: false },
  { stored: '{', counts: false },
])('the stored text $stored counts: $counts', async ({ stored, counts }) => {
  const { consent } = setUp({ stored });
  expect(consent.isGranted()).toBe(false);
  expect(await consent.load()).toBe(counts);
  expect(consent.isGranted()).toBe(counts);
});

it('asks once for all, keeps a yes and forgets a no', async () => {
  const { consent, saved, questions, answer } = setUp();
  const first = [consent.ensure(), consent.ensure()];
  await answer(false);
  expect(await Promise.all(first)).toEqual([false, false]);
  expect(saved.size).toBe(0);

  const heard: boolean[] = [];
  consent.subscribe((granted) => heard.push(granted));
  const second = consent.ensure();
  await answer(true);
  expect(await second).toBe(true);
  expect(JSON.parse(saved.get(AI_CONSENT_KEY) ?? '')).toEqual({ v: 1, at: expect.any(Number) });

  await consent.revoke();
  expect(saved.size).toBe(0);
  expect(heard).toEqual([true, false]);
  void consent.ensure();
  await answer(false);
  expect(questions).toHaveLength(0);
});

it.each([
  { name: 'a yes runs the latest action', yes: true, leaves: false, runs: ['second'] },
  { name: 'a no runs none', yes: false, leaves: false, runs: [] },
  { name: 'a yes on another page runs none', yes: true, leaves: true, runs: [] },
])('$name', async ({ yes, leaves, runs }) => {
  const { consent, answer, leavePage } = setUp();
  const ran: string[] = [];
  expect(consent.gate(() => ran.push('first'))).toBe(false);
  expect(consent.gate(() => ran.push('second'))).toBe(false);
  if (leaves) leavePage();
  await answer(yes);
  expect(ran).toEqual(runs);
  expect(consent.gate(() => ran.push('third'))).toBe(yes);
});

it('lets an action go on without a question when the consent was only not read yet', async () => {
  const { consent, questions, settled } = setUp({ stored: consented });
  const ran = jest.fn();
  expect(consent.gate(ran)).toBe(false);
  await settled();
  expect(ran).toHaveBeenCalledTimes(1);
  expect(questions).toHaveLength(0);
});

it('lives with a broken store and without anybody who asks', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  const { consent, answer } = setUp({ fails: true });
  const asked = consent.ensure();
  await answer(true);
  expect(await asked).toBe(true);
  expect(warn).toHaveBeenCalledWith('persist ai-consent failed', expect.any(Error));
  await consent.revoke();
  consent.setPresenter(null);
  expect(await consent.ensure()).toBe(false);
  consent.setPresenter(() => Promise.reject(new Error('No window')));
  expect(await consent.ensure()).toBe(false);
});
