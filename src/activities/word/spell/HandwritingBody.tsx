import { View } from 'react-native';
import { AnswerButton, useCaretTools, WritingPad } from '@/practice/typing';
import { StyleSheet, s } from '@/ui/theme';
import { HintButton, PreviousButton, SoundButton, SubmitButton } from './buttons';
import { Feedback } from './Feedback';
import { Prompt } from './Prompt';
import { SpellModePicker } from './SpellModePicker';
import { SpellScroller } from './SpellScroller';
import type { SpellingProps } from './useSpelling';

/** Spelling with a pen, on turned tablets. */
export function HandwritingBody({ spelling }: SpellingProps) {
  return (
    <SpellScroller spelling={spelling}>
      <Prompt spelling={spelling} />
      {spelling.attempt.submitted ? <Feedback spelling={spelling} /> : <Writing spelling={spelling} />}
    </SpellScroller>
  );
}

function Writing({ spelling }: SpellingProps) {
  const { attempt, round, layout, fields } = spelling;
  const { toolbar, font, line } = layout;
  const value = attempt.answer.join('');
  const { left, right, remove, clear, fieldProps } = useCaretTools({
    value,
    onChangeText: round.typeText,
    field: fields.answer,
  });
  const widthOf = (weight: number) => ({
    scale: 1.1,
    style: { width: toolbar.widthOf(weight), paddingHorizontal: 4 },
  });
  const move = { ...widthOf(0.8), disabled: !value, disabledAppearance: 'movement' } as const;
  const edit = { ...widthOf(0.9), disabled: !value, disabledAppearance: 'editing' } as const;
  return (
    <>
      <SpellModePicker spelling={spelling} />
      <View style={[styles.toolbar, { gap: toolbar.gap }]}>
        <PreviousButton spelling={spelling} {...widthOf(1.15)} />
        <HintButton spelling={spelling} {...widthOf(1)} />
        <SoundButton spelling={spelling} {...widthOf(1)} />
        <AnswerButton {...move} icon="xiangzuo" label="左移" onPress={left.press} />
        <AnswerButton {...move} mirrorIcon icon="xiangzuo" label="右移" onPress={right.press} />
        <AnswerButton {...edit} icon="delete" label="删除" onPress={remove.press} />
        <AnswerButton
          {...edit}
          icon="qingkong"
          label="清空"
          onPress={() => {
            clear.press();
            round.clearSpelling();
          }}
        />
        <SubmitButton spelling={spelling} icon="duihao" {...widthOf(1.9)} />
      </View>
      <WritingPad
        {...fieldProps}
        ref={fields.answer}
        label="手写作答区"
        value={value}
        onReturn={round.submitOrAdvance}
        onBlur={fields.lost}
        fontSize={font}
        pitch={line.least - s(30)}
        guide={0.52 * font}
        centred
      />
    </>
  );
}

const styles = StyleSheet.create({
  toolbar: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
});
