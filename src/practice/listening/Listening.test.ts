import { deferred } from '@/base/deferred';
import { type ScriptedTrackPlayer, scriptedPlayer } from '@/platform/scripted/backgroundPlayer';
import { Listening } from './Listening';
import type { Recording } from './recordings';

const settled = () => new Promise(setImmediate);
const recordingOf = (id: string, more: Partial<Recording> = {}): Recording => ({
  track: { id, url: `${id}.mp3`, title: id, artist: '' },
  sentences: [4000],
  ...more,
});
/** One recording of ten seconds with four sentences. */
const passage = recordingOf('talk', { length: 10_000, sentences: [2000, 3000, 0, 5000], anew: 300 });

interface Options {
  queue?: Recording[];
  ready?(): Promise<void>;
  beyond?: jest.Mock;
}

/** Recordings on a player that the test moves on. */
async function open({ queue = [passage], ready = async () => {}, beyond }: Options = {}) {
  const { tracks, player } = scriptedPlayer();
  tracks.length = queue.length > 1 ? 4 : 10.4;
  await player.setUp();
  const broken = new Set<string>();
  const cache = {
    prefetchAudio: jest.fn(),
    cachedAudio: async (url: string) => (broken.has(url) ? url : `copy of ${url}`),
    dropAudio: (url: string) => !broken.has(url) && !!broken.add(url),
  };
  const said: string[] = [];
  const network = { isThere: true };
  const parts = { player, ready, cache, beyond, say: (text: string) => said.push(text) };
  const listening = new Listening({ ...parts, isReached: async () => network.isThere }, queue);
  const close = listening.open();
  listening.play();
  await settled();
  /** The player stands at so many seconds when the page looks. */
  const hear = (seconds: number) => {
    tracks.at = seconds;
    jest.advanceTimersByTime(100);
    return listening.current();
  };
  const end = async () => {
    tracks.events.onEnd();
    await settled();
    return tracks.track?.id;
  };
  return { tracks, player, listening, close, hear, end, cache, said, network };
}

beforeEach(() => jest.useFakeTimers({ doNotFake: ['setImmediate'] }));
afterEach(() => jest.useRealTimers());

