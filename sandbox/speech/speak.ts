import { createHash } from 'node:crypto';
import { recordingOf } from '../content/index.ts';
import { recorded } from '../content/recorded.ts';
import type { World } from '../world.ts';

export interface SpokenText {
  /** Path on the file storage; empty for a text that can't be said. */
  audio: string;
  /** Length in ms. */
  ms: number;
  /** How it is pronounced; empty for the recordings of the sample content. */
  ipa: string;
}

/** The sound of a text that has one already: a recording of the sample content, or what `speak` has made. */
export function soundOf({ store }: World, text: string): SpokenText | undefined {
  const audio = recordingOf(text);
  if (audio) return { audio, ms: recorded[audio]?.ms ?? 0, ipa: '' };
  const row = store.sql.get`select audio, ms, ipa from spoken where text = ${text}`;
  return row as unknown as SpokenText | undefined;
}

/** Says an English word or sentence. The sound is kept, and the file storage serves it. */
export async function speak(world: World, text: string): Promise<SpokenText> {
  const known = soundOf(world, text);
  if (known) return known;
  const silent = { audio: '', ms: 0, ipa: '' };
  const { synthesize } = await import('./synthesis.ts');
  const spoken = /[a-z0-9]/i.test(text) ? await synthesize(text).catch(() => undefined) : undefined;
  const { sql } = world.store;
  const name = createHash('sha256').update(text).digest('hex').slice(0, 16);
  const { ms, ipa, audio } = spoken ? { ...spoken, audio: `spoken/${name}.wav` } : silent;
  if (spoken) {
    sql.run`insert or replace into object (key, bytes, at) values (${audio}, ${spoken.sound}, ${world.now()})`;
  }
  sql.run`insert or replace into spoken values (${text}, ${audio}, ${ms}, ${ipa})`;
  return { audio, ms, ipa };
}
