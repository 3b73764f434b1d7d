/**
 * Makes the spoken audio of the sample content, the app's chimes and the recordings that tests speak into a
 * pretended microphone:
 *
 *   node tools/speech/make.ts
 *
 * It needs Debian's packages flite and ffmpeg. Everything is made anew each time, and files
 * that the content no longer names are removed.
 */
import { execFile } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { availableParallelism, tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { promisify } from 'node:util';
import '../../sandbox/content/index.ts';
import { LINE_PAUSE, type Line, recordings, type Speaker } from '../../sandbox/content/spoken.ts';
import { chime, ringing, sent, success, yourTurn } from './chime.ts';
import { phonemes } from './phonemes.ts';
import { levelled, silence, trimmed, wav } from './sound.ts';

const root = join(import.meta.dirname, '../..');
const staticFolder = join(root, 'sandbox/static');
const fixtures = join(root, 'e2e/fixtures');
const RATE = 16000;
const run = promisify(execFile);

interface Voice {
  voice: 'rms' | 'slt';
  pitch: number;
}

/** The clearer of the two voices tells; by their pitch the two become several people. */
const voices: Record<Speaker, Voice> = {
  narrator: { voice: 'rms', pitch: 1 },
  Dad: { voice: 'rms', pitch: 0.94 },
  Tom: { voice: 'rms', pitch: 1.12 },
  Amy: { voice: 'slt', pitch: 1 },
  Teacher: { voice: 'slt', pitch: 0.96 },
  Mum: { voice: 'slt', pitch: 0.92 },
  Rilo: { voice: 'rms', pitch: 1.2 },
};

/** A little slower than the voices speak by themselves: the pupils are beginners. */
const STRETCH = 1.12;

/** Words that the voices would read wrongly in this content, with the sounds that they have here. */
const sounds: [RegExp, string][] = [
  [/\bread\b/i, 'r iy1 d'],
  [/\blive\b/i, 'l ih1 v'],
  [/\blives\b/i, 'l ih1 v z'],
  [/\bclose(?= to)/i, 'k l ow1 s'],
  [/\bused(?= to)/i, 'y uw1 s t'],
  [/\buse\b/i, 'y uw1 z'],
  [/\blead\b/i, 'l iy1 d'],
  [/\bcontent(?= herself)|^content$/i, 'k ax n t eh1 n t'],
  [/\brumour\b/i, 'r uw1 m er'],
  [/\bcentimetres\b/i, 's eh1 n t ax m iy t er z'],
  [/\bmetres\b/i, 'm iy1 t er z'],
  [/\bisn't\b/i, 'ih1 z ax n t'],
];

const work = mkdtempSync(join(tmpdir(), 'speech-'));
try {
  const spoken = await eachAtOnce([...uniqueLines()], async ([key, line]) => [key, await say(line)] as const);
  await writeRecordings(new Map(spoken));
  await eachAtOnce(phonemes, async ({ name, phones, stretch }) => {
    const text = `<phoneme ph="${phones}">${name}</phoneme>`;
    const target = join(staticFolder, `assets/ipa/sound/${name}.mp3`);
    await encode(await speak(text, voices.Teacher, stretch), RATE, target, '32k');
  });
  const chimes = {
    'sucess.m4a': success,
    'action/role_playing/start.mp3': yourTurn,
    'action/role_playing/send.mp3': sent,
    'action/role_playing/calling.mp3': ringing,
  };
  for (const [name, tune] of Object.entries(chimes)) {
    await encode(chime(tune, 44100), 44100, join(staticFolder, 'assets', name), '96k');
  }
  await writeFixtures();
} finally {
  rmSync(work, { recursive: true });
}

function keyOf({ text, speaker }: Line): string {
  return `${speaker}: ${text}`;
}

function uniqueLines(): Map<string, Line> {
  return new Map([...recordings.values()].flat().map((line) => [keyOf(line), line]));
}

function say({ text, speaker }: Line): Promise<Float32Array> {
  return speak(marked(text), voices[speaker], STRETCH);
}

/** What the voice says, at the rate that the voices are made for. */
async function speak(text: string, { voice, pitch }: Voice, stretch: number): Promise<Float32Array> {
  const raw = join(work, `${crypto.randomUUID()}.wav`);
  await run('flite', [
    '-voice',
    voice,
    '--setf',
    `duration_stretch=${stretch}`,
    '-ssml',
    '-t',
    `<speak>${text}</speak>`,
    '-o',
    raw,
  ]);
  const filter = pitch === 1 ? 'highpass=f=60' : `rubberband=pitch=${pitch},highpass=f=60`;
  const args = ['-v', 'error', '-i', raw, '-af', filter, '-ac', '1', '-ar', `${RATE}`, '-f', 'f32le', '-'];
  const { stdout } = await run('ffmpeg', args, { encoding: 'buffer', maxBuffer: 2 ** 28 });
  rmSync(raw);
  return levelled(trimmed(new Float32Array(new Uint8Array(stdout).buffer), RATE));
}

function marked(text: string): string {
  const plain = text.replace(/[“”]/g, '').replace(/’/g, "'");
  return sounds.reduce(
    (said, [word, phones]) => said.replace(word, (written) => `<phoneme ph="${phones}">${written}</phoneme>`),
    plain,
  );
}

async function writeRecordings(spoken: Map<string, Float32Array>) {
  rmSync(join(staticFolder, 'assets/sample/audio'), { recursive: true, force: true });
  const lengths = await eachAtOnce([...recordings], async ([path, lines]) => {
    const pause = silence(lines.length > 1 ? LINE_PAUSE : 0, RATE);
    const sound = joined(lines.flatMap((line) => [spoken.get(keyOf(line)) ?? pause, pause]));
    await encode(sound, RATE, join(staticFolder, path), '32k');
    return [path, Math.round((sound.length / RATE) * 1000)] as const;
  });
  const entries = lengths
    .toSorted(([a], [b]) => (a < b ? -1 : 1))
    .map(([path, ms]) => `  '${path}': ${ms},\n`);
  writeFileSync(
    join(root, 'sandbox/content/durations.ts'),
    `/** Length of each recording in ms. Written by tools/speech/make.ts. */
export const durations: Record<string, number> = {\n${entries.join('')}};\n`,
  );
}

/** What a browser under test hears as its microphone: with time for the recording to start. */
async function writeFixtures() {
  const framed = async (text: string) =>
    joined([silence(1000, RATE), await say({ text, speaker: 'narrator' }), silence(1500, RATE)]);
  mkdirSync(fixtures, { recursive: true });
  writeFileSync(join(fixtures, 'apple.wav'), wav(await framed('apple'), RATE));
  writeFileSync(join(fixtures, 'sentence.wav'), wav(await framed('I like apples.'), RATE));
  writeFileSync(join(fixtures, 'silence.wav'), wav(silence(3000, RATE), RATE));
}

async function encode(sound: Float32Array, rate: number, target: string, bitRate: string) {
  const source = join(work, `${crypto.randomUUID()}.wav`);
  writeFileSync(source, wav(sound, rate));
  mkdirSync(dirname(target), { recursive: true });
  await run('ffmpeg', [
    '-v',
    'error',
    '-y',
    '-i',
    source,
    '-c:a',
    target.endsWith('.mp3') ? 'libmp3lame' : 'aac',
    '-b:a',
    bitRate,
    '-map_metadata',
    '-1',
    '-fflags',
    '+bitexact',
    target,
  ]);
  rmSync(source);
}

function joined(parts: Float32Array[]): Float32Array {
  const whole = new Float32Array(parts.reduce((sum, part) => sum + part.length, 0));
  let at = 0;
  for (const part of parts) {
    whole.set(part, at);
    at += part.length;
  }
  return whole;
}

/** Runs the job for all items, as many at once as there are processors. */
async function eachAtOnce<T, R>(items: T[], job: (item: T) => Promise<R>): Promise<R[]> {
  const results: R[] = [];
  const queue = items.entries();
  await Promise.all(
    Array.from({ length: availableParallelism() }, async () => {
      for (const [at, item] of queue) results[at] = await job(item);
    }),
  );
  return results;
}
