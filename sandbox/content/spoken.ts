import { recorded } from './recorded.ts';

/** Who speaks: the narrator, one of the people of the textbook dialogues, or Rilo on the phone. */
export type Speaker = 'narrator' | 'Amy' | 'Tom' | 'Mum' | 'Dad' | 'Teacher' | 'Rilo';

export interface Line {
  text: string;
  speaker: Speaker;
}

export interface Recording {
  /** Path on the file storage. */
  audio: string;
  /** Length in ms; 0 until the audio has been made. */
  ms: number;
}

/** Silence after each line of a recording that holds several, in ms. */
export const LINE_PAUSE = 400;

/** Every recording that the content asks for, with its lines: the list that the speech maker works off. */
export const recordings = new Map<string, Line[]>();

export function speech(text: string, speaker: Speaker = 'narrator'): Recording {
  const folder = speaker === 'narrator' ? 'lines' : speaker.toLowerCase();
  return record(`${folder}/${fileName(text)}`, [{ text, speaker }]);
}

export function wordSpeech(word: string): Recording {
  return record(`words/${fileName(word)}`, [{ text: word, speaker: 'narrator' }]);
}

/** All lines in one recording. */
export function wholeSpeech(name: string, lines: Line[]): Recording {
  return record(`texts/${fileName(name)}`, lines);
}

const record = (name: string, lines: Line[]) => recordAs(`assets/sample/audio/${name}.mp3`, lines);

/** Under a path of its own, which the app knows. */
export function recordAs(audio: string, lines: Line[]): Recording {
  const known = recordings.get(audio);
  if (known && JSON.stringify(known) !== JSON.stringify(lines)) {
    throw new Error(`Two different recordings would share the file ${audio}`);
  }
  recordings.set(audio, lines);
  return { audio, ms: recorded[audio]?.ms ?? 0 };
}

/** The text's words joined by "-", cut after a whole word. */
export function fileName(text: string): string {
  const words =
    text
      .normalize('NFKD')
      .toLowerCase()
      .replace(/['’\p{M}]/gu, '')
      .match(/[a-z0-9]+/g) ?? [];
  let name = '';
  for (const word of words) {
    if (name.length + word.length > 60) break;
    name += name ? `-${word}` : word;
  }
  return name;
}
