import { router } from '@/base/router';
import { GradientPageScroll } from '@/ui/page';
import { TextTap } from '@/ui/TextTap';
import { column, Ink, StyleSheet, s } from '@/ui/theme';
import { CardFavorite } from './CardFavorite';
import { CardHead } from './CardHead';
import { CardLink } from './CardLink';
import { CardReport } from './CardReport';
import { CardWordbank } from './CardWordbank';
import { useMine } from './useMine';
import { WeekSignIn } from './WeekSignIn';

/** The pupil's own page: who they are, what they keep, and how they have studied. */
export function MinePage() {
  const { student, avatarVersion, stat, signedDates, saveGoal } = useMine();
  return (
    <GradientPageScroll title="我的" titleTransparent contentContainerStyle={styles.content}>
      <CardHead
        studentData={student}
        avatarVersion={avatarVersion}
        right={<TextTap label="设置" color={Ink.soft} onPress={() => router.navigate('/account')} />}
      />
      <CardFavorite />
      <CardLink />
      <CardWordbank />
      <WeekSignIn
        signedDates={signedDates}
        dailyGoalMinutes={stat?.dailyGoalMinutes}
        onGoalChange={saveGoal}
      />
      {stat && (
        <CardReport
          studyData={stat}
          monthStats={stat.periodStats?.month}
          yearStats={stat.periodStats?.year}
        />
      )}
    </GradientPageScroll>
  );
}

const styles = StyleSheet.create({ content: { ...column, gap: s(16), paddingHorizontal: s(16) } });
