export { ListenControl, ListenControls } from './ListenControls';
export type { Listening } from './Listening';
export { ListenText } from './ListenText';
export type { Recording } from './recordings';
export { createListening, useListening } from './useListening';
