/*
 * Builds the films that teach phonemes: a mouth says the sound twice, then example words appear
 * beside it as they are spoken. The guide's config gives the mouth pictures, sounds and durations,
 * and the phonetics texts give the words; the two are joined by the phoneme's symbol. Making a
 * film first lays out a timeline in milliseconds of mouth shapes, sounds and words, and then
 * samples it once for each picture. The config is read when the module loads, but the timeline and
 * drawings wait for make().
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { wordSpeech } from '../../sandbox/content/spoken.ts';
import { consonants, vowels } from '../../sandbox/content/texts/phonetics.ts';
import { otter } from '../art/app/otter.ts';
import { box, dot, fill, oval, put, svg, text, tones, within } from '../art/kit.ts';
import { between, rest, SIZE, speakingMouth } from '../art/mouth.ts';
import { shapeOf } from '../art/storage/mouths.ts';
import { type Film, FRAMES } from './encode.ts';

interface Entry {
  name: string;
  type: string;
  video?: string;
  frames: { img: string; audio?: string; duration?: number }[];
}

const guide = join(import.meta.dirname, '../../sandbox/static/assets/ipa/config.json');
const entries = JSON.parse(readFileSync(guide, 'utf8')) as Entry[];

/** Milliseconds in which the mouth turns from one shape into the next. */
const TURN = 260;

/** Says a phoneme twice with a moving mouth, then some words that have it. */
function film({ name, type, video = '', frames }: Entry, words: string[]): Film {
  return {
    file: video,
    make() {
      // The cursor of the timeline, in milliseconds. It moves only forwards, which keeps mouths
      // and spoken sorted by their beginning; mouthAt relies on that order.
      let now = 600;
      const sounds: { file: string; start: number }[] = [];
      const mouths = [{ from: 0, shape: rest }];
      // The shape is the picture's base name with an optional -0: a-0.webp gives a-0. Rest
      // pictures and those numbered -1 are left out, as the pauses below set their own rest.
      const moves = frames
        .map((frame) => ({ ...frame, shape: /(\w+(-0)?)\.webp/.exec(frame.img)?.[1] ?? '' }))
        .filter(({ img, shape }) => shape !== 'rest' && !img.includes('-1.'));
      for (const isLast of [false, true]) {
        for (const { shape, audio, duration = 500 } of moves) {
          mouths.push({ from: now, shape: shapeOf(shape) });
          // The sound begins halfway through the turn, 130 ms after the mouth starts to move.
          if (audio) sounds.push({ file: `assets/ipa/${audio}`, start: now + TURN / 2 });
          // A frame of 500 ms takes 800 ms when it has a sound.
          now += duration + (audio ? 300 : 0);
        }
        now += 500;
        // Between the two rounds the mouth returns to rest. After the second it keeps its last
        // shape while the words are spoken.
        if (!isLast) mouths.push({ from: now, shape: rest });
        now += 500;
      }
      const spoken = words.map((word) => {
        const { audio, ms } = wordSpeech(word.replaceAll('^', ''));
        const from = now;
        sounds.push({ file: audio, start: from + 200 });
        // The voice starts 200 ms after the word appears, so 500 ms of quiet follow it before the
        // next word.
        now += ms + 700;
        return { word, from };
      });

      const mouthAt = (ms: number) => {
        // The first entry begins at 0, so an index is found for every picture.
        const at = mouths.findLastIndex(({ from }) => from <= ms);
        const { from, shape } = mouths[at]!;
        // Blends from the previous shape: 130 ms after a change the mouth is halfway, and from 260
        // ms on it holds the new shape.
        return between(mouths[at - 1]?.shape ?? rest, shape, Math.min((ms - from) / TURN, 1));
      };
      // Adds 800 ms at the end: with now at 5200 the film lasts 6000 ms, which is 90 pictures at
      // 15 a second.
      const drawings = Array.from({ length: Math.ceil(((now + 800) / 1000) * FRAMES) }, (_, i) => {
        const ms = (i / FRAMES) * 1000;
        const shown = spoken.filter(({ from }) => from <= ms).map(({ word }) => word);
        return scene(`/${name}/`, type, speakingMouth(mouthAt(ms)), shown);
      });
      return { drawings, sounds };
    },
  };
}

function scene(symbol: string, kind: string, mouth: string, words: string[]): string {
  const circle = oval(SIZE / 2, SIZE / 2, SIZE / 2);
  return svg(
    960,
    540,
    fill('M0 0H960V540H0Z', '#DDF7EC'),
    dot(900, 40, 150, '#C9F1E0') + dot(40, 520, 170, '#C9F1E0'),
    put(dot(SIZE / 2, SIZE / 2, SIZE / 2 + 16, '#FFFFFF') + within(circle, mouth), {
      x: 50,
      y: 58,
      scale: 0.76,
    }),
    fill(box(530, 62, 370, 416, 32), '#FFFFFF'),
    text(715, 118, kind, { size: 28, color: tones.slate[0], full: 0 }),
    text(715, 216, symbol, { size: 92, color: tones.darkGreen[0] }),
    words.map((word, i) => markedWord(word, 715, 296 + i * 62)).join(''),
    put(otter({ bust: true, mood: 'open', left: 40, right: 20 }), { x: 888, y: 572, scale: 0.66 }),
  );
}

/** A word with the letters for the sound in green. */
function markedWord(word: string, x: number, y: number): string {
  // The marks come in pairs, so parts with an odd index are the marked ones: c^a^t gives c, a, t
  // with the a in green.
  const letters = word
    .split('^')
    .map((part, i) => (i % 2 ? `<tspan fill="${tones.green[0]}">${part}</tspan>` : part))
    .join('');
  return `<text x="${x}" y="${y}" font-family="Noto Sans CJK SC" font-weight="700" font-size="44" text-anchor="middle" fill="#2B3440">${letters}</text>`;
}

/** Of the phonemes that the lessons teach. */
export const phonemeFilms: Film[] = [...vowels, ...consonants]
  .flatMap(({ sounds }) => sounds)
  .flatMap(({ symbol, words }) => {
    // A phoneme without an entry, or whose entry names no video, gets no film. At most three words
    // are passed on, which fit the panel at heights 296, 358 and 420.
    const entry = entries.find(({ name, video }) => name === symbol && video);
    return entry ? [film(entry, words.slice(0, 3))] : [];
  });
