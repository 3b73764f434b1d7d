import { CLOUDS } from '@/base/settings';
import { apiClient } from '@/net/apiClient';
import { sysAccountModel } from '@/net/models';
import { appState } from '@/platform/appState';
import { microphone } from '@/platform/microphone';
import { system } from '@/platform/system';
import { aiConsent } from '@/ui/aiConsent';
import { SpeechKeys } from './credentials';
import { audioMode } from './sound';
import { VoiceRecorder } from './voice/VoiceRecorder';

const { secure, scoringHost, scoringAppId, recognitionHost, recognitionApiHost, recognitionAppId } = CLOUDS;

/** What every engine shares: one microphone, one set of keys, the pupil's consent. */
export const shared = {
  recorder: new VoiceRecorder({
    microphone,
    mode: audioMode,
    consent: aiConsent,
    alert: system.alert,
    appState,
  }),
  keys: new SpeechKeys(apiClient, () => sysAccountModel.id.getValue()),
  consent: aiConsent,
  openSocket: (address: string) => new WebSocket(address),
};

export const scoringService = { secure, host: scoringHost, path: `/soe/api/${scoringAppId}` };
export const recognitionService = { secure, host: recognitionHost, path: `/asr/v2/${recognitionAppId}` };
export const sentenceService = { secure, host: recognitionApiHost };
