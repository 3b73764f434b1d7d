import { readAloud, type ScoringParams } from '../scoring/params';
import type { PronunciationResult } from '../scoring/result';
import { TencentSOE } from '../scoring/TencentSOE';
import { type SpeechStep, scriptedSpeech } from '../scripted';
import { Attempt, type AttemptParts } from './Attempt';
import { type AttemptPlan, restartOnce } from './plan';
import { Reading } from './Reading';

jest.mock('../services', () => ({}));

interface Grade {
  score: number;
}
type Plan = AttemptPlan<ScoringParams, PronunciationResult, Grade>;

const apple = readAloud('an apple');
const heard = { SuggestedScore: 81, Words: [{ Word: 'apple', ReferenceWord: 'apple' }] };
/** Numbers may come as texts, and words that don't belong to the text. */
const final = {
  code: '0',
  final: '1',
  result: { SuggestedScore: '81', Words: [{ Word: 'um', ReferenceWord: '*' }, ...heard.Words] },
};
const frame = new Uint8Array(1280).fill(1);
const settled = () => jest.advanceTimersByTimeAsync(0);

const ROAD = ['start', 'connect', 'speak', 'stop', 'answer'] as const;
type Stage = (typeof ROAD)[number];

function scripted(changes: Partial<Plan> = {}, parts: Partial<AttemptParts<never, never, Grade>> = {}) {
  const speech = scriptedSpeech();
  const service = { secure: true, host: 'soe.test', path: '/soe/api/1' };
  const counter = { start: jest.fn(), stop: jest.fn(), seconds: 7 };
  const attempt = new Attempt<ScoringParams, PronunciationResult, Grade>({
    engine: new Reading(new TencentSOE({}, {}, { ...speech.parts, service })),
    counter,
    ...parts,
  });
  const onGraded = jest.fn();
  const onHeard = jest.fn();
  const onRecorded = jest.fn();
  attempt.listen({ onRecorded, onHeard, onGraded });
  const grade = ({ SuggestedScore = 0 }) => ({ score: SuggestedScore });
  const plan: Plan = { task: apple, seconds: 5, grade, ...changes };
  const socket = () => speech.sockets.at(-1)!;
  const stages: Record<Stage, () => void> = {
    start: () => attempt.start(plan),
    connect: () => socket()?.accept(),
    speak: () => speech.device.hear(frame),
    stop: () => attempt.stop(),
    answer: () => socket()?.say(final),
  };
  async function go(...road: readonly Stage[]) {
    for (const stage of road) {
      stages[stage]();
      await settled();
    }
  }
  const isSilent = () =>
    speech.device.open === 0 &&
    speech.appState.followers() === 0 &&
    speech.sockets.every((socket) => socket.isForgotten());
  return { ...speech, attempt, counter, onRecorded, onHeard, onGraded, plan, socket, go, isSilent };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => jest.useRealTimers());

