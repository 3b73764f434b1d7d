import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import { replaceChineseCharacters } from '@/base/files';
import { useStore } from '@/base/Store';
import { cos, SorvaneAi } from '@/net/aiClient';
import { useSafeSoundPlayer } from '@/speech/sound';
import { ensureAiConsent, isAiConsentGranted } from '@/ui/aiConsent';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { s } from '@/ui/theme';
import { ChatComposer } from './ChatComposer';
import { RenderStatus } from './teacher/RenderStatus';
import { Reply } from './teacher/Reply';
import { SpeechReader } from './teacher/SpeechReader';

import { aiExplainStyles as styles } from './teacher/styles';
import { TeacherChat, type TeacherChatEntry, type TeacherQuestion } from './teacher/TeacherChat';
import { TeacherSheet } from './teacher/TeacherSheet';

export { aiExplainStyles } from './teacher/styles';

export interface AiExplainProps extends TeacherQuestion {
  /** Runs once, when the pupil closes the panel or refuses the AI consent; the caller takes it away. */
  onClose(): void;
  /** The question as the caller draws it. */
  questionDom: ReactNode;
  /** Whether the pupil's answer was right; a wrong one is looked into at once. */
  success: boolean;
  panelHeightRatio?: number;
}

const prompts = ['解题思路', '知识讲解', '内容拓展', '例题学习'];

/** A talk with the AI teacher about one question. The question is read once, when the panel opens. */
export function AiExplain({ onClose, questionDom, success, panelHeightRatio, ...question }: AiExplainProps) {
  const chat = useTeacherChat(question);
  const isAllowed = useConsent(onClose);
  // biome-ignore lint/correctness/useExhaustiveDependencies: opened once
  useEffect(() => {
    if (!isAllowed) return;
    cos.init();
    chat.open(success);
  }, [isAllowed, chat]);
  useEffect(() => () => void chat.close(), [chat]);

  const { entries, status, input, isMuted } = useStore(chat);
  function close() {
    if (chat.close()) onClose();
  }
  return (
    <TeacherSheet
      visible={isAllowed}
      onClose={close}
      isMuted={isMuted}
      onToggleSound={chat.soundClick}
      heightRatio={panelHeightRatio}
      scrollKey={status === 'error' ? status : entries.at(-1)}
      footer={
        <>
          <View style={styles.quickOptions}>
            {prompts.map((prompt) => (
              <Tap
                key={prompt}
                label={prompt}
                hitSlop={{ top: s(12), bottom: s(12) }}
                onPress={() => chat.submitQuestion(prompt)}
                style={styles.quickButton}
              >
                <Text style={styles.quickButtonText}>{prompt}</Text>
              </Tap>
            ))}
          </View>
          <ChatComposer
            value={input}
            onChange={chat.type}
            onSend={() => chat.submitQuestion(input, true)}
            onClose={close}
            placeholder="输入你的问题"
            busy={status === 'waiting'}
            busyLabel="等回复"
            disclaimer="以上内容由人工智能生成"
          />
        </>
      }
    >
      <View style={styles.questionCard}>{questionDom}</View>
      <ChatRecord chat={chat} entries={entries} />
      <RenderStatus status={status} />
    </TeacherSheet>
  );
}

/** All that the pupil and the teacher have said. */
const ChatRecord = ({ chat, entries }: { chat: TeacherChat; entries: TeacherChatEntry[] }) =>
  entries.map((entry, i) =>
    'user' in entry ? (
      <View key={i} style={styles.userContent}>
        <Text style={styles.userChatText}>{entry.user}</Text>
        <View style={styles.rightTriangle} />
      </View>
    ) : (
      <Reply key={i} chat={chat} entry={entry} />
    ),
  );

function useTeacherChat(question: TeacherQuestion) {
  const { play, stop } = useSafeSoundPlayer();
  const [chat] = useState(() => {
    const address = (piece: string) => cos.file(replaceChineseCharacters(piece));
    const reader = new SpeechReader({ sound: { play, stop }, address, isReady: cos.isReady });
    return new TeacherChat(question, {
      reader,
      ask: (request) => SorvaneAi.post('/api/feedback/teacher', request),
    });
  });
  return chat;
}

/** Whether an AI service may read what the pupil asks; a refusal closes the panel before it shows. */
function useConsent(onRefuse: () => void): boolean {
  const [isAllowed, setAllowed] = useState(isAiConsentGranted);
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once
  useEffect(() => {
    if (isAllowed) return;
    let isThere = true;
    void ensureAiConsent().then((granted) => {
      if (!isThere) return;
      if (granted) setAllowed(true);
      else onRefuse();
    });
    return () => {
      isThere = false;
    };
  }, []);
  return isAllowed;
}
