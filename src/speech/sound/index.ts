export type { OneSound, SoundRequest } from './OneSound';
export { audioMode, prepareSoundPlayback } from './playback';
export { resolveRecordingSoundSource } from './source';
export { useReadySounds } from './useReadySounds';
export { useSafeSoundPlayer } from './useSafeSoundPlayer';
