import { SorvaneAi } from '@/net/aiClient';
import type { PieceSender } from '@/net/PieceSender';
import { files } from '@/platform/files';
import { assessCall, type FinishedCall } from '@/roleplay/role/finishedCall';
import { uploadForStudent } from '@/speech/storage';
import { loadAiConsent } from '@/ui/aiConsent';

export const upload: PieceSender['upload'] = async ({ name, path: formerPath }) => {
  // An update of the app moves the documents folder on an iPhone.
  const path = files.documents + formerPath.slice(formerPath.lastIndexOf('/'));
  return (await files.exists(path)) ? uploadForStudent({ name, path }) : null;
};

/** A parent may have taken the consent back since the call: it waits then, and no question comes up every few seconds. */
export const assess: PieceSender['assess'] = async (call, hasWaited) =>
  (await loadAiConsent()) ? assessCall(SorvaneAi, call as FinishedCall, hasWaited) : undefined;
