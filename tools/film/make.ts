/**
 * Draws the films of the sample content, with their sounds over them:
 *
 *   npx node tools/film/make.ts [filter]   only those whose file name contains the filter
 *
 * It needs Debian's package ffmpeg, and the sounds as tools/speech/make.ts has made them.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import sharp from 'sharp';
import { draw, encodeFilm } from './encode.ts';
import { petFilms } from './pets.ts';
import { phonemeFilms } from './phonemes.ts';
import { picnicFilm } from './picnic.ts';

const files = join(import.meta.dirname, '../../sandbox/static');
const filter = process.argv[2] ?? '';

for (const film of [picnicFilm, ...phonemeFilms, ...petFilms].filter(({ file }) => file.includes(filter))) {
  const target = join(files, film.file);
  mkdirSync(dirname(target), { recursive: true });
  const { drawings, sounds } = film.make();
  encodeFilm(
    target,
    drawings,
    sounds.map(({ file, start }) => ({ file: join(files, file), start })),
    film.size,
  );
  if (film.poster) {
    const poster = sharp(draw(film.poster())).jpeg({ quality: 86, mozjpeg: true });
    writeFileSync(target.replace('.mp4', '.jpg'), await poster.toBuffer());
  }
  console.log(`${film.file}: ${drawings.length} pictures`);
}
