import { DUO_MODEL_ID, isIos } from '@/base/device';
import { device } from '@/platform/device';

/** Both screens of the folding phone are low: a call takes less room there. */
export const isCompact = isIos && device.modelId === DUO_MODEL_ID;
