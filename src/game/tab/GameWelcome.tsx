import { View } from 'react-native';
import { isTablet } from '@/base/device';
import { router } from '@/base/router';
import { Picture } from '@/ui/Picture';
import { StyleSheet, s } from '@/ui/theme';
import { GameButton } from '../frame/GameButton';
import { cardPath } from '../records';

interface GameWelcomeProps {
  onPlay?(): void;
  onGroup?(): void;
}

/** The tab of a pupil without cards. */
export const GameWelcome = ({
  onPlay = () => router.navigate('/game/pull'),
  onGroup = () => router.navigate('/game/group'),
}: GameWelcomeProps) => (
  <View style={styles.page}>
    <Picture path={cardPath('slogin.png')} label="穗岚Zoo：学英语，赢奖杯，领宠物" style={styles.slogan} />
    <View style={styles.buttons}>
      <GameButton plain text="领取宠物" onPress={onPlay} style={styles.button} />
      <GameButton plain type="purple" text="组队学习" onPress={onGroup} style={styles.button} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'space-between' },
  // Per cent of the page's height; those of a margin would be of its width.
  slogan: { width: s(326), height: s(180), top: isTablet ? '12%' : '6%' },
  buttons: { width: '100%', alignItems: 'center', gap: s(20), paddingBottom: s(72) },
  button: {
    width: '60%',
    maxWidth: s(320),
    minHeight: s(48),
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});
