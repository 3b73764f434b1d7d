export { OneSound, type SoundRequest } from './OneSound';
export {
  audioCache,
  audioMode,
  cachedAudio,
  dropAudio,
  prefetchAudio,
  prepareSoundPlayback,
} from './playback';
export type { ReadySounds } from './ReadySounds';
export { sayNoSound } from './sayNoSound';
export { resolveRecordingSoundSource } from './source';
export { useReadySounds } from './useReadySounds';
export { useSafeSoundPlayer } from './useSafeSoundPlayer';
