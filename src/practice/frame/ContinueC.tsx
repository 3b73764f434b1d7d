import { type LayoutChangeEvent, ScrollView, useWindowDimensions, View } from 'react-native';
import { Text } from '@/ui/Text';
import { StyleSheet, s, Type } from '@/ui/theme';
import { BarButton, type ResultBarProps, VerdictBar, VerdictTitle } from './resultBar';
import { useErrorReport } from './useErrorReport';

export interface ContinueCProps extends ResultBarProps {
  clickNext?(): void;
  /** The reference answers, one for each blank. */
  choices?: string[];
  /** Leaves room for the keyboard under the bar. */
  bottomOffset?: number;
  onLayout?(event: LayoutChangeEvent): void;
}

/** The result bar of a question with blanks to fill. */
export function ContinueC({ state, visit, clickAi, clickNext, size, ...props }: ContinueCProps) {
  const { choices = [], bottomOffset = s(280), onLayout } = props;
  const { height } = useWindowDimensions();
  const report = useErrorReport(visit);
  const mini = size === 'mini';
  return (
    <VerdictBar
      state={state}
      onLayout={onLayout}
      style={[styles.bar, mini && styles.miniBar, { bottom: bottomOffset }]}
    >
      <VerdictTitle state={state} mini={mini} onReport={report.open} />
      <View style={[styles.answers, mini && styles.miniAnswers]}>
        <View style={styles.heading}>
          <View style={styles.dot} />
          <Text style={[styles.headingText, mini && styles.miniHeadingText]}>参考答案</Text>
        </View>
        {/* Many answers scroll: the question, the verdict and the buttons stay in sight. */}
        <ScrollView
          style={{ maxHeight: (mini ? 0.16 : 0.25) * (height - bottomOffset) }}
          contentContainerStyle={mini ? styles.miniList : styles.list}
        >
          {choices.map((choice, i) => (
            <Text key={i} style={[styles.answer, mini && styles.miniAnswer]}>
              {i + 1}. {choice}
            </Text>
          ))}
        </ScrollView>
      </View>
      <View style={styles.buttons}>
        <BarButton
          label="请AI老师讲解"
          look="teacher"
          mini={mini}
          width={175}
          miniWidth={140}
          onPress={clickAi}
        />
        <BarButton label="下一题" look="plain" mini={mini} width={104} miniWidth={84} onPress={clickNext} />
      </View>
      {report.sheet}
    </VerdictBar>
  );
}

const styles = StyleSheet.create({
  bar: { minHeight: s(184), paddingBottom: s(15) },
  miniBar: { minHeight: s(160) },
  list: { gap: s(8) },
  miniList: { gap: s(6) },
  answers: { gap: s(8), marginTop: s(20), marginBottom: s(18), marginHorizontal: s(32) },
  miniAnswers: { gap: s(6), marginTop: s(14), marginBottom: s(12), marginHorizontal: s(18) },
  heading: { flexDirection: 'row', alignItems: 'center', gap: s(8) },
  dot: { width: s(6), height: s(6), borderRadius: s(3), backgroundColor: '#000' },
  headingText: { ...Type.body, fontWeight: '600', color: '#000' },
  miniHeadingText: { ...Type.note },
  answer: { ...Type.title, fontWeight: '500', color: '#000' },
  miniAnswer: { ...Type.body },
  buttons: { flexDirection: 'row', justifyContent: 'space-evenly', gap: s(10) },
});
