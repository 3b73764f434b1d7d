import type { HelpVideoItem } from '../files';

/** Which film may play, by the text of its id, and whether the pupil has stopped it. */
export interface Playing {
  current?: string;
  isStopped: boolean;
}

type Card = Pick<HelpVideoItem, 'id'>;

export const textOf = ({ id }: Card): string => String(id ?? '');

/** Other films are wholly in view than before: the first of them plays. Without any, none does. */
export function showCards(playing: Playing, [first]: readonly Card[]): Playing {
  if (!first) return { ...playing, current: undefined };
  if (!first.id || textOf(first) === playing.current) return playing;
  return { current: textOf(first), isStopped: false };
}

export function tapCard({ current, isStopped }: Playing, card: Card): Playing {
  const tapped = textOf(card);
  return tapped === current ? { current, isStopped: !isStopped } : { current: tapped, isStopped: false };
}

export interface Place {
  top: number;
  height: number;
}

/** Whether a card lies wholly in view, or covers all of it. `top` is how far the list has scrolled. */
export function isWhole(card: Place, view: Place): boolean {
  const bottom = card.top + card.height;
  const end = view.top + view.height;
  return card.height <= view.height
    ? card.top >= view.top && bottom <= end
    : card.top <= view.top && bottom >= end;
}
