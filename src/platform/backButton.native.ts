import type { BackButton } from './backButton.types';

/** The navigators and the modal windows hear the phone's button by themselves. */
export const backButton: BackButton = { handle: () => () => {} };
