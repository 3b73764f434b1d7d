import { deferred } from '@/base/deferred';
import { ScriptedTrackPlayer } from '@/platform/scripted/backgroundPlayer';
import { trackQueue } from '@/platform/trackQueue';
import { Listening } from './Listening';
import { buildPracticeListenTrackMeta, readRecording } from './track';

jest.mock('@/base/files', () => ({ getFileUrl: (path: string) => path }));

const settled = () => new Promise(setImmediate);
const lines = [{ durations: [2000] }, { durations: [3000] }, {}, { durations: [5000] }];

/** A passage of ten seconds on a player that the test moves on. */
async function open({ wholeAudio = 'talk.mp3', ready = async () => {} } = {}) {
  const tracks = new ScriptedTrackPlayer();
  tracks.length = 10.4;
  const player = trackQueue(async () => tracks, {
    hasNotificationPermission: async () => true,
    requestNotificationPermission: async () => true,
  });
  await player.setUp();
  const content = { wholeAudio, wholeDuration: [10_000], title: 'A talk' };
  const listening = new Listening({ ...readRecording(content, lines), player, ready });
  const close = listening.open();
  await settled();
  /** The player stands at so many seconds when the page looks. */
  const hear = (seconds: number) => {
    tracks.at = seconds;
    jest.advanceTimersByTime(100);
    return listening.current();
  };
  return { tracks, listening, close, hear };
}

beforeEach(() => jest.useFakeTimers({ doNotFake: ['setImmediate'] }));
afterEach(() => jest.useRealTimers());

it('follows the sound from sentence to sentence, and shows the longest length that is known', async () => {
  const { hear, listening, close } = await open();
  expect(listening.current()).toMatchObject({ isPlaying: true, total: 10_000 });
  expect([1.9, 2, 4.9, 5, 10.2].map((at) => hear(at).marked)).toEqual([0, 1, 1, 3, undefined]);
  expect(listening.current()).toMatchObject({ position: 10_200, total: 10_400 });
  close();
});

it('begins anew at the end, or stops there, and then lets the pupil go on', async () => {
  const { tracks, listening, hear, close } = await open();
  hear(10);
  tracks.events.onEnd();
  expect([tracks.at, listening.current()]).toMatchObject([0.3, { isPlaying: true, isHeard: true }]);
  listening.toggleLoop();
  await settled();
  tracks.events.onEnd();
  expect(listening.current()).toMatchObject({ isPlaying: false, position: 10_400 });
  close();
});

it.each([
  { name: 'the page closes', leave: (_: Listening, close: () => void) => close() },
  { name: 'the pupil pauses', leave: (listening: Listening) => listening.pause() },
])('stays silent when $name while the sound still loads', async ({ leave }) => {
  const ready = deferred<void>();
  const { tracks, listening, close } = await open({ ready: () => ready.promise });
  const play = jest.spyOn(tracks, 'play');
  leave(listening, close);
  ready.resolve();
  await settled();
  expect([play.mock.calls.length, listening.current().isPlaying]).toEqual([0, false]);
  close();
});

it.each([
  { name: 'has no recording', options: { wholeAudio: '' }, meets: () => {} },
  { name: "can't be set up", options: { ready: () => Promise.reject(new Error('busy')) }, meets: () => {} },
  {
    name: "can't be loaded",
    options: {},
    meets: ({ events }: ScriptedTrackPlayer) => events.onStatus('error'),
  },
])('lets the pupil go on when the passage $name', async ({ options, meets }) => {
  const { tracks, listening, close } = await open(options);
  meets(tracks);
  expect(listening.current()).toMatchObject({ isPlaying: false, isHeard: true });
  close();
});

it('plays on from a tapped sentence, also after a pause', async () => {
  const { tracks, listening, hear, close } = await open();
  hear(1);
  listening.clickPlay(0);
  expect(tracks.at).toBe(1);
  listening.pause();
  listening.clickPlay(3);
  expect([tracks.at, listening.current()]).toMatchObject([5.1, { isPlaying: true, marked: 3 }]);
  close();
});

it('changes its speed for this sound and the next', async () => {
  const { tracks, listening, close } = await open();
  const speeds = [1, 2, 3, 4].map(() => {
    listening.onChangeSpeed();
    return tracks.rate;
  });
  expect(speeds).toEqual([1.2, 1.5, 0.8, 1]);
  close();
});

it('falls silent by itself, and begins anew after that', async () => {
  const { tracks, listening, hear, close } = await open();
  listening.startCountDown(900);
  jest.advanceTimersByTime(60_000);
  expect(listening.current().sleep).toBe(840);
  listening.startCountDown(0);
  jest.advanceTimersByTime(900_000);
  expect(listening.current()).toMatchObject({ isPlaying: true, sleep: 0 });
  listening.startCountDown(900);
  jest.advanceTimersByTime(900_000);
  expect([tracks.track, listening.current().isPlaying]).toEqual([undefined, false]);
  hear(7);
  listening.toggle();
  await settled();
  expect([tracks.at, listening.current().isPlaying]).toEqual([0, true]);
  close();
});

it('fits on the lock screen', () => {
  const titles = ['x'.repeat(60), ' ', undefined].map(
    (title) => buildPracticeListenTrackMeta('u', title).title,
  );
  expect(titles).toEqual(['x'.repeat(48), '听力练习', '听力练习']);
});
