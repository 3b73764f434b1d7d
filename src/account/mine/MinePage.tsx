import { GradientPageScroll } from '@/ui/page';
import { StyleSheet, s } from '@/ui/theme';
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
      <CardHead student={student} avatarVersion={avatarVersion} />
      <CardFavorite />
      <CardLink />
      <CardWordbank />
      <WeekSignIn
        signedDates={signedDates}
        dailyGoalMinutes={stat?.dailyGoalMinutes}
        onGoalChange={saveGoal}
      />
      {stat && <CardReport stat={stat} />}
    </GradientPageScroll>
  );
}

const styles = StyleSheet.create({ content: { gap: s(16), paddingHorizontal: s(16) } });
