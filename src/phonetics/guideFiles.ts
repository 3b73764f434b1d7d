import { getFileUrl, getJson, normalizeRemoteUrl } from '@/base/files';
import type { IpaPhonemeEntry } from './entries';

const FOLDER = 'assets/ipa/';

/** Every phoneme that there is a guide for, in the order of a school's chart. */
export const loadPhonemes = () => getJson<IpaPhonemeEntry[]>(`${FOLDER}config.json`);

/** Where a picture or a sound of a frame is loaded from. */
export const frameAddress = (file: string) => normalizeRemoteUrl(getFileUrl(FOLDER + file));
