import { useEffect, useEffectEvent } from 'react';
import { getFileUrl } from '@/base/files';
import { EachElement, type ElementProps } from '@/practice/activity/EachElement';
import type { ActivityProps } from '@/practice/activity/props';
import {
  AnswerPage,
  answerRules,
  answerTo,
  askedTask,
  QuestionPictures,
  taskOf,
  useGradedAnswer,
} from '@/practice/answering';
import { ChatLine, ChatText } from '@/practice/frame/ChatLine';
import { MyButton } from '@/practice/frame/MyButton';
import { useSafeSoundPlayer } from '@/speech/sound';
import { ContentHint } from './ContentHint';
import { useKeptSwitch, WithSwitch } from './keptSwitch';
import { AiAvatar, UserAvatar, WithPupil } from './speakers';
import { AskToSpeak } from './turns';

/** For young children: questions to answer aloud, in a talk. They hear a question, and read it if they like. */
export const KidAnswer = (props: ActivityProps) => (
  <WithPupil>
    <WithSwitch>
      <EachElement {...props} page={TalkPage} />
    </WithSwitch>
  </WithPupil>
);

function TalkPage(props: ElementProps) {
  const { visit, content, element } = props;
  const hint = useKeptSwitch();
  const sound = useSafeSoundPlayer<'own' | 'question'>();
  const answer = useGradedAnswer(props, {
    ...answerTo(element, content),
    rules: answerRules.kidAnswer,
    silence: sound.stop,
  });

  const { exampleAudio, durations: [length] = [] } = element;
  const ask = () => {
    if (exampleAudio && !answer.bar.show) sound.play({ name: 'question', url: getFileUrl(exampleAudio) });
  };
  const arrive = useEffectEvent(ask);
  useEffect(() => void arrive(), []);

  const { heard, error } = answer;
  const question = taskOf(element).ask;
  const seconds = length === undefined ? '' : `${Math.floor(length / 1000)}s`;
  return (
    <AnswerPage
      visit={visit}
      headerLeft={content?.ctitle}
      answer={answer}
      sound={sound}
      task={askedTask(element, content)}
      button={<MyButton name={hint.isOn ? 'idea' : 'a-014_tishi'} onClick={hint.toggle} />}
    >
      <ContentHint content={content} />
      <QuestionPictures element={element} />
      <ChatLine avatar={<AiAvatar />}>
        <ChatText
          text={hint.isOn ? question : seconds}
          icon="saying"
          color={sound.playing === 'question' ? '#16D0AE' : '#707070'}
          label="播放问题"
          onPress={ask}
        />
      </ChatLine>
      <ChatLine isOwn avatar={<UserAvatar />}>
        {heard ? <ChatText text={heard} /> : <AskToSpeak label="answer" error={error} />}
      </ChatLine>
    </AnswerPage>
  );
}
