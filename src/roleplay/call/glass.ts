import { isIos } from '@/base/device';
import { device } from '@/platform/device';
import { hexAlpha, Ink, s } from '@/ui/theme';

/** Older iPhones blur a picture to something darker than the others. */
const iosGlassNeedsDarkDimOverlay = isIos && device.iosVersion >= 18;

/** Lies over the blurred picture behind a call, so that white texts can be read on it. */
export const glassDimOverlayStyle = {
  backgroundColor: isIos && !iosGlassNeedsDarkDimOverlay ? 'rgba(255, 255, 255, 0.1)' : 'rgba(0, 0, 0, 0.25)',
};

/** A box on it that lets the picture through. */
export const pane = { borderRadius: s(16), backgroundColor: hexAlpha(Ink.onColor, 0.18) };
