import { kinds, petCard, stages } from '../art/pets/cards.ts';
import type { Film } from './encode.ts';

const SIZE = { width: 500, frames: 20 };
const SECONDS = 3;

/** Each pet card in motion, without an end: its last picture leads back to the first, which is the card's own. */
export const petFilms: Film[] = kinds.flatMap((kind) =>
  stages.map((stage) => ({
    file: `assets/gameCard/${kind}${stage}.mp4`,
    size: SIZE,
    make() {
      const count = SIZE.frames * SECONDS;
      return {
        drawings: Array.from({ length: count }, (_, i) => petCard(kind, stage, i / count)),
        sounds: [],
      };
    },
  })),
);
