import { useState } from 'react';
import { elementText } from '@/base/english/texts';
import { getFileUrl } from '@/base/files';
import type { TextbookElement } from '@/base/records';
import { useStorePart } from '@/base/Store';
import { createListening, useListening } from '@/practice/listening';
import { lockScreenLine, type Recording } from '@/practice/listening/recordings';
import { sayNoSound, useSafeSoundPlayer } from '@/speech/sound';
import type { PhotoArticle } from './articles';

function recordingOf({ uuid, content, exampleAudio, durations }: TextbookElement, title: string): Recording {
  return {
    track: {
      id: `photoarticle-${uuid}`,
      url: getFileUrl(exampleAudio),
      title: lockScreenLine(elementText(content)),
      artist: lockScreenLine(title),
      album: '穗岚书舟',
    },
    sentences: [durations?.[0] ?? 0],
  };
}

/** A text to hear: the sentence that is tapped, or all of them again and again, with the screen off too. */
export function useArticleSound({ title, sentences, practice }: PhotoArticle) {
  // The loop leaves out sentences without sound: this leads from its numbers to their places in the text.
  const heard = sentences.flatMap(({ exampleAudio }, at) => (exampleAudio ? [at] : []));
  const [listening] = useState(() =>
    createListening(
      sentences.filter(({ exampleAudio }) => exampleAudio).map((sentence) => recordingOf(sentence, title)),
    ),
  );
  useListening(listening, '我的课文', {
    sourceTab: 'other',
    sourceTbuId: practice.tbuId,
    sourceTbcId: Number(practice.subs[0]?.contentid),
  });
  const marked = useStorePart(listening, (view) => view.marked);
  const isLoopHeard = useStorePart(listening, (view) => view.isPlaying);

  const sound = useSafeSoundPlayer();
  const [tapped, setTapped] = useState<number>();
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
    setTapped(at);
    sound.stop();
    if (url) sound.play({ url, onLoadError: sayNoSound });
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
    current,
    isPlaying: isLooping ? isLoopHeard : !!sound.playing,
    isLooping,
    hear,
    toggleLoop,
    silence,
  };
}
