import type { LayoutRectangle } from 'react-native';
import { CARD_SHAPE } from '../frame/Card';

const SLOTS = 12;

/** Where a card of the row lies. */
export interface Place {
  left: number;
  drop: number;
  /** Degrees. */
  turn: number;
  width: number;
}

/** How the cards lie in a row of this width: each over half of the one before, in a gentle bow. */
export function fan(width: number): Place[] {
  const card = width / ((SLOTS + 1) / 2);
  return Array.from({ length: SLOTS }, (_, slot) => {
    const side = (slot - (SLOTS - 1) / 2) / ((SLOTS - 1) / 2);
    return {
      left: (slot * card) / 2,
      drop: side * side * card * 0.42,
      turn: side * 13,
      width: card,
    };
  });
}

/** Where a card of the row lies, as seen from the frame. */
export function flightOf(slot: number, rowWidth: number, row?: LayoutRectangle, frame?: LayoutRectangle) {
  const from = fan(rowWidth)[slot];
  if (!from || !row || !frame) return undefined;
  const x = row.x + (row.width - rowWidth) / 2 + from.left + from.width / 2;
  const y = row.y + from.drop + (from.width * CARD_SHAPE) / 2;
  return {
    x: x - (frame.x + frame.width / 2),
    y: y - (frame.y + frame.height / 2),
    scale: from.width / frame.width,
    turn: from.turn,
  };
}