describe('one recording', () => {
  it('is followed from sentence to sentence, and shows the longest length that is known', async () => {
    const { hear, listening, close } = await open();
    expect(listening.current().isPlaying).toBe(true);
    expect([1.9, 2, 4.9, 5, 10.2].map((at) => hear(at).marked)).toEqual([0, 1, 1, 3, undefined]);
    expect(listening.current()).toMatchObject({ position: 10_200, total: 10_400 });
    close();
  });

  it('begins anew at its end, or stops there, and has been heard then', async () => {
    const { tracks, listening, hear, end, close } = await open();
    hear(10);
    expect(tracks.isLooping).toBe(true);
    await end();
    expect([tracks.at, listening.current()]).toMatchObject([0.3, { isPlaying: true, isHeard: true }]);
    listening.toggleLoop();
    expect(tracks.isLooping).toBe(false);
    await end();
    expect(listening.current()).toMatchObject({ isPlaying: false, position: 10_400 });
    listening.next();
    expect(listening.current().isPlaying).toBe(false);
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
});

describe('several recordings', () => {
  const words = ['apple', 'pear', 'plum'].map((word) => recordingOf(word, { times: 2 }));

  it('are each heard as often as they should be, one after another and round again', async () => {
    const { tracks, listening, hear, end, cache, close } = await open({ queue: words });
    expect(cache.prefetchAudio).toHaveBeenCalledWith(['pear.mp3', 'plum.mp3']);
    expect(tracks.track?.url).toBe('copy of apple.mp3');
    expect(listening.current()).toMatchObject({ total: 24_000, marked: 0 });
    expect([await end(), hear(1).position]).toEqual(['apple', 5000]);
    expect([await end(), hear(1)]).toMatchObject(['pear', { position: 9000, marked: 1 }]);
    listening.next();
    await settled();
    expect([await end(), await end()]).toEqual(['plum', 'apple']);
    expect(listening.current()).toMatchObject({ isPlaying: true, isHeard: true });
    listening.previous();
    await settled();
    listening.toggleLoop();
    await end();
    await end();
    expect(listening.current()).toMatchObject({ isPlaying: false, position: 24_000 });
    listening.play();
    await settled();
    expect(tracks.track?.id).toBe('apple');
    close();
  });

  it('are passed over where they have no sound, until none has any', async () => {
    const { tracks, listening, close } = await open({ queue: words });
    const missing = new Set(['pear']);
    const { open: load } = tracks;
    tracks.open = (track) => (missing.has(track.id) ? Promise.reject(new Error('gone')) : load(track));
    listening.next();
    await settled();
    expect(tracks.track?.id).toBe('plum');
    missing.add('apple').add('plum');
    tracks.events.onStatus('error');
    await settled();
    expect(listening.current().isPlaying).toBe(false);
    missing.clear();
    listening.play();
    await settled();
    expect(tracks.track?.id).toBe('apple');
    close();
  });

  it('stop when one loads for too long, and go on there', async () => {
    const { tracks, listening, hear, said, close } = await open({ queue: words });
    hear(3);
    tracks.events.onStatus('loading');
    expect(listening.isSounding()).toBe(false);
    jest.setSystemTime(Date.now() + 60_000);
    jest.advanceTimersByTime(100);
    expect(listening.current().isPlaying).toBe(true);
    jest.advanceTimersByTime(20_200);
    expect([said, listening.current()]).toMatchObject([['网络异常，请稍后重试'], { isPlaying: false }]);
    listening.play();
    await settled();
    expect([tracks.track?.id, tracks.at, listening.isSounding()]).toEqual(['apple', 3, true]);
    close();
  });

  it('stop where the network is gone, and play from their addresses where a copy is broken', async () => {
    const { tracks, listening, said, network, close } = await open({ queue: words });
    tracks.events.onStatus('error');
    await settled();
    expect([tracks.track?.url, listening.isSounding()]).toEqual(['apple.mp3', true]);
    network.isThere = false;
    tracks.events.onStatus('error');
    await settled();
    expect([tracks.track?.id, listening.current().isPlaying, said]).toEqual([
      'apple',
      false,
      ['网络异常，请稍后重试'],
    ]);
    close();
  });

  it('load anew after another page has used the player, and leave it alone until then', async () => {
    const { tracks, player, listening, hear, close } = await open({ queue: words });
    hear(2);
    listening.pause();
    await player.load({ id: 'other', url: 'other.mp3', title: '', artist: '' });
    listening.sleep.startCountDown(1);
    jest.advanceTimersByTime(1000);
    expect(tracks.track?.id).toBe('other');
    listening.play();
    await settled();
    expect([tracks.track?.id, listening.isSounding()]).toEqual(['apple', true]);
    close();
  });

  it('give way to what lies beyond them', async () => {
    const beyond = jest.fn();
    const { tracks, listening, end, close } = await open({ queue: words.slice(0, 1), beyond });
    listening.previous();
    await end();
    await end();
    expect(beyond.mock.calls).toEqual([
      [-1, false],
      [1, false],
    ]);
    listening.replace(words, 1);
    await settled();
    expect(tracks.track?.id).toBe('pear');
    listening.pause();
    listening.replace(words, 2);
    await settled();
    expect([tracks.track?.id, listening.current().marked]).toEqual(['pear', 2]);
    close();
  });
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
  { name: 'there is no recording', options: { queue: [] }, meets: () => {} },
  {
    name: "it can't be set up",
    options: { ready: () => Promise.reject(new Error('busy')) },
    meets: () => {},
  },
  {
    name: "it can't be loaded",
    options: {},
    async meets({ events }: ScriptedTrackPlayer) {
      events.onStatus('error');
      await settled();
      events.onStatus('error');
    },
  },
])('lets the pupil go on when $name', async ({ options, meets }) => {
  const { tracks, listening, close } = await open(options);
  await meets(tracks);
  await settled();
  expect(listening.current()).toMatchObject({ isPlaying: false, isLost: true });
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

describe('the sleep timer', () => {
  it('ends the sound, and the next start is a new one', async () => {
    const { tracks, listening, hear, close } = await open();
    listening.sleep.startCountDown(900);
    jest.advanceTimersByTime(60_000);
    expect(listening.sleep.current()).toBe(840);
    listening.sleep.startCountDown(0);
    jest.advanceTimersByTime(900_000);
    expect([listening.current().isPlaying, listening.sleep.current()]).toEqual([true, 0]);
    listening.sleep.startCountDown(900);
    jest.advanceTimersByTime(900_000);
    expect([tracks.track, listening.current().isPlaying]).toEqual([undefined, false]);
    hear(7);
    listening.toggle();
    await settled();
    expect([tracks.at, listening.current().isPlaying]).toEqual([0, true]);
    close();
  });

  it("ends it without the app's timers, which Android stops with the screen, and whatever the clock says", async () => {
    const { tracks, listening, close } = await open();
    listening.sleep.startCountDown(900);
    const later = performance.now() + 900_000;
    const running = jest.spyOn(performance, 'now').mockReturnValue(later);
    jest.setSystemTime(Date.now() - 3_600_000);
    tracks.events.onStatus('playing');
    expect([tracks.track, listening.current().isPlaying]).toEqual([undefined, false]);
    running.mockRestore();
    close();
  });
});
