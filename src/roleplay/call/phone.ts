import { isAndroid } from '@/base/device';
import { cos } from '@/net/aiClient';
import { appState } from '@/platform/appState';
import { microphone } from '@/platform/microphone';
import { soundPlayer } from '@/platform/soundPlayer';
import { RealTimeRecognizerModule } from '@/speech/recognition';
import { prepareSoundPlayback } from '@/speech/sound';
import { OneSound } from '@/speech/sound/OneSound';
import type { CallParts } from './VoiceCall';

/** Elsewhere the system asks by itself. */
const requestRecordAudioPermission = async () =>
  !isAndroid ||
  microphone.requestPermission({
    title: '麦克风权限',
    message: '需要麦克风权限进行实时语音识别。',
    allow: '允许',
    deny: '取消',
  });

/** What a call needs of this phone. */
export const createPhone = (): CallParts => ({
  recognizer: RealTimeRecognizerModule,
  sound: new OneSound(soundPlayer, prepareSoundPlayback),
  file: cos.file,
  appState,
  requestRecordAudioPermission,
});
