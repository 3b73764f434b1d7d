import type { ControlKeys } from './controlKeys.types';

/** The system presses what has the focus by itself. */
export const controlKeys: ControlKeys = { listen: () => () => {} };
