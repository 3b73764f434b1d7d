import { useEffect, useEffectEvent, useState } from 'react';
import { replaceChineseCharacters } from '@/base/files';
import { cos } from '@/net/aiClient';
import { useSafeSoundPlayer } from '@/speech/sound';
import { ensureAiConsent, isAiConsentGranted } from '@/ui/aiConsent';
import { SpeechReader } from './SpeechReader';
import { TeacherChat, type TeacherChatParts } from './TeacherChat';

interface TalkParts extends Pick<TeacherChatParts, 'ask'> {
  /** Runs once the pupil lets an AI service read what they ask. */
  begin(chat: TeacherChat): void;
  /** The pupil doesn't: the panel closes before it shows. */
  onRefuse(): void;
}

/** A talk with the AI teacher that lasts as long as its panel. How it asks is read once. */
export function useTeacherChat({ ask, begin, onRefuse }: TalkParts) {
  const { play, stop } = useSafeSoundPlayer();
  const [chat] = useState(() => {
    const address = (piece: string) => cos.file(replaceChineseCharacters(piece));
    const reader = new SpeechReader({ sound: { play, stop }, address, isReady: cos.isReady });
    return new TeacherChat({ reader, ask });
  });
  const isAllowed = useConsent(onRefuse);
  const start = useEffectEvent(begin);
  useEffect(() => {
    if (!isAllowed) return;
    cos.init();
    start(chat);
  }, [isAllowed, chat]);
  useEffect(() => () => void chat.close(), [chat]);
  return { chat, isAllowed };
}

function useConsent(onRefuse: () => void): boolean {
  const [isAllowed, setAllowed] = useState(isAiConsentGranted);
  const refuse = useEffectEvent(onRefuse);
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once
  useEffect(() => {
    if (isAllowed) return;
    let isThere = true;
    void ensureAiConsent().then((granted) => {
      if (!isThere) return;
      if (granted) setAllowed(true);
      else refuse();
    });
    return () => {
      isThere = false;
    };
  }, []);
  return isAllowed;
}
