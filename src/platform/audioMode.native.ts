import { type AudioMode, setAudioModeAsync } from 'expo-audio';

const PLAYBACK: AudioMode = {
  playsInSilentMode: true,
  interruptionMode: 'doNotMix',
  allowsRecording: false,
  shouldPlayInBackground: true,
  shouldRouteThroughEarpiece: false,
};

/** The one way in which the app plays: iOS takes every field of a mode anew, and leaving one out resets it. */
export const switchToPlayback = () => setAudioModeAsync(PLAYBACK);
