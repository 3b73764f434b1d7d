import { elementText } from '@/base/english/texts';
import { getFileCdnUrl, getFileUrl } from '@/base/files';
import type { TextbookContent, TextbookElement } from '@/base/records';
import { lockScreenLine, type Recording } from '@/practice/listening/recordings';
import { pronunciationOf, type WordDefinition, wordMeaning } from '@/practice/word/definitions';
import type { Entry } from './units';

/** What is heard of a content: only what has a sound. The phone keeps it of a downloaded one. */
export interface Heard {
  sentences: TextbookElement[];
  /** One for each sentence. */
  recordings: Recording[];
  /** The sentences' places in the content. */
  places: number[];
}

interface Sound {
  sentence: TextbookElement;
  audio?: string;
  duration?: number;
  /** The two lines on the lock screen. */
  title: string;
  artist: string;
  times?: number;
}

function hear(sounds: Sound[], { unit, content }: Entry): Heard {
  const heard = sounds.map((sound, place) => ({ ...sound, place })).filter(({ audio }) => audio);
  return {
    sentences: heard.map(({ sentence }) => sentence),
    places: heard.map(({ place }) => place),
    recordings: heard.map(({ place, audio = '', duration = 0, title, artist, times }) => ({
      track: {
        id: `listen-${content.tbcId}-${unit.tbuId}-${place}`,
        url: getFileUrl(audio),
        title: lockScreenLine(title),
        artist: lockScreenLine(artist),
        album: '穗岚书舟',
        artwork: getFileCdnUrl('assets/action/listen/action_listen.webp'),
      },
      sentences: [duration],
      times,
    })),
  };
}

export const hearText = ({ title = '' }: TextbookContent, elements: TextbookElement[], entry: Entry) =>
  hear(
    elements.map((sentence) => ({
      sentence,
      audio: sentence.exampleAudio,
      duration: sentence.durations?.[0],
      title: elementText(sentence.content),
      artist: title,
    })),
    entry,
  );

/** Each word is heard twice. */
export const hearWords = (words: WordDefinition[], entry: Entry) =>
  hear(
    words.map((definition) => {
      const { audio, durations, spell } = pronunciationOf(definition);
      const meaning = wordMeaning(definition);
      return {
        sentence: { content: definition.word, zh: meaning },
        audio,
        duration: durations,
        title: spell || definition.word,
        artist: meaning,
        times: 2,
      };
    }),
    entry,
  );

/** The same without the sounds that are missing. */
export function keepSounds({ sentences, recordings, places }: Heard, isThere: (url: string) => boolean) {
  const ofThose = <Item>(items: Item[]) => items.filter((_, at) => isThere(recordings[at]?.track.url ?? ''));
  return { sentences: ofThose(sentences), recordings: ofThose(recordings), places: ofThose(places) };
}
