import { ScrollView, Text, View } from 'react-native';
import type { TextbookElement } from '@/base/records';
import { Colors, hexAlpha, ms, StyleSheet, s } from '@/ui/theme';
import { actionType } from '../actions';
import { unlessKnown } from '../activity/ActivityVisit';
import type { ActivityProps } from '../activity/props';
import { useVisit } from '../activity/useVisit';
import { VisitNotice } from '../activity/VisitNotice';
import { HeaderPlan } from '../frame/HeaderPlan';
import { PracticeFooter } from '../frame/PracticeFooter';

/** For an action that this version of the app can't practise yet: the pupil reads its content and goes on. */
export function UnbuiltActivity(props: ActivityProps) {
  const { visit, status, content, shown, index, current } = useVisit(props, { shows: unlessKnown });
  const title = actionType[props.myPractice.curAction?.action ?? ''] ?? visit.title;
  if (status !== 'ready' || !current) return <VisitNotice visit={visit} title={title} />;
  return (
    <View style={styles.page}>
      <HeaderPlan title={title} headerLeft={content?.ctitle} headerRight={`${index + 1}/${shown.length}`} />
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={styles.text}>{plainText(current.element)}</Text>
        {!!current.element.zh && <Text style={styles.translation}>{current.element.zh}</Text>}
        <Text style={styles.notice}>这个练习还没有开放，先读一读，再继续吧</Text>
      </ScrollView>
      <PracticeFooter fullWidth onClickLeft={visit.previous} showRight onClickRight={visit.next} />
    </View>
  );
}

const plainText = ({ content }: TextbookElement) =>
  typeof content === 'string'
    ? content
    : content
        .filter(({ type }) => type === 'text')
        .map((run) => run.content)
        .join('\n');

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  content: { flexGrow: 1, justifyContent: 'center', gap: s(16), padding: s(28) },
  text: {
    fontSize: ms(24),
    lineHeight: ms(34),
    fontWeight: '600',
    textAlign: 'center',
    color: Colors.light.text,
  },
  translation: {
    fontSize: ms(16),
    lineHeight: ms(24),
    textAlign: 'center',
    color: hexAlpha(Colors.light.text, 0.7),
  },
  notice: {
    marginTop: s(32),
    fontSize: ms(13),
    lineHeight: ms(20),
    textAlign: 'center',
    color: hexAlpha(Colors.light.text, 0.5),
  },
});
