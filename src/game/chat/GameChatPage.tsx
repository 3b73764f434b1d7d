import { useEffect, useState } from 'react';
import { KeyboardAvoidingView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { type PageProps, readParams } from '@/base/routeParams';
import { router } from '@/base/router';
import { useStore } from '@/base/Store';
import { useOnScreen } from '@/base/useOnScreen';
import { SorvaneAi } from '@/net/aiClient';
import { studentId } from '@/net/models';
import { ChatComposer } from '@/practice/frame/ChatComposer';
import { ensureAiConsent } from '@/ui/aiConsent';
import { Dialog } from '@/ui/Dialog';
import { RetryNotice } from '@/ui/RetryNotice';
import { Ink, StyleSheet } from '@/ui/theme';
import { toast } from '@/ui/toast';
import { CupCounter } from '../CupCounter';
import { getGameConfig } from '../cards';
import { cupRecords } from '../cups';
import { Night } from '../frame/Night';
import { Title } from '../frame/Title';
import type { PetChatCard } from '../records';
import { ChatView } from './ChatView';
import { defaultPet, namedPet } from './defaultPet';
import { PetChat } from './PetChat';

/** The pet among the page's parameters, as a link may hold anything. The catalogue may lack its texts. */
function readPet(params: unknown): PetChatCard | undefined {
  const { card } = readParams(params, { card: 'record' });
  const {
    name,
    image = '',
    info,
    prompt,
  } = readParams(card, { name: 'text', image: 'text', info: 'text', prompt: 'text' });
  if (!name) return undefined;
  const pet = namedPet(name, image);
  return { ...pet, info: info || pet.info, prompt: prompt || pet.prompt };
}

const QUESTIONS = {
  short: {
    title: '奖杯余额不足',
    content: '通过学习和好友组队，都可以获得更多奖杯',
    showCancel: false,
    confirmText: '确定',
    confirm: undefined,
  },
  end: {
    title: '阅后即焚',
    content: '为了保护隐私，结束对话后，将删除对话历史。',
    showCancel: true,
    confirmText: '确定结束',
    confirm: () => router.back(),
  },
};

/** A written talk with a pet, for some cups a reply. */
export function GameChatPage({ route }: PageProps) {
  const { bottom } = useSafeAreaInsets();
  const [counter] = useState(() => new CupCounter(cupRecords, 'chat'));
  const cups = useStore(counter);
  const [chat] = useState(
    () =>
      new PetChat(
        {
          ai: SorvaneAi,
          cups: cupRecords,
          counter,
          toast,
          getGameConfig,
          ensureConsent: ensureAiConsent,
          studentId,
        },
        defaultPet,
      ),
  );
  const { price, hasFailed, input, pending, isPaying, ...talk } = useStore(chat);
  useEffect(() => {
    chat.open(readPet(route.params));
    return chat.close;
  }, [chat, route.params]);
  const isOnScreen = useOnScreen();
  // biome-ignore lint/correctness/useExhaustiveDependencies: another pet drops what was asked for the one before
  useEffect(() => {
    if (!isOnScreen) return;
    void chat.getCupData();
    return counter.hide;
  }, [chat, counter, isOnScreen, route.params]);

  const [question, ask] = useState<keyof typeof QUESTIONS>('end');
  const [isAsking, setAsking] = useState(false);
  const open = (next: keyof typeof QUESTIONS) => {
    ask(next);
    setAsking(true);
  };
  return (
    <Night opacity={0.2}>
      <KeyboardAvoidingView
        behavior="padding"
        // The keyboard covers the room for the system's bar.
        keyboardVerticalOffset={-bottom}
        style={styles.page}
      >
        <Title {...cups} />
        <ChatView {...talk} pending={pending} price={price} />
        {hasFailed && <RetryNotice onRetry={chat.getCupData} color={Ink.onColor} />}
        <View style={[styles.composer, { paddingBottom: bottom }]}>
          <ChatComposer
            value={input}
            onChange={chat.type}
            onSend={() => void chat.sendMessage().then((problem) => problem && open(problem))}
            onClose={() => open('end')}
            placeholder="输入消息"
            closeLabel="结束"
            busy={pending !== ''}
            busyLabel="等回复"
            sendDisabled={isPaying || price === undefined}
          />
        </View>
      </KeyboardAvoidingView>
      <Dialog {...QUESTIONS[question]} show={isAsking} setShow={setAsking} />
    </Night>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  composer: { backgroundColor: 'rgba(29, 27, 64, 0.9)' },
});