it('takes the pupil from "start" to "graded"', async () => {
  const { attempt, go, socket, counter, onRecorded, onGraded, files, player, isSilent } = scripted();
  await go('start');
  expect(attempt.current()).toMatchObject({ phase: 'starting', seconds: 5 });
  await go('connect', 'speak', 'stop');
  const { phase, recording } = attempt.current();
  expect(phase).toBe('waiting');
  expect(socket().sent).toEqual([frame, '{"type":"end"}']);
  expect(await files.size(recording)).toBe(44 + frame.length);
  expect([counter.start, counter.stop].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
  expect(player.restored).toBe(1);
  expect(onRecorded.mock.calls).toEqual([[recording]]);

  await go('answer');
  expect(attempt.current()).toMatchObject({ phase: 'graded', grade: { score: 81 }, cups: 1 });
  expect(onGraded).toHaveBeenCalledWith({ score: 81 }, recording, heard);
  expect(isSilent()).toBe(true);
});

describe('whoever ends it leaves no microphone, connection or listener', () => {
  const starting: { moment: string; hold?: SpeechStep; road: Stage[] }[] = [
    { moment: 'the pupil is asked for consent', hold: 'consent', road: ['start'] },
    { moment: 'the microphone is asked for', hold: 'question', road: ['start'] },
    { moment: 'keys are fetched', hold: 'keys', road: ['start'] },
    { moment: 'it connects', road: ['start'] },
    { moment: 'the microphone opens', hold: 'microphone', road: ['start', 'connect'] },
  ];
  const running: typeof starting = [
    { moment: 'the pupil speaks', road: ['start', 'connect', 'speak'] },
    { moment: 'the recording is saved', hold: 'file', road: ['start', 'connect', 'speak', 'stop'] },
    { moment: 'the scores are awaited', road: ['start', 'connect', 'speak', 'stop'] },
  ];

  it.each([
    ...starting.flatMap((moment) =>
      (['stop', 'cancel', 'leave'] as const).map((way) => ({ ...moment, way })),
    ),
    ...running.flatMap((moment) => (['cancel', 'leave'] as const).map((way) => ({ ...moment, way }))),
  ])('by "$way" while $moment', async ({ way, hold, road }) => {
    const { steps, attempt, go, isSilent, onGraded } = scripted();
    if (hold) steps.hold(hold);
    await go(...road);
    attempt[way]();
    await settled();
    expect(isSilent()).toBe(true);

    if (hold) steps.release(hold);
    await go('connect', 'speak', 'answer');
    expect(isSilent()).toBe(true);
    expect(attempt.current()).toMatchObject({ phase: 'idle', recording: '', grade: undefined });
    expect(onGraded).not.toHaveBeenCalled();

    await go(...ROAD);
    expect(attempt.current().phase).toBe('graded');
  });
});

describe('what goes wrong ends it, with everything closed', () => {
  const spoken = ['start', 'connect', 'speak'] as const;

  it.each<{ name: string; failure: string; road?: readonly Stage[]; fault(all: Scripted): void }>([
    {
      name: 'a refused microphone',
      failure: 'refused',
      fault: ({ pupil }) => {
        pupil.allowsMicrophone = false;
      },
    },
    {
      name: 'a phone without a microphone',
      failure: 'silent',
      fault: ({ device }) => {
        device.works = false;
      },
    },
    {
      name: 'keys that are refused',
      failure: 'broken',
      fault: ({ parts }) => parts.getFederationToken.mockRejectedValue(new Error('临时凭证不完整')),
    },
    {
      name: 'a refused connection',
      failure: 'broken',
      road: ['start'],
      fault: ({ socket }) => socket().drop(),
    },
    {
      name: 'a connection that takes too long',
      failure: 'broken',
      road: ['start'],
      fault: () => jest.advanceTimersByTime(8000),
    },
    {
      name: 'an error of the service while the microphone opens',
      failure: 'broken',
      road: ['start'],
      fault: ({ steps, socket }) => {
        steps.hold('microphone');
        socket().accept();
        socket().say({ code: 4002, message: 'the signature does not match' });
        setTimeout(steps.release, 0, 'microphone');
      },
    },
    {
      name: 'an error of the service while the pupil speaks',
      failure: 'broken',
      road: spoken,
      fault: ({ socket }) => socket().say({ code: 4000, message: 'no' }),
    },
    {
      name: 'a network that is lost meanwhile',
      failure: 'broken',
      road: spoken,
      fault: ({ socket }) => socket().drop(),
    },
    {
      name: 'a network that is lost after the stop',
      failure: 'broken',
      road: [...spoken, 'stop'],
      fault: ({ socket }) => socket().drop(),
    },
    {
      name: 'a connection that does not get to its end before the stop',
      failure: 'broken',
      road: spoken,
      fault: ({ socket, attempt }) => {
        socket().readyState = WebSocket.CLOSING;
        attempt.stop();
      },
    },
    {
      name: 'silence',
      failure: 'unheard',
      road: [...spoken, 'stop'],
      fault: ({ socket }) => {
        const Words = [{ Word: '*', ReferenceWord: 'apple' }];
        socket().say({ code: 0, final: 1, result: { SuggestedScore: 0, Words } });
      },
    },
    {
      name: 'no answer within ten seconds',
      failure: 'late',
      road: [...spoken, 'stop'],
      fault: () => jest.advanceTimersByTime(10_000),
    },
  ])('$name', async ({ failure, road = [], fault }) => {
    const all = scripted();
    await all.go(...road);
    fault(all);
    if (!road.length) all.attempt.start(all.plan);
    await settled();
    expect(all.attempt.current()).toMatchObject({ phase: 'failed', error: failure });
    expect(all.isSilent()).toBe(true);
    expect(all.system.alerts).toHaveLength(failure === 'refused' ? 1 : 0);
  });
});

describe('a connection that was opened ahead', () => {
  it.each<{ name: string; used: boolean; meanwhile?(all: Scripted): void }>([
    { name: 'is used within eight seconds', used: true, meanwhile: () => jest.advanceTimersByTime(7999) },
    { name: 'is too old after eight', used: false, meanwhile: () => jest.advanceTimersByTime(8000) },
    { name: 'is of no use when it has failed, and nobody is told', used: false, meanwhile: lose },
    { name: 'does for a second preparation too', used: true, meanwhile: prepare },
    {
      name: 'does not do for another text',
      used: false,
      meanwhile: ({ attempt }) => attempt.prepare(readAloud('a pear')),
    },
  ])('$name', async ({ used, meanwhile }) => {
    const all = scripted();
    prepare(all);
    await all.go('connect');
    meanwhile?.(all);
    await all.go('connect');
    expect(all.attempt.current().phase).toBe('idle');
    const before = all.sockets.length;

    await all.go(...ROAD);
    expect(all.attempt.current().phase).toBe('graded');
    expect(all.sockets).toHaveLength(used ? before : before + 1);
    expect(all.isSilent()).toBe(true);
  });

  it('is not opened before the pupil has agreed, and closes with the screen', async () => {
    const all = scripted();
    all.pupil.hasAgreed = false;
    prepare(all);
    await settled();
    expect(all.sockets).toEqual([]);

    all.pupil.hasAgreed = true;
    prepare(all);
    await all.go('connect');
    all.attempt.leave();
    expect(all.isSilent()).toBe(true);
  });
});

describe('one attempt after another', () => {
  it('starts once when the pupil presses twice', async () => {
    const all = scripted();
    await all.go('start', 'start', 'connect');
    expect([all.sockets.length, all.device.open]).toEqual([1, 1]);
  });

  it('drops the recording before, with its file and its scores', async () => {
    const all = scripted();
    await all.go('start', 'connect', 'speak');
    const old = all.socket();
    await all.go('start');
    old.say(final);
    await settled();
    expect(all.attempt.current()).toMatchObject({ phase: 'starting', recording: '' });
    await all.go('connect', 'speak', 'stop', 'answer');
    expect(all.onGraded).toHaveBeenCalledTimes(1);
    expect(all.isSilent()).toBe(true);
  });

  it('records once more by itself after the first failure, never after a refused microphone', async () => {
    const all = scripted({ restart: restartOnce });
    for (const [phase, repeats] of [['starting', 'broken'], ['failed', 'broken'], ['failed']]) {
      await all.go('start', 'connect', 'speak');
      all.socket().drop();
      await settled();
      expect(all.attempt.current()).toMatchObject({ phase, repeats });
    }
    all.attempt.show();
    all.pupil.allowsMicrophone = false;
    await all.go('start');
    expect(all.attempt.current()).toMatchObject({ phase: 'failed', error: 'refused' });
  });
});

it.each<{ name: string; end(all: Scripted): void }>([
  { name: 'its time is up', end: () => jest.advanceTimersByTime(5000) },
  { name: 'the microphone is unplugged', end: ({ device }) => device.unplug() },
  { name: 'the pupil turns to another app', end: ({ appState }) => appState.enter('background') },
])('ends a recording when $name', async ({ end }) => {
  const all = scripted();
  await all.go('start', 'connect', 'speak');
  end(all);
  await settled();
  expect([all.attempt.current().phase, all.device.open]).toEqual(['waiting', 0]);
});

it('is given up when the pupil turns to another app while it still connects', async () => {
  const { attempt, appState, go, isSilent } = scripted();
  await go('start');
  appState.enter('background');
  await go('connect');
  expect([attempt.current().phase, isSilent()]).toEqual(['idle', true]);
});

it('does not begin while the pupil is in another app', async () => {
  const { attempt, appState, go, sockets, isSilent } = scripted();
  appState.enter('background');
  await go('start');
  expect([attempt.current().phase, sockets.length, isSilent()]).toEqual(['idle', 0, true]);
});

it('does not trouble anybody with a recording that was stopped at once', async () => {
  const all = scripted({ shortest: 1 });
  await all.go(...ROAD);
  expect(all.attempt.current()).toMatchObject({ phase: 'failed', error: 'short' });
});

it('grades what was heard once more, after the grading has failed', async () => {
  const grade = jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce({ score: 90 });
  const all = scripted({ grade, cups: [60, 90] });
  await all.go(...ROAD);
  expect(all.attempt.current()).toMatchObject({ phase: 'failed', error: 'broken', heard });
  all.attempt.again();
  await settled();
  expect(all.attempt.current()).toMatchObject({ phase: 'graded', cups: 2 });
});

it('only writes down what was said, and grades it later and again', async () => {
  const { attempt, go, onHeard, onGraded } = scripted({ seconds: undefined, grade: undefined });
  await go('start', 'connect', 'speak');
  jest.advanceTimersByTime(600_000);
  await go('stop', 'answer');
  expect(attempt.current()).toMatchObject({ phase: 'heard', heard });
  expect(onHeard).toHaveBeenCalledWith(heard, attempt.current().recording);

  attempt.leave(false);
  for (const score of [50, 90]) {
    attempt.judge({ grade: async () => ({ score }) });
    expect(attempt.current()).toMatchObject({ phase: 'grading', grade: undefined, cups: 0 });
    await settled();
  }
  expect(attempt.current()).toMatchObject({ phase: 'graded', cups: 2 });
  expect(onGraded.mock.calls.map(([{ score }]) => score)).toEqual([50, 90]);
});

it.each([
  { name: 'grades what is said already', answer: 'answer' as const, graded: 1 },
  { name: 'gives up when nothing comes', answer: undefined, graded: 0 },
])('$name after its page has closed, where it outlasts that, and leaves nothing open', async (moment) => {
  const { attempt, go, isSilent, onGraded } = scripted({}, { outlasts: true });
  await go('start', 'connect', 'speak', 'stop');
  attempt.leave();
  if (moment.answer) await go(moment.answer);
  else await jest.advanceTimersByTimeAsync(10_000);
  expect(onGraded).toHaveBeenCalledTimes(moment.graded);
  expect(isSilent()).toBe(true);
});

it('keeps its start while the pupil reads up on the consent', async () => {
  const isAsking = jest.fn(() => true);
  const { steps, attempt, go } = scripted({}, { isAsking });
  steps.hold('consent');
  await go('start');
  attempt.leave(false);
  steps.release('consent');
  await settled();
  await go('connect');
  expect(attempt.current().phase).toBe('recording');
});

it.each([
  { countsLatest: false, seconds: 7 },
  { countsLatest: true, seconds: 0 },
])(
  'counts from $seconds seconds on when "countsLatest" is $countsLatest',
  async ({ countsLatest, seconds }) => {
    const { counter, go } = scripted({}, { countsLatest });
    await go('start', 'connect');
    expect(counter.seconds).toBe(seconds);
  },
);

function prepare({ attempt }: Scripted) {
  attempt.prepare(apple);
}

function lose({ socket }: Scripted) {
  socket().say({ code: 4008, message: 'idle' });
}

type Scripted = ReturnType<typeof scripted>;
