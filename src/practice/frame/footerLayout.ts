import { isTablet } from '@/base/device';
import { device } from '@/platform/device';
import { isDuoOuterScreen } from '@/ui/page/duo';
import { s } from '@/ui/theme';

/** Diameter of a small footer button. */
export const practiceFooterSmallButtonSize = 48;
/** Top space and least bottom space of a wide bar on a turned tablet. */
export const landscapeFooterMetrics = { paddingTop: 6, minPaddingBottom: 12 };

interface FooterSpace {
  window: { width: number; height: number };
  /** The measured width of the bar; 0 before it was measured. */
  barWidth: number;
  bottomInset: number;
  nativeLandscape: boolean;
  compactDuoOuter: boolean;
  centeredControls: boolean;
}

/** Margins that leave the controls of a wide bar in the middle, and the least room between them. */
const centring = { landscape: { margin: 0.26, room: 328 }, portrait: { margin: 0.18, room: 272 } };

/** Where the parts of a practice's footer lie on this screen. */
export function footerLayout({ window, barWidth, bottomInset, nativeLandscape, ...wishes }: FooterSpace) {
  const isDuo = isDuoOuterScreen(device.os, device.modelId, window.width, window.height);
  const compact = isDuo && wishes.compactDuoOuter && !nativeLandscape;
  /** One design unit of the compact form, which ignores the scales of the theme. */
  const unit = Math.min(window.width, window.height) / 375;

  const isWide = isTablet && !nativeLandscape && barWidth > 0.7 * window.width;
  const isTurned = isWide && window.width > window.height;
  const { margin, room } = isTurned ? centring.landscape : centring.portrait;
  const isCentred = wishes.centeredControls && isWide && barWidth * (1 - 2 * margin) >= s(room);

  const leastBottom = compact
    ? 6 * unit
    : s(isTurned || isDuo ? landscapeFooterMetrics.minPaddingBottom : 34);
  const paddingBottom = Math.max(bottomInset, leastBottom);
  const side = isCentred ? margin * barWidth : isWide ? (isTurned ? 0.2 : 0.1) * barWidth : s(16);
  return {
    compact,
    isDuo,
    bar: {
      minHeight: (compact ? 44 * unit : s(isTurned ? 50 : 58)) + paddingBottom,
      paddingTop: compact ? 4 * unit : s(isTurned ? landscapeFooterMetrics.paddingTop : 10),
      paddingBottom,
      paddingHorizontal: compact ? 16 * unit : side,
    },
    arrow: compact
      ? { width: 40 * unit, height: 40 * unit }
      : { width: s(isTurned ? 76 : 48), height: s(isTurned ? 44 : 48) },
  };
}
