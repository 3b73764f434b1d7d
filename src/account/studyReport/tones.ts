import { Colors, Ink } from '@/ui/theme';
import type { Tone } from './details';

export const toneColors: Record<Tone, string> = {
  good: Colors.light.tint,
  fair: Colors.light.gold,
  weak: '#F46987',
  none: Ink.muted,
};
