import { SorvaneAi } from '@/net/aiClient';
import type { PieceSender } from '@/net/PieceSender';
import { files } from '@/platform/files';
import { assessCall, type FinishedCall } from '@/roleplay/role/finishedCall';
import { uploadForStudent } from '@/speech/storage';

export const upload: PieceSender['upload'] = async ({ name, path: formerPath }) => {
  // An update of the app moves the documents folder on an iPhone.
  const path = files.documents + formerPath.slice(formerPath.lastIndexOf('/'));
  return (await files.exists(path)) ? uploadForStudent({ name, path }) : null;
};

export const assess: PieceSender['assess'] = (call) => assessCall(SorvaneAi, call as FinishedCall);
