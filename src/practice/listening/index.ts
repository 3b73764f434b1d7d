export { ListenControl, ListenControls } from './ListenControls';
export type { Listening } from './Listening';
export { ListenText } from './ListenText';
export { createListening, useListening } from './useListening';
export { useShowZhSubtitle } from './useShowZhSubtitle';
export { ZhSubtitleSwitch } from './ZhSubtitleSwitch';
