import { type AudioPlaylistStatus, createAudioPlaylist } from 'expo-audio';
import { SystemTrackPlayer } from './trackPlayer';

jest.mock('expo-audio', () => ({
  createAudioPlaylist: jest.fn(),
  createAudioPlayer: () => ({ play() {} }),
  setAudioModeAsync: jest.fn(),
}));
jest.mock('./files', () => require('./scripted/files'));

/** A playlist as expo-audio drives it: the test reports what the phone did. */
async function setUp() {
  let report!: (status: Partial<AudioPlaylistStatus>) => void;
  const playlist = {
    addListener: (_: string, listener: typeof report) => {
      report = listener;
    },
    skipTo: jest.fn(),
    seekTo: jest.fn(),
    play: jest.fn(),
    setActiveForLockScreen: jest.fn(),
    destroy: jest.fn(),
    release: jest.fn(),
  };
  jest.mocked(createAudioPlaylist).mockReturnValue(playlist as never);
  const seen: string[] = [];
  const player = new SystemTrackPlayer();
  await player.setUp({
    onStatus: (status) => seen.at(-1) !== status && seen.push(status),
    onEnd: () => seen.push('end'),
    onButton: (button) => seen.push(`button ${button}`),
  });
  await player.open({ id: 'a', url: 'https://files.test/a.mp3', title: 'A', artist: '' });
  playlist.skipTo.mockClear();
  const at = (currentIndex: number, currentTime: number, playing = true) =>
    report({ currentIndex, currentTime, playing, duration: 60, isLoaded: true, isBuffering: false });
  at(0, 0, false);
  at(1, 0, false);
  await player.play();
  at(1, 0, false);
  at(1, 20);
  return { player, playlist, seen, at };
}

it('tells a remote button from the end of the track, and stays where it was', async () => {
  const { playlist, seen, at } = await setUp();
  at(2, 0);
  at(2, 0.2);
  expect(playlist.skipTo).toHaveBeenCalledWith(1);
  expect(playlist.seekTo).toHaveBeenCalledWith(20);
  at(1, 20);
  at(0, 0);
  at(1, 59.6);
  at(2, 0);
  expect(seen).toEqual(['ready', 'playing', 'button next', 'playing', 'button previous', 'playing', 'end']);
});

it('reports a pause from the lock screen and none of its own', async () => {
  const { player, playlist, seen, at } = await setUp();
  at(1, 21, false);
  at(1, 21);
  Object.assign(playlist, { pause: jest.fn() });
  player.pause();
  at(1, 22);
  at(1, 22, false);
  expect(seen).toEqual(['ready', 'playing', 'button pause', 'paused', 'button play', 'playing', 'paused']);
  // Without it the sound would go on.
  player.close();
  expect(playlist.release).toHaveBeenCalled();
});
