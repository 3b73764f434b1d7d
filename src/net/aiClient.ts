import { recordOf } from '@/base/reading';
import { AI_BASE, TCB_BASE } from '@/base/settings';
import { ensureAiConsent } from '@/ui/aiConsent';
import { apiClient } from './apiClient';
import { AiClient } from './http/AiClient';
import { FileReadiness } from './http/FileReadiness';
import { getSessionToken } from './models';

export const SorvaneAi = new AiClient({
  baseUrl: AI_BASE,
  fetch: (input, init) => fetch(input, init),
  getSessionToken,
  ensureConsent: ensureAiConsent,
});

const readReady = recordOf<{ ready?: boolean }>({ ready: 'flag' });
export const cos = new FileReadiness(TCB_BASE, (file) =>
  apiClient.one('/api/roleplay/isCOSfileReady', { file }, readReady),
);
