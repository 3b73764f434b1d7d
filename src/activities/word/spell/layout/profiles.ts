import type { InputMode } from '@/practice/typing';
import { ms, s } from '@/ui/theme';

export interface SpellLayoutProfile {
  /** The least height of the line to type on. */
  lineMin: number;
  padTop: number;
  /** Bounds of a font that is fitted to the answer. */
  fitMax: number;
  fitMin: number;
}

const SPELL_LAYOUT_PROFILES = {
  padLandscape: { lineMin: s(104), padTop: s(16), fitMax: ms(44), fitMin: ms(30) },
  padPortraitSys: { lineMin: s(64), padTop: s(6), fitMax: ms(23), fitMin: ms(17) },
  padPortraitDraw: { lineMin: s(64), padTop: s(16), fitMax: ms(44), fitMin: ms(30) },
  phoneSys: { lineMin: s(72), padTop: s(6), fitMax: ms(30), fitMin: ms(24) },
  phoneDraw: { lineMin: s(64), padTop: s(16), fitMax: ms(30), fitMin: ms(24) },
} satisfies Record<string, SpellLayoutProfile>;

export function profileOf(mode: InputMode, isTablet: boolean, isSystem: boolean): SpellLayoutProfile {
  if (mode === 'handwriting') return SPELL_LAYOUT_PROFILES.padLandscape;
  if (isTablet) return SPELL_LAYOUT_PROFILES[isSystem ? 'padPortraitSys' : 'padPortraitDraw'];
  return SPELL_LAYOUT_PROFILES[isSystem ? 'phoneSys' : 'phoneDraw'];
}
