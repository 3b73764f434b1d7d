/**
 * Draws the short film of the sample content, with its lines spoken over it, and its poster:
 *
 *   node tools/film/make.ts
 *
 * It needs Debian's package ffmpeg, and the lines as tools/speech/make.ts has spoken them.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';
import { speech } from '../../sandbox/content/spoken.ts';
import { FILM_PAUSE, picnic } from '../../sandbox/content/texts/film.ts';
import { scenes } from './scenes.ts';

const files = join(import.meta.dirname, '../../sandbox/static');
const folder = join(files, 'assets/sample/films');
const FRAMES = 15;
const WIDTH = 864;
const { before, after } = FILM_PAUSE;

const ffmpeg = (...args: string[]) => execFileSync('ffmpeg', ['-v', 'error', '-y', ...args]);
const draw = (svg: string) => new Resvg(svg, { fitTo: { mode: 'width', value: WIDTH } }).render().asPng();

const work = mkdtempSync(join(tmpdir(), 'film-'));
try {
  mkdirSync(folder, { recursive: true });
  let frame = 0;
  const lines = picnic.lines.map((text) => speech(text));
  const starts = lines.map(({ ms }, at) => {
    const start = (frame / FRAMES) * 1000 + before;
    const count = Math.ceil(((before + ms + after) / 1000) * FRAMES);
    for (let i = 0; i < count; i++) {
      const name = `${String(frame++).padStart(4, '0')}.png`;
      writeFileSync(join(work, name), draw(scenes[at]?.(i / (count - 1)) ?? ''));
    }
    return Math.round(start);
  });

  const voices = starts.map((start, at) => `[${at + 1}]adelay=${start}:all=1[v${at}]`);
  const mixed = `${starts.map((_, at) => `[v${at}]`).join('')}amix=inputs=${starts.length}:normalize=0,apad[a]`;
  ffmpeg(
    ...['-framerate', `${FRAMES}`, '-i', join(work, '%04d.png')],
    ...lines.flatMap(({ audio }) => ['-i', join(files, audio)]),
    ...['-filter_complex', [...voices, mixed].join(';'), '-map', '0:v', '-map', '[a]', '-shortest'],
    ...['-c:v', 'libx264', '-pix_fmt', 'yuv420p', '-crf', '27', '-preset', 'veryslow', '-tune', 'animation'],
    ...[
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
    ],
    join(folder, `${picnic.id}.mp4`),
  );
  const poster = await sharp(draw(scenes[1]?.(1) ?? ''))
    .jpeg({ quality: 86, mozjpeg: true })
    .toBuffer();
  writeFileSync(join(folder, `${picnic.id}.jpg`), poster);
  console.log(`${frame} frames, ${Math.round((frame / FRAMES) * 1000)} ms`);
} finally {
  rmSync(work, { recursive: true });
}
