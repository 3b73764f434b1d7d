import { type AudioMode, type AudioPlayer, createAudioPlayer, setAudioModeAsync } from 'expo-audio';
import { Platform } from 'react-native';

const PLAYBACK: AudioMode = {
  playsInSilentMode: true,
  interruptionMode: 'doNotMix',
  allowsRecording: false,
  shouldPlayInBackground: true,
  shouldRouteThroughEarpiece: false,
};

let isSet = false;
let sessionKeeper: AudioPlayer | undefined;

/** The one way in which the app plays: iOS takes every field of a mode anew, and leaving one out resets it. */
export async function switchToPlayback() {
  // Android keeps the mode. Setting it again would also switch to the loudspeaker again, whatever is connected.
  if (Platform.OS === 'android' && isSet) return;
  await setAudioModeAsync(PLAYBACK);
  isSet = true;
  if (Platform.OS !== 'ios' || sessionKeeper) return;
  // A tenth of a second after a sound, expo-audio hands the audio session back to iOS, which would cut off the recording
  // that has begun by then. A player without a sound prevents it.
  sessionKeeper = createAudioPlayer(null, { keepAudioSessionActive: true });
  sessionKeeper.play();
}
