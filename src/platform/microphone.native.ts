import { requireNativeModule } from 'expo';
import { type AudioStream, type NativeAudioModule, requestRecordingPermissionsAsync } from 'expo-audio';
// biome-ignore lint/correctness/useReactNativePlatformComponents: it is asked only on Android, a few lines below
import { PermissionsAndroid, Platform } from 'react-native';
import { files } from './files';
import type { Microphone } from './microphone.types';
import { type Capture, Recorder, SAMPLE_RATE } from './recorder';

// The package hands its stream out only as a hook for components.
const audio = requireNativeModule<NativeAudioModule>('ExpoAudio');

class PhoneCapture implements Capture {
  private stream: AudioStream = new audio.AudioStream({
    sampleRate: SAMPLE_RATE,
    channels: 1,
    encoding: 'int16',
  });
  private closed = false;

  async open(onSamples: (samples: Uint8Array) => void, onLost: (reason: Error) => void) {
    this.stream.addListener('audioStreamBuffer', ({ data }) => onSamples(new Uint8Array(data)));
    this.stream.addListener('audioStreamStatus', ({ isStreaming }) => {
      if (!isStreaming) onLost(new Error('The microphone went away'));
    });
    await this.stream.start();
    if (this.closed) this.close();
  }

  close() {
    this.closed = true;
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
