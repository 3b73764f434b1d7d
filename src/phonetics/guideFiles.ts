import { getFileUrl, getList, normalizeRemoteUrl } from '@/base/files';
import { as, having, listOf, listOrEmpty, recordOf, textOrEmpty } from '@/base/reading';
import type { IpaPhonemeEntry, MouthFrame } from './entries';

const FOLDER = 'assets/ipa/';

const readPhoneme = having(
  'name',
  recordOf<IpaPhonemeEntry>({
    name: 'text',
    type: textOrEmpty,
    phoneme: 'text',
    frames: listOrEmpty(having('img', recordOf<MouthFrame>({ img: 'text', duration: 'number' }))),
    content: listOf(as.text),
    tips: 'text',
  }),
);

/** Every phoneme that there is a guide for, in the order of a school's chart. */
export const loadPhonemes = () => getList(`${FOLDER}config.json`, readPhoneme);

/** Where a picture or a sound of a frame is loaded from. */
export const frameAddress = (file: string) => normalizeRemoteUrl(getFileUrl(FOLDER + file));
