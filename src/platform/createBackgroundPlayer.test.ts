import { backgroundPlayer, trackPlayer } from './scripted/backgroundPlayer';

it('starts its service with the set-up, and tells what the track and the buttons do', async () => {
  const seen: string[] = [];
  backgroundPlayer.onState(({ status, trackId }) => seen.push(`${trackId} ${status}`));
  const service = jest.fn(() => {
    backgroundPlayer.onRemoteButton('next', () => seen.push('next'));
  });
  backgroundPlayer.registerPlaybackService(async () => service);
  const track = { id: 'a', url: 'a.mp3', title: 'A', artist: '' };
  await expect(backgroundPlayer.load(track)).rejects.toThrow('not set up');

  await backgroundPlayer.setUp();
  expect(service).toHaveBeenCalledTimes(1);
  await backgroundPlayer.load(track);
  await backgroundPlayer.play();
  trackPlayer.events.onButton('next');
  trackPlayer.events.onEnd();
  await backgroundPlayer.reset();
  trackPlayer.events.onStatus('paused');
  expect(seen).toEqual(['a loading', 'a playing', 'next', 'a ended', 'null none']);
  expect(backgroundPlayer.state()).toEqual({ status: 'none', trackId: null, position: 0, duration: 0 });
});
