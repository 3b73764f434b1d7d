import { View } from 'react-native';
import { isTablet } from '@/base/device';
import type { ElementProps } from '@/practice/activity/EachElement';
import type { ActivityProps } from '@/practice/activity/props';
import { Hint } from '@/practice/frame/Hint';
import { QuestionDom } from '@/practice/frame/QuestionDom';
import { firstTip, pagedTips } from '@/practice/tips';
import { StyleSheet, s } from '@/ui/theme';
import { AfterTips } from './AfterTips';
import { Blank } from './blanks/Blank';
import { Sentence, Words } from './blanks/Sentence';
import { TypedPage } from './blanks/TypedPage';
import { TypingRoom } from './blanks/TypingRoom';
import { cutAtBlanks, isBlankRight, numbered } from './completeRules';
import { useComplete } from './useComplete';

/** Lines with blanks to fill. One that isn't all right is asked once more. */
export const Complete = (props: ActivityProps) => (
  <TypingRoom>
    <AfterTips {...props} page={SubjectPage} />
  </TypingRoom>
);

function SubjectPage(props: ElementProps) {
  const { visit, content, element } = props;
  const { expected, answers, isSubmitted, isWhole, cups, typing, next, goOn, change, type } =
    useComplete(props);
  const { active } = typing;
  const isLast = active >= expected.length - 1;
  const lines = Array.isArray(element.content) ? element.content.map((run) => run.content ?? '') : [];
  const hint = pagedTips(content?.tips) ? '' : firstTip(content?.tips);
  const reference = numbered(expected);
  const explain = element.choices?.[0]?.explain;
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
      {/* On a phone the keyboard and the result leave no room for both. */}
      {!!hint && (isTablet || !(typing.ways.system && isSubmitted)) && <Hint title="提示词" text={hint} />}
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

const styles = StyleSheet.create({ lines: { gap: s(14) } });
