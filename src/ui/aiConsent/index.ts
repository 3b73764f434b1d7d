import { keyValueStore } from '@/platform/keyValueStore';
import { AiConsentService } from './AiConsentService';

export { AI_CONSENT_KEY, AI_CONSENT_VERSION } from './AiConsentService';

export const aiConsent = new AiConsentService(keyValueStore);

export const {
  load: loadAiConsent,
  ensure: ensureAiConsent,
  gate: gateAiConsent,
  isGranted: isAiConsentGranted,
  revoke: revokeAiConsent,
  subscribe: subscribeAiConsent,
  setPresenter: setAiConsentPresenter,
} = aiConsent;
