import { soundPlayer } from '@/platform/soundPlayer';
import { AudioMode } from './AudioMode';

export const audioMode = new AudioMode(soundPlayer);
export const { prepareSoundPlayback } = audioMode;
