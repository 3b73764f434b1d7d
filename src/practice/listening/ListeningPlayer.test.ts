import { createBackgroundPlayer } from '@/platform/createBackgroundPlayer';
import { ScriptedTrackPlayer } from '@/platform/scripted/backgroundPlayer';
import { ListeningPlayer } from './ListeningPlayer';

function scripted(device = { os: 'android' as 'android' | 'ios', apiLevel: 33 }) {
  const tracks = new ScriptedTrackPlayer();
  const requestNotificationPermission = jest.fn(async () => false);
  const player = createBackgroundPlayer(async () => tracks, {
    hasNotificationPermission: async () => false,
    requestNotificationPermission,
  });
  const setUp = jest.spyOn(player, 'setUp');
  const listening = new ListeningPlayer(player, device);
  player.registerPlaybackService(async () => listening.playbackService);
  return { tracks, setUp, listening, requestNotificationPermission };
}

it('sets the player up once, and again only after a failure', async () => {
  const { tracks, setUp, listening } = scripted();
  tracks.fault = new Error('busy');
  await expect(listening.ensureCourseListenPlayerReady()).rejects.toThrow('busy');
  tracks.fault = undefined;
  await Promise.all([listening.ensureCourseListenPlayerReady(), listening.ensureCourseListenPlayerReady()]);
  expect(setUp).toHaveBeenCalledTimes(2);
  expect(tracks.options?.buttons).toEqual(['play', 'pause', 'next', 'previous']);
});

it.each([
  { os: 'android' as const, apiLevel: 33, asked: 1 },
  { os: 'android' as const, apiLevel: 32, asked: 0 },
  { os: 'ios' as const, apiLevel: 0, asked: 0 },
])('asks for notifications where that is needed: $os $apiLevel', async ({ asked, ...device }) => {
  const { listening, requestNotificationPermission } = scripted(device);
  await listening.ensureCourseListenPlayerReady();
  expect(requestNotificationPermission).toHaveBeenCalledTimes(asked);
});

it('gives the remote buttons to the page that took them last, whoever leaves', async () => {
  const { tracks, listening } = scripted();
  await listening.ensureCourseListenPlayerReady();
  const [first, second] = [jest.fn(), jest.fn()];
  const leaveFirst = listening.setCourseListenPlaybackHandlers({ onRemotePlay: first });
  const leaveSecond = listening.setCourseListenPlaybackHandlers({ onRemotePlay: second });
  leaveFirst();
  tracks.events.onButton('play');
  tracks.events.onButton('next');
  leaveSecond();
  tracks.events.onButton('play');
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);
});
