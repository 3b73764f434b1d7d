import { DUO_MODEL_ID, isIos } from '@/base/device';
import { device } from '@/platform/device';

/** The folding phone's two screens are low: a call takes less room there. */
export const isCompact = isIos && device.modelId === DUO_MODEL_ID;
