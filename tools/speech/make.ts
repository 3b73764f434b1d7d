/**
 * Makes the spoken audio of the sample content, the app's chimes and the recordings that tests speak into a
 * pretended microphone:
 *
 *   npx node tools/speech/make.ts
 *
 * It needs Debian's packages flite and ffmpeg. Only what is said otherwise than before is spoken anew; delete a
 * sound to have it made again. Nothing changes before all is made, so the sandbox can be used meanwhile.
 */
import { execFile } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, globSync, mkdirSync, mkdtempSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import { dirname, extname, join } from 'node:path';
import { promisify } from 'node:util';
import '../../sandbox/content/index.ts';
import { recorded } from '../../sandbox/content/recorded.ts';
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
const pronounced: [RegExp, string][] = [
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
  [/\bP\.E\./, 'p iy1 iy1'],
  [/café/i, 'k ae f ey1'],
];

/** All that decides how something sounds. */
interface Utterance extends Voice {
  /** With the marks of the voices' own language. */
  text: string;
  stretch: number;
}

interface Speech {
  utterances: Utterance[];
  /** Silence after each of them, in ms. */
  pause: number;
}

/** Everything that is spoken, by its path on the file storage. */
const speeches = new Map<string, Speech>([
  ...[...recordings].map(([path, lines]) => [path, speechOf(lines.map(utter))] as const),
  ...phonemes.map(({ name, phones, stretch }) => {
    const text = `<phoneme ph="${phones}">${name}</phoneme>`;
    return [`assets/ipa/sound/${name}.mp3`, speechOf([{ text, ...voices.Teacher, stretch }])] as const;
  }),
]);
const chimes = {
  'sucess.m4a': success,
  'action/role_playing/start.mp3': yourTurn,
  'action/role_playing/send.mp3': sent,
  'action/role_playing/calling.mp3': ringing,
};

// In the project's own folder: from there a file gets to its place in one step.
mkdirSync(join(root, '.cache'), { recursive: true });
const work = mkdtempSync(join(root, '.cache/speech-'));
/** Files that are whole, by where they belong. */
const made = new Map<string, string>();
const heard = new Map<string, Promise<Float32Array>>();
try {
  const list = await eachAtOnce([...speeches], async ([path, speech]) => {
    const target = join(staticFolder, path);
    const said = createHash('sha256').update(JSON.stringify(speech)).digest('hex').slice(0, 8);
    const known = recorded[path];
    if (known?.said === said && existsSync(target)) return { path, ...known };
    const sound = await record(speech);
    await encode(sound, RATE, target, '32k');
    return { path, ms: Math.round((sound.length / RATE) * 1000), said };
  });
  console.log(`${made.size} of ${list.length} recordings spoken`);
  for (const [name, tune] of Object.entries(chimes)) {
    await encode(chime(tune, 44100), 44100, join(staticFolder, 'assets', name), '96k');
  }
  await makeFixtures();
  for (const [target, file] of made) {
    mkdirSync(dirname(target), { recursive: true });
    renameSync(file, target);
  }
  writeList(list);
  removeUnused();
} finally {
  rmSync(work, { recursive: true });
}

function speechOf(utterances: Utterance[]): Speech {
  return { utterances, pause: utterances.length > 1 ? LINE_PAUSE : 0 };
}

function utter({ text, speaker }: Line): Utterance {
  return { text: marked(text), ...voices[speaker], stretch: STRETCH };
}

async function record({ utterances, pause }: Speech): Promise<Float32Array> {
  const parts: Float32Array[] = [];
  for (const utterance of utterances) parts.push(await speakOnce(utterance), silence(pause, RATE));
  return joined(parts);
}

/** Many lines are heard both alone and in a whole text. */
function speakOnce(utterance: Utterance): Promise<Float32Array> {
  const key = JSON.stringify(utterance);
  const sound = heard.get(key) ?? speak(utterance);
  heard.set(key, sound);
  return sound;
}

/** What the voice says, at the rate that the voices are made for. */
async function speak({ text, voice, pitch, stretch }: Utterance): Promise<Float32Array> {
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
  const plain = text
    .replace(/[“”]/g, '')
    .replace(/’/g, "'")
    .replace(/¥(\d+)/g, '$1 yuan');
  return pronounced.reduce(
    (said, [word, phones]) => said.replace(word, (written) => `<phoneme ph="${phones}">${written}</phoneme>`),
    plain,
  );
}

function writeList(list: { path: string; ms: number; said: string }[]) {
  const entries = list
    .toSorted((a, b) => (a.path < b.path ? -1 : 1))
    .map(({ path, ms, said }) => `  '${path}': { ms: ${ms}, said: '${said}' },\n`);
  writeFileSync(
    join(root, 'sandbox/content/recorded.ts'),
    `/** Length of each recording in ms, and a mark of what is said in it and how. Written by tools/speech/make.ts. */
// biome-ignore format: a line for each
export const recorded: Record<string, { ms: number; said: string }> = {\n${entries.join('')}};\n`,
  );
}

function removeUnused() {
  const found = globSync('assets/sample/audio/**/*.*', { cwd: staticFolder });
  for (const path of [...found, ...Object.keys(recorded)]) {
    if (!speeches.has(path)) rmSync(join(staticFolder, path), { force: true });
  }
}

/** What a browser under test hears as its microphone: with time for the recording to start. */
async function makeFixtures() {
  const framed = async (text: string) =>
    joined([silence(1000, RATE), await speakOnce(utter({ text, speaker: 'narrator' })), silence(1500, RATE)]);
  const sounds = {
    apple: await framed('apple'),
    sentence: await framed('I like apples.'),
    silence: silence(3000, RATE),
  };
  for (const [name, sound] of Object.entries(sounds)) {
    const file = join(work, `${name}.wav`);
    writeFileSync(file, wav(sound, RATE));
    made.set(join(fixtures, `${name}.wav`), file);
  }
}

async function encode(sound: Float32Array, rate: number, target: string, bitRate: string) {
  const name = join(work, crypto.randomUUID());
  const [source, file] = [`${name}.wav`, `${name}-made${extname(target)}`];
  writeFileSync(source, wav(sound, rate));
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
    file,
  ]);
  rmSync(source);
  made.set(target, file);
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
