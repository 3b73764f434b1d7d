import { bookElements, passageMap } from './contents.ts';
import { rainySunday } from './texts/photographed.ts';

/** A text that the sample pupil has photographed, as the back end has made it. */
export const photographedText = {
  title: rainySunday.title,
  elements: bookElements(rainySunday).map((element, at) => ({ ...element, uuid: at + 1 })),
  passageMap: passageMap(rainySunday.map),
};
