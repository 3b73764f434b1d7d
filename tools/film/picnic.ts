/*
 * Plays the picnic's lines one after another, each with its own scene and recording, and with a
 * pause before and after the voice.
 */
import { speech } from '../../sandbox/content/spoken.ts';
import { FILM_PAUSE, picnic } from '../../sandbox/content/texts/film.ts';
import { type Film, FRAMES } from './encode.ts';
import { scenes } from './scenes.ts';

const { before, after } = FILM_PAUSE;

/** A scene for each line. */
export const picnicFilm: Film = {
  file: `assets/sample/films/${picnic.id}.mp4`,
  poster: () => scenes[1]?.(1) ?? '',
  make() {
    const drawings: string[] = [];
    const sounds = picnic.lines.map((text, at) => {
      const { audio, ms } = speech(text);
      // Counted from the pictures already drawn, so rounding up a scene's length can't push later
      // voices out of step.
      const start = (drawings.length / FRAMES) * 1000 + before;
      const count = Math.ceil(((before + ms + after) / 1000) * FRAMES);
      for (let i = 0; i < count; i++) drawings.push(scenes[at]?.(i / (count - 1)) ?? '');
      return { file: audio, start };
    });
    return { drawings, sounds };
  },
};
