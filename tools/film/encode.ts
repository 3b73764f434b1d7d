import { execFileSync } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';

/** Pictures a second, unless a film has its own number. */
export const FRAMES = 15;
const WIDTH = 864;

export interface FilmSize {
  width?: number;
  /** Pictures a second. */
  frames?: number;
}

export interface Film {
  /** Path on the file storage. */
  file: string;
  /** The picture that stands for it until it plays, beside it under the same name. */
  poster?(): string;
  size?: FilmSize;
  make(): { drawings: string[]; sounds: FilmSound[] };
}

interface FilmSound {
  file: string;
  /** Milliseconds from the film's beginning. */
  start: number;
}

export const draw = (svg: string, width = WIDTH) =>
  new Resvg(svg, {
    fitTo: { mode: 'width', value: width },
    font: { loadSystemFonts: svg.includes('<text') },
  })
    .render()
    .asPng();

/** Turns drawings, one for each moment, and the sounds over them into a film that every phone and browser plays. */
export function encodeFilm(
  target: string,
  drawings: string[],
  sounds: FilmSound[],
  { width, frames = FRAMES }: FilmSize = {},
): void {
  const work = mkdtempSync(join(tmpdir(), 'film-'));
  try {
    // What stands still is drawn once.
    let last: { svg: string; picture: Buffer } | undefined;
    drawings.forEach((svg, i) => {
      if (last?.svg !== svg) last = { svg, picture: draw(svg, width) };
      writeFileSync(join(work, `${String(i).padStart(4, '0')}.png`), last.picture);
    });
    const voices = sounds.map(({ start }, at) => `[${at + 1}]adelay=${Math.round(start)}:all=1[v${at}]`);
    const mixed = `${sounds.map((_, at) => `[v${at}]`).join('')}amix=inputs=${sounds.length}:normalize=0,apad[a]`;
    execFileSync('ffmpeg', [
      '-v',
      'error',
      '-y',
      '-framerate',
      `${frames}`,
      '-i',
      join(work, '%04d.png'),
      ...sounds.flatMap(({ file }) => ['-i', file]),
      ...(sounds.length
        ? ['-filter_complex', [...voices, mixed].join(';'), '-map', '0:v', '-map', '[a]', '-shortest']
        : []),
      '-c:v',
      'libx264',
      '-pix_fmt',
      'yuv420p',
      '-crf',
      '27',
      '-preset',
      'veryslow',
      '-tune',
      'animation',
      // Named, as players guess the colours of a film by its height.
      '-vf',
      'scale=out_color_matrix=bt709:out_range=tv',
      '-colorspace',
      'bt709',
      '-color_primaries',
      'bt709',
      '-color_trc',
      'bt709',
      '-c:a',
      'aac',
      '-b:a',
      '64k',
      '-movflags',
      '+faststart',
      '-map_metadata',
      '-1',
      '-fflags',
      '+bitexact',
      target,
    ]);
  } finally {
    rmSync(work, { recursive: true });
  }
}
