import { backgroundPlayer, trackPlayer } from './scripted/backgroundPlayer';

const track = (id: string) => ({ id, url: `${id}.mp3`, title: id, artist: '' });

it('plays the queue to its end and starts its service with the set-up', async () => {
  const seen: string[] = [];
  backgroundPlayer.onState(({ status, trackId }) => seen.push(`${trackId} ${status}`));
  const service = jest.fn(() => {
    backgroundPlayer.onRemoteButton('next', () => seen.push('next'));
  });
  backgroundPlayer.registerPlaybackService(async () => service);
  await expect(backgroundPlayer.load([track('a')])).rejects.toThrow('not set up');

  await backgroundPlayer.setUp();
  expect(service).toHaveBeenCalledTimes(1);
  await backgroundPlayer.load([track('a'), track('b')]);
  await backgroundPlayer.play();
  trackPlayer.events.onEnd();
  await new Promise(setImmediate);
  trackPlayer.events.onButton('next');
  trackPlayer.events.onEnd();
  expect(seen).toEqual(['a loading', 'a playing', 'b loading', 'b playing', 'next', 'b ended']);
  await backgroundPlayer.reset();
  expect(backgroundPlayer.state()).toEqual({ status: 'none', trackId: null, position: 0, duration: 0 });
});
