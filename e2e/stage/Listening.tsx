import { useEffect, useState } from 'react';
import { getFileCdnUrl } from '@/base/files';
import {
  backgroundPlayer,
  ensureCourseListenPlayerReady,
  playbackService,
  setCourseListenPlaybackHandlers,
} from '@/practice/listening/player';
import { Text } from '@/ui/Text';
import { ThemedButton } from '@/ui/ThemedButton';

backgroundPlayer.registerPlaybackService(async () => playbackService);

const track = {
  id: 'stage-apple',
  url: getFileCdnUrl(
    'assets/sample/audio/lines/the-old-man-examined-the-boat-for-a-long-time-before-he-spoke.mp3',
  ),
  title: '小灯船',
  artist: '穗岚书舟',
};

/** Two pages: the sound of the first goes on while the second is open, and the media controls steer it. */
export function Listening() {
  const [isAway, setAway] = useState(false);
  return (
    <>
      <ThemedButton onPress={() => setAway(!isAway)}>换一页</ThemedButton>
      {isAway ? <Text>另一页</Text> : <ListeningPage />}
      <PlayerStatus />
    </>
  );
}

function ListeningPage() {
  async function play() {
    await ensureCourseListenPlayerReady();
    setCourseListenPlaybackHandlers({
      onRemotePlay: () => void backgroundPlayer.play(),
      onRemotePause: () => void backgroundPlayer.pause(),
    });
    await backgroundPlayer.load(track);
    await backgroundPlayer.play();
  }
  return <ThemedButton onPress={() => void play()}>后台播放</ThemedButton>;
}

function PlayerStatus() {
  const [status, setStatus] = useState(backgroundPlayer.state().status);
  useEffect(() => backgroundPlayer.onState((state) => setStatus(state.status)), []);
  return <Text role="status">{status}</Text>;
}
