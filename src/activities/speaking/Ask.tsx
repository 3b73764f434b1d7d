import { useEffect, useEffectEvent } from 'react';
import { getFileUrl } from '@/base/files';
import { EachElement, type ElementProps } from '@/practice/activity/EachElement';
import type { ActivityProps } from '@/practice/activity/props';
import { AnswerPage, answerRules, cupsFor, referenceOf, useGradedAnswer } from '@/practice/answering';
import { listedTip } from '@/practice/tips';
import { speakFreely } from '@/speech/scoring';
import { useSafeSoundPlayer } from '@/speech/sound';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, Type } from '@/ui/theme';
import { useAnnounce } from '@/ui/useAnnounce';
import { dialogueOf } from './dialogue';
import { WithSwitch } from './keptSwitch';
import { WithPupil } from './speakers';
import { TipsSheet } from './TipsSheet';
import { turnIn } from './turnIn';
import { OwnTurn, PartnerTurn } from './turns';

/** Talks of two lines, of which the pupil says one: the question, or the answer. */
export const Ask = (props: ActivityProps) => (
  <WithPupil>
    <WithSwitch>
      <EachElement {...props} page={DialoguePage} />
    </WithSwitch>
  </WithPupil>
);

function DialoguePage(props: ElementProps) {
  const { visit, content, element } = props;
  const sound = useSafeSoundPlayer<'own' | 'partner'>();
  const answer = useGradedAnswer(props, {
    ...turnIn(element, content),
    rules: answerRules.ask,
    freely: speakFreely(),
    silence: sound.stop,
  });
  const { heard, error, grade } = answer;

  const { exampleAudio } = element;
  const hearPartner = () => {
    if (exampleAudio && !answer.bar.show) sound.play({ name: 'partner', url: getFileUrl(exampleAudio) });
  };
  const arrive = useEffectEvent(hearPartner);
  useEffect(() => void arrive(), []);

  const notice = !!error && heard !== undefined && '老师这次没能批改，请再说一次';
  useAnnounce(notice);
  const dialogue = dialogueOf(element);
  const { isAsking, partner } = dialogue;
  const tips = listedTip(content?.tips).map((run) => run.content);
  const partnerTurn = (
    <PartnerTurn
      key="partner"
      text={partner}
      zh={element.zh}
      isPlaying={sound.playing === 'partner'}
      onPlay={hearPartner}
    />
  );
  const ownTurn = <OwnTurn key="own" dialogue={dialogue} answer={answer} sound={sound} />;
  return (
    <AnswerPage
      visit={visit}
      headerLeft={content?.ctitle}
      // An earlier answer still shows what it has won.
      oldCups={grade && !grade.result ? cupsFor(grade.score, answerRules.ask) : undefined}
      answer={answer}
      sound={sound}
      task={{
        ctitle: isAsking ? '对题目内容进行提问。' : '结合提示信息，回答问题。',
        question: `${tips.length ? `${tips.join(',')}。` : ''}题目：${partner}`,
        shown: partner,
        reference: referenceOf(element),
      }}
      hidesResult={!!error}
      button={<TipsSheet content={content} />}
    >
      {isAsking ? [ownTurn, partnerTurn] : [partnerTurn, ownTurn]}
      {!!notice && (
        <Text role="alert" style={styles.failure}>
          {notice}
        </Text>
      )}
    </AnswerPage>
  );
}

const styles = StyleSheet.create({ failure: { ...Type.label, textAlign: 'center', color: Ink.wrong } });
