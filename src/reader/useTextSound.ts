import { useState } from 'react';
import { elementText } from '@/base/english/texts';
import { getFileUrl } from '@/base/files';
import type { TextbookElement } from '@/base/records';
import { useStorePart } from '@/base/Store';
import { createListening } from '@/practice/listening';
import { lockScreenLine, type Recording } from '@/practice/listening/recordings';
import { sayNoSound, useSafeSoundPlayer } from '@/speech/sound';

interface HeardText {
  title: string;
  sentences: readonly TextbookElement[];
  /** Begins the names of its recordings on the background player. */
  kind: 'photoarticle' | 'read';
}

const recordingsOf = ({ title, sentences, kind }: HeardText): Recording[] =>
  sentences
    .filter(({ exampleAudio }) => exampleAudio)
    .map(({ uuid, content, exampleAudio, durations }, at) => ({
      track: {
        id: `${kind}-${uuid ?? at}`,
        url: getFileUrl(exampleAudio),
        title: lockScreenLine(elementText(content)),
        artist: lockScreenLine(title),
        album: '穗岚书舟',
      },
      sentences: [durations?.[0] ?? 0],
    }));

/**
 * A text to hear: the sentence that is tapped, or all of them again and again, with the screen off too. Its page hands
 * `listening` on to `useListening`.
 */
export function useTextSound(text: HeardText) {
  const { sentences } = text;
  // The loop leaves out sentences without sound: this leads from its numbers to their places in the text.
  const heard = sentences.flatMap(({ exampleAudio }, at) => (exampleAudio ? [at] : []));
  const last = heard.at(-1) ?? sentences.length - 1;
  const [listening] = useState(() => createListening(recordingsOf(text)));
  const marked = useStorePart(listening, (view) => view.marked);
  const isLoopHeard = useStorePart(listening, (view) => view.isPlaying);
  const hasLooped = useStorePart(listening, (view) => view.isHeard);

  const sound = useSafeSoundPlayer();
  const [tapped, setTapped] = useState<number>();
  const [hasEnded, setEnded] = useState(false);
  const [isOpen, setOpen] = useState(false);
  // The lock screen may start it, too.
  const isLooping = isOpen || isLoopHeard;
  const current = isLooping && marked !== undefined ? heard[marked] : tapped;

  function hear(at: number) {
    const url = getFileUrl(sentences[at]?.exampleAudio);
    if (isLooping) {
      if (url) listening.clickPlay(heard.indexOf(at));
      return;
    }
    const end = () => at === last && setEnded(true);
    setTapped(at);
    sound.stop();
    if (url) sound.play({ url, onEnd: (finished) => finished && end(), onLoadError: sayNoSound });
    else end();
  }

  function silence() {
    listening.pause();
    sound.stop();
  }

  function toggleLoop() {
    setOpen(!isLooping);
    if (isLooping) {
      setTapped(current);
      listening.pause();
      return;
    }
    sound.stop();
    const from = heard.findIndex((at) => at >= (tapped ?? 0));
    if (from >= 0 && from !== marked) listening.clickPlay(from);
    else listening.play();
  }

  return {
    listening,
    hasSound: heard.length > 0,
    /** The sentence at hand, which is explained and stays in sight. */
    current,
    isPlaying: isLooping ? isLoopHeard : !!sound.playing,
    isLooping,
    /** The last sentence that can be heard, and whether it was, on this visit. */
    last,
    isHeard: hasEnded || hasLooped,
    hear,
    toggleLoop,
    silence,
  };
}
