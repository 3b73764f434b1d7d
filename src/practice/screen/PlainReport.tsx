import { View } from 'react-native';
import { secondsToMinutesSeconds } from '@/base/time';
import { GradientIcon } from '@/ui/GradientIcon';
import { Footer, GradientPage, Header } from '@/ui/page';
import { Text } from '@/ui/Text';
import { Colors, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import type { ReportProps } from '../activity/props';
import { useActionStats } from '../activity/useActionStats';
import { NextLessonButton } from '../frame/NextLessonButton';

/** The end of a lesson that has no report of its own: what was done, and the way on, also without the figures. */
export function PlainReport({ myPractice, onClose }: ReportProps) {
  const { answer: stats = [] } = useActionStats(myPractice);
  const seconds = stats.reduce((sum, { studyTimeSum }) => sum + studyTimeSum, 0);
  const answers = stats.reduce((sum, { descRecords }) => sum + descRecords.length, 0);
  return (
    <GradientPage>
      <Header title="练习完成" hairline={false} bgTransparent />
      <View style={styles.middle}>
        <GradientIcon
          name="cup"
          size={ms(88)}
          colors={[Colors.light.goldGrad, Colors.light.gold]}
          direction="bottom"
        />
        <Text role="heading" style={styles.title}>
          {myPractice.curLesson?.title}
        </Text>
        {answers > 0 && (
          <Text style={styles.figures}>
            完成 {answers} 题，用时 {secondsToMinutesSeconds(seconds, true)}
          </Text>
        )}
      </View>
      <Footer>
        <NextLessonButton myPractice={myPractice} onClose={onClose} />
      </Footer>
    </GradientPage>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: s(16), padding: s(28) },
  title: {
    ...Type.display,
    fontWeight: '600',
    textAlign: 'center',
    color: Ink.strong,
  },
  figures: { ...Type.body, color: Ink.soft },
});
