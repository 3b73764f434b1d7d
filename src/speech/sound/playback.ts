import { files } from '@/platform/files';
import { soundPlayer } from '@/platform/soundPlayer';
import { AudioMode } from './AudioMode';
import { WordAudioCache } from './WordAudioCache';

/** For the sounds of words that come one after another. */
export const audioCache = new WordAudioCache(files);
export const { prefetchAudio, cachedAudio, dropAudio } = audioCache;

export const audioMode = new AudioMode(soundPlayer);
export const { prepareSoundPlayback } = audioMode;
