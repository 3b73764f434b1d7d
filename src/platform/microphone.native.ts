import { AudioModule, type AudioStream, requestRecordingPermissionsAsync } from 'expo-audio';
// biome-ignore lint/correctness/useReactNativePlatformComponents: it is asked only on Android, a few lines below
import { PermissionsAndroid, Platform } from 'react-native';
import { files } from './files';
import type { Microphone } from './microphone.types';
import { type Capture, Recorder, SAMPLE_RATE } from './recorder';

/** Milliseconds; sound comes every 100. */
const LONGEST_GAP = 2000;

class PhoneCapture implements Capture {
  private stream: AudioStream = new AudioModule.AudioStream({
    sampleRate: SAMPLE_RATE,
    channels: 1,
    encoding: 'int16',
  });
  private closed = false;
  private gap?: ReturnType<typeof setTimeout>;

  async open(onSamples: (samples: Uint8Array) => void, onLost: (reason: Error) => void) {
    const lose = () => onLost(new Error('The microphone went away'));
    // On iOS a phone call or an unplugged headset silences the stream without a word.
    const expectSamples = () => {
      clearTimeout(this.gap);
      this.gap = setTimeout(lose, LONGEST_GAP);
    };
    this.stream.addListener('audioStreamBuffer', ({ data }) => {
      expectSamples();
      onSamples(new Uint8Array(data));
    });
    this.stream.addListener('audioStreamStatus', ({ isStreaming }) => {
      if (!isStreaming) lose();
    });
    await this.stream.start();
    if (this.closed) this.close();
    else expectSamples();
  }

  close() {
    this.closed = true;
    clearTimeout(this.gap);
    this.stream.stop();
  }
}

const { start, stop } = new Recorder(() => new PhoneCapture(), files);

export const microphone: Microphone = {
  async requestPermission({ title, message, allow, deny }) {
    if (Platform.OS !== 'android') return (await requestRecordingPermissionsAsync()).granted;
    const answer = await PermissionsAndroid.request('android.permission.RECORD_AUDIO', {
      title,
      message,
      buttonPositive: allow,
      buttonNegative: deny,
    });
    return answer === 'granted';
  },
  start,
  stop,
};
