import { as, listOf, recordOf } from '@/base/reading';

/** A film as the back end describes it. */
export interface FilmFacts {
  /** Places in the file storage. */
  file?: string;
  pic?: string;
  title?: string;
  /** Milliseconds. */
  duration?: number;
  tag?: string[];
}

export const readFilm = recordOf<FilmFacts>({ duration: 'number', tag: listOf(as.text) });
