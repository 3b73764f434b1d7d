import { useState } from 'react';
import { Text, View } from 'react-native';
import { readJson } from '@/base/json';
import type { ElementProps } from '@/practice/activity/EachElement';
import type { ActivityProps } from '@/practice/activity/props';
import { useSaving } from '@/practice/activity/useSaving';
import { QuestionDom } from '@/practice/frame/QuestionDom';
import type { CompleteResult } from '@/practice/results';
import { firstTip, pagedTips } from '@/practice/tips';
import type { TypedKey } from '@/practice/typing';
import { IconFont } from '@/ui/IconFont';
import { Ground, Ink, ms, Radius, StyleSheet, s, Type } from '@/ui/theme';
import { AfterTips } from './AfterTips';
import { Blank } from './blanks/Blank';
import { Sentence, Words } from './blanks/Sentence';
import { TypedPage } from './blanks/TypedPage';
import { TypingRoom } from './blanks/TypingRoom';
import { useTyping } from './blanks/useTyping';
import { changeAnswer, cutAtBlanks, isBlankRight, numbered, scoreOf } from './complete';
import { scoreToSave } from './secondTry';

/** Lines with blanks to fill. One that isn't all right is asked once more. */
export const Complete = (props: ActivityProps) => (
  <TypingRoom>
    <AfterTips {...props} page={SubjectPage} />
  </TypingRoom>
);

function SubjectPage({ visit, content, element, record, isAgain }: ElementProps) {
  const choices = element.choices ?? [];
  const expected = choices.map(({ answer }) => String(answer?.[0] ?? ''));
  // An answer that was saved before is shown, and can't be given again.
  const [saved] = useState(() => record && readAnswers(record.result));
  const [answers, setAnswers] = useState<CompleteResult>(saved ?? []);
  const [isSubmitted, setSubmitted] = useState(!!saved);
  const [cups, setCups] = useState(0);
  const score = scoreOf(answers, expected);
  const isWhole = score === 100;
  const saving = useSaving(visit);
  const typing = useTyping({ isSubmitted, onNext: next });
  const { active } = typing;
  const isLast = active >= expected.length - 1;

  function next() {
    typing.hold();
    if (!saved && !isAgain && !isWhole) visit.again();
    else saving.next();
  }
  function submit() {
    if (answers.length === 0) return;
    typing.hold();
    setSubmitted(true);
    if (isWhole) setCups(1);
    else void visit.addErrorItem({ result: JSON.stringify(answers) });
    const worth = scoreToSave(score, isAgain);
    if (worth !== undefined) void saving.save({ score: worth, result: answers });
  }
  function goOn(from = active) {
    if (expected.length === 0) return;
    if (from >= expected.length - 1) submit();
    else typing.goTo(from + 1);
  }
  const change = (blank: number, to: (answer: string) => string) =>
    isSubmitted || setAnswers((all) => changeAnswer(all, blank, to));
  function type({ key }: TypedKey) {
    if (key === 'done' || key === ' ') return;
    change(active, (answer) => (key === 'delete' ? answer.slice(0, -1) : answer + key));
  }

  const lines = Array.isArray(element.content) ? element.content.map((run) => run.content ?? '') : [];
  const hint = pagedTips(content?.tips) ? '' : firstTip(content?.tips);
  const reference = numbered(expected);
  const explain = choices[0]?.explain;
  return (
    <TypedPage
      visit={visit}
      typing={typing}
      headerLeft={content?.ctitle}
      cups={cups}
      verdict={isSubmitted ? (isWhole ? 'success' : 'error') : undefined}
      references={expected}
      confirm={{ name: isLast ? '提交' : '下一个', disable: answers.length === 0, press: () => goOn() }}
      onNext={next}
      onBack={() => {
        typing.hold();
        visit.previous();
      }}
      onClear={() => change(active, () => '')}
      onKey={type}
      onTab={() => !isLast && typing.goTo(active + 1)}
      typed={answers[active] ?? ''}
      teacher={{
        ctitle: content?.ctitle,
        tips: hint,
        question: lines.join(''),
        answer: numbered(answers),
        reference,
        explain,
        questionDom: (
          <QuestionDom
            asked={{ 题目: lines.join('\n'), 回答: numbered(answers) }}
            known={{ 参考答案: reference, 老师解析: explain }}
          />
        ),
      }}
    >
      {!!hint && <Hint text={hint} />}
      <View style={styles.lines}>
        {cutAtBlanks(lines).map((pieces, line) => (
          <Sentence key={line}>
            {pieces.map((piece, i) => {
              if (typeof piece === 'string') return <Words key={i} text={`${piece.trimEnd()} `} />;
              if (!expected[piece]) return null;
              return (
                <Blank
                  key={i}
                  typing={typing}
                  place={piece}
                  text={answers[piece] ?? ''}
                  isActive={!isSubmitted && piece === active}
                  isRight={isSubmitted ? isBlankRight(answers[piece], expected[piece]) : undefined}
                  onPress={() => typing.goTo(piece)}
                  onChange={(text) => change(piece, () => text)}
                  onReturn={() => goOn(piece)}
                />
              );
            })}
          </Sentence>
        ))}
      </View>
    </TypedPage>
  );
}

function readAnswers(result: string): CompleteResult {
  const answers: unknown = readJson<CompleteResult>(result);
  return Array.isArray(answers) ? answers : [];
}

const Hint = ({ text }: { text: string }) => (
  <View style={styles.hint}>
    <View style={styles.hintHead}>
      <IconFont name="idea" size={ms(16)} color={Ink.muted} />
      <Text style={styles.hintTitle}>提示词</Text>
    </View>
    <Text style={styles.hintText}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  lines: { gap: s(14) },
  hint: { gap: s(4), padding: s(14), borderRadius: s(Radius.default), backgroundColor: Ground.gold },
  hintHead: { flexDirection: 'row', alignItems: 'center', gap: s(6) },
  hintTitle: { ...Type.note, fontWeight: '600', color: Ink.muted },
  hintText: { ...Type.body, color: Ink.soft },
});
