export { ListenControl, ListenControls } from './ListenControls';
export { ListenText } from './ListenText';
export type { Recording } from './recordings';
export { createListening, useListening } from './useListening';
