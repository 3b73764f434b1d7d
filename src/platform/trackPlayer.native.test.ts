import { type AudioPlaylistStatus, createAudioPlaylist, setAudioModeAsync } from 'expo-audio';
import { SystemTrackPlayer } from './trackPlayer';

jest.mock('expo-audio', () => ({
  createAudioPlaylist: jest.fn(),
  createAudioPlayer: () => ({ play() {} }),
  setAudioModeAsync: jest.fn(),
}));
jest.mock('./files', () => require('./scripted/files'));

const settled = () => new Promise(setImmediate);
const track = { id: 'a', url: 'https://files.test/a.mp3', title: 'A', artist: '' };

/** A playlist as expo-audio drives it: the test reports what the phone did. */
function createPlaylist() {
  let report!: (status: Partial<AudioPlaylistStatus>) => void;
  const playlist = {
    loop: 'none',
    currentStatus: {} as Partial<AudioPlaylistStatus>,
    addListener: (_: string, listener: typeof report) => {
      report = listener;
    },
    skipTo: jest.fn(),
    seekTo: jest.fn(async () => {}),
    play: jest.fn(),
    pause: jest.fn(),
    insert: jest.fn(),
    remove: jest.fn(),
    setActiveForLockScreen: jest.fn(),
    updateLockScreenMetadata: jest.fn(),
    destroy: jest.fn(),
    release: jest.fn(),
  };
  jest.mocked(createAudioPlaylist).mockReturnValueOnce(playlist as never);
  const at = (currentIndex: number, currentTime: number, playing = true, isLoaded = true) => {
    playlist.currentStatus = {
      currentIndex,
      currentTime,
      playing,
      duration: 60,
      isLoaded,
      isBuffering: false,
    };
    report({});
  };
  const fail = () => report({ error: {} } as object);
  return { playlist, at, fail };
}

async function setUp() {
  const seen: string[] = [];
  const player = new SystemTrackPlayer();
  await player.setUp({
    onStatus: (status) => seen.at(-1) !== status && seen.push(status),
    onEnd: () => seen.push('end'),
    // A page does the same once more, whoever did it first.
    onButton(button) {
      seen.push(`button ${button}`);
      if (button === 'play') void player.play();
      if (button === 'pause') player.pause();
    },
  });
  return { player, seen };
}

/** Twenty seconds into a track. */
async function playing() {
  const { playlist, at, fail } = createPlaylist();
  const { player, seen } = await setUp();
  await player.open(track);
  playlist.skipTo.mockClear();
  at(0, 0, false);
  at(1, 0, false);
  await player.play();
  at(1, 0, false);
  at(1, 20);
  return { player, playlist, seen, at, fail };
}

it('tells a remote button from the end of the track, and stays where it was', async () => {
  const { playlist, seen, at } = await playing();
  at(2, 0);
  at(2, 0.2);
  expect(playlist.skipTo).toHaveBeenCalledWith(1);
  // While it loads, Android goes on saying that it plays.
  at(1, 0, true, false);
  expect(playlist.seekTo).not.toHaveBeenCalled();
  at(1, 0, false);
  expect(playlist.seekTo).toHaveBeenCalledWith(20);
  await settled();
  at(1, 20);
  at(0, 0);
  at(1, 20);
  await settled();
  at(1, 59.6);
  at(2, 0);
  expect(seen.filter((each) => /button|end/.test(each))).toEqual(['button next', 'button previous', 'end']);
});

it('reports a pause from the lock screen and none of its own', async () => {
  const { player, playlist, seen, at } = await playing();
  at(1, 21, false);
  // After a call the phone plays on by itself, unless it was told to pause.
  expect(playlist.pause).not.toHaveBeenCalled();
  at(1, 21);
  at(1, 21.2);
  player.pause();
  at(1, 22);
  at(1, 22, false);
  expect(seen).toEqual(['ready', 'playing', 'button pause', 'paused', 'button play', 'playing', 'paused']);
  // Without it the sound would go on.
  player.close();
  expect(playlist.release).toHaveBeenCalled();
});

it('waits with a place, and with the sound, until the track has loaded', async () => {
  const { playlist, at } = createPlaylist();
  const { player } = await setUp();
  await player.open(track);
  player.seek(12);
  await player.play();
  at(1, 0, false, false);
  expect([playlist.seekTo, playlist.play].map(({ mock }) => mock.calls.length)).toEqual([0, 0]);
  expect(player.position()).toBe(12);
  at(1, 0, false);
  await settled();
  expect(playlist.seekTo).toHaveBeenCalledWith(12);
  expect(playlist.play).toHaveBeenCalledTimes(1);
});

it('begins a looping track anew without loading it again, and tells when it was at its end', async () => {
  const { player, playlist, seen, at } = await playing();
  player.setLooping(true);
  expect(playlist.loop).toBe('single');
  at(1, 59.8);
  // iOS stops it for a moment.
  at(1, 59.95, false);
  at(1, 0.1);
  expect(seen.slice(-2)).toEqual(['playing', 'end']);
  // A step back from the last second is none.
  at(1, 59.8);
  player.seek(5);
  at(1, 59.9);
  at(1, 5);
  await settled();
  at(1, 5.2);
  expect(seen.filter((each) => each === 'end')).toHaveLength(1);
  expect(playlist.skipTo).not.toHaveBeenCalled();
  // Only a button takes it away from there, even at its end.
  at(1, 59.8);
  at(2, 0);
  expect(seen.at(-1)).toBe('button next');
});

it('says that a track has no sound when iOS passes over it', async () => {
  const { at } = createPlaylist();
  const { player, seen } = await setUp();
  await player.open(track);
  at(1, 0, false, false);
  at(2, 0);
  expect(seen).toEqual(['loading', 'error']);
});

it('puts the next track in place of the one before, in the same playlist', async () => {
  const { player, playlist, seen, at } = await playing();
  at(1, 59.9);
  at(2, 0);
  jest.mocked(setAudioModeAsync).mockClear();
  await player.open({ ...track, url: 'https://files.test/b.mp3' });
  expect(playlist.insert).toHaveBeenCalledWith({ uri: 'https://files.test/b.mp3' }, 2);
  expect(playlist.remove).toHaveBeenCalledWith(1);
  expect(setAudioModeAsync).toHaveBeenCalledTimes(1);
  // Its start from silence is no button's doing.
  at(1, 0, false, false);
  await player.play();
  at(1, 0.2);
  expect(seen.slice(-3)).toEqual(['end', 'loading', 'playing']);
});

it('begins another playlist after a track that stopped it, and frees that one by the clock', async () => {
  const { player, playlist, fail } = await playing();
  const next = createPlaylist();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(0);
  fail();
  await player.open(track);
  next.at(1, 0);
  expect(playlist.release).not.toHaveBeenCalled();
  clock.mockReturnValue(1000);
  next.at(1, 1);
  expect([playlist, next.playlist].map(({ release }) => release.mock.calls.length)).toEqual([1, 0]);
  clock.mockRestore();
});

it('stands at the beginning after its end, for the button of the lock screen', async () => {
  const { player, playlist, seen, at } = await playing();
  at(1, 59.9);
  at(2, 0);
  player.pause();
  expect(playlist.skipTo).toHaveBeenCalledWith(1);
  at(1, 0, false);
  at(1, 0.3);
  expect(seen.slice(-3)).toEqual(['ready', 'button play', 'playing']);
});
