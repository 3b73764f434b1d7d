import { View } from 'react-native';
import { baseName } from '@/base/identity';
import { formatDate } from '@/base/time';
import { Avatar } from '@/net/student/Avatar';
import { GradientIcon } from '@/ui/GradientIcon';
import { GradientText } from '@/ui/GradientText';
import { Text } from '@/ui/Text';
import { Colors, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { PALE_CUP_COLORS } from '../frame/CupBalance';
import { GameButton } from '../frame/GameButton';
import type { TeamRewardEntry } from './Team';

interface RewardsProps {
  rewards: TeamRewardEntry[];
  hasMate: boolean;
  onInvite(): void;
}

const GOLD = [Colors.dark.goldGrad, Colors.dark.gold];

/** The cups that team-mates have brought. */
export const Rewards = ({ rewards, hasMate, onInvite }: RewardsProps) => (
  <View style={styles.rewards}>
    <View style={styles.head}>
      <GradientIcon name="cup" size={ms(20)} colors={PALE_CUP_COLORS} direction="bottom" />
      <GradientText text="组队奖励" colors={GOLD} style={styles.title} />
    </View>
    {rewards.map(({ relationUsid, relationName, relationAvatar, amount, gmtCreated }, at) => (
      <View key={at} style={styles.reward}>
        <Avatar student={{ usId: relationUsid, avatar: relationAvatar }} size={s(40)} />
        <View style={styles.lines}>
          <Text numberOfLines={1} style={styles.name}>
            {`${baseName(relationName || 'Vane', relationUsid)} 给我助力!`}
          </Text>
          <Text style={styles.date}>{formatDate(gmtCreated)}</Text>
        </View>
        <GradientText text={`+${amount}奖杯`} colors={GOLD} style={styles.amount} />
      </View>
    ))}
    {!rewards.length && (
      <View style={styles.empty}>
        <Text style={styles.name}>{`${hasMate ? '' : '组队'}一起学习，奖杯翻倍不是梦！`}</Text>
        {hasMate ? (
          <Text style={styles.date}>小提示: 组队奖励预计明日到账</Text>
        ) : (
          <GameButton plain size="medium" text="邀请好友组队" onPress={onInvite} />
        )}
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  rewards: { gap: s(12) },
  head: { flexDirection: 'row', alignItems: 'center', gap: s(6) },
  title: { ...Type.title, fontWeight: '700' },
  reward: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(12),
    padding: s(12),
    borderRadius: s(12),
    backgroundColor: 'rgba(255, 255, 255, 0.08)',
  },
  lines: { flex: 1, gap: s(2) },
  name: { ...Type.body, color: Ink.onColor },
  date: { ...Type.tiny, color: 'rgba(255, 255, 255, 0.6)' },
  amount: { ...Type.lead, fontWeight: '700' },
  empty: { alignItems: 'center', gap: s(16), paddingVertical: s(28) },
});
