import { CLOUDS } from '@/base/settings';
import { apiClient } from '@/net/apiClient';
import { sysAccountModel } from '@/net/models';
import { appState } from '@/platform/appState';
import { files } from '@/platform/files';
import { microphone } from '@/platform/microphone';
import { system } from '@/platform/system';
import { aiConsent } from '@/ui/aiConsent';
import { SpeechCredentials } from './credentials';
import { audioMode } from './sound';
import { VoiceRecorder } from './voice/VoiceRecorder';

const { secure, scoringHost, scoringAppId, recognitionHost, recognitionApiHost, recognitionAppId } = CLOUDS;

const credentials = new SpeechCredentials(apiClient, () => sysAccountModel.id.getValue());

/** What every speech service shares: one microphone, one set of credentials, the pupil's consent. */
const shared = {
  recorder: new VoiceRecorder({
    microphone,
    mode: audioMode,
    consent: aiConsent,
    alert: system.alert,
    appState,
  }),
  getFederationToken: credentials.getFederationToken,
  forgetCredentials: credentials.forget,
  consent: aiConsent,
  openSocket: (address: string) => new WebSocket(address),
};

export const { recorder } = shared;
export const scoringParts = {
  ...shared,
  service: { secure, host: scoringHost, path: `/soe/api/${scoringAppId}` },
};
export const realTimeParts = {
  ...shared,
  service: { secure, host: recognitionHost, path: `/asr/v2/${recognitionAppId}` },
};
export const oneSentenceParts = {
  ...shared,
  cloud: { secure, host: recognitionApiHost },
  files,
  fetch: (...request: Parameters<typeof fetch>) => fetch(...request),
};
