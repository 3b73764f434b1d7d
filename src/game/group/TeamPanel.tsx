/*
 * Sets studying alone beside studying in a team, so that the pupil can compare what each one
 * earns. The panel holds no state: `mate` decides whether the place beside the pupil shows the
 * team-mate, whose tap asks to leave, or a dashed circle that asks to invite. Both taps only call
 * back, and the picture changes once the parent hands down another `mate`. The pupil's own face
 * comes from the stored student, not from a prop.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { baseName } from '@/base/identity';
import { Avatar } from '@/net/student/Avatar';
import { storedStudent } from '@/net/student/students';
import { GradientIcon } from '@/ui/GradientIcon';
import { IconFont } from '@/ui/IconFont';
import { Picture } from '@/ui/Picture';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Colors, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { PALE_CUP_COLORS } from '../frame/CupBalance';
import { cardPath } from '../records';
import type { TeamMate } from './Team';

interface TeamPanelProps {
  /**
   * Null and undefined look alike here: both give the invitation. A parent that passes undefined
   * while the team is unknown therefore shows the pupil as having no team-mate.
   */
  mate?: TeamMate | null;
  onInvite(): void;
  /**
   * Called at the first tap on the team-mate. The panel asks for no confirmation, so a caller that
   * wants one has to ask for it.
   */
  onLeave(): void;
}

/**
 * Shared by the faces and the dashed invitation, whose radius is half of it: the circle takes the
 * same room as the face that replaces it.
 */
const SIZE = s(48);

/** What a pupil earns alone, and what in a team. */
export function TeamPanel({ mate, onInvite, onLeave }: TeamPanelProps) {
  // One element that stands in both halves. React mounts it separately in each place.
  const me = (
    <Member name="我">
      <Avatar student={storedStudent()} size={SIZE} />
    </Member>
  );
  return (
    <View style={styles.panel}>
      <View style={styles.alone}>
        <Text style={styles.title}>独自学习</Text>
        <View style={styles.members}>{me}</View>
        <Text style={styles.caption}>仅获个人奖杯</Text>
      </View>
      <View style={styles.divider} />
      <View style={styles.together}>
        <Text style={styles.title}>组队学习</Text>
        <View style={styles.members}>
          <Picture path={cardPath('group-arrow.png')} style={styles.arrow} />
          {me}
          <IconFont name="add" size={ms(18)} color={Colors.dark.gold} style={styles.plus} />
          {mate ? (
            <Member name={baseName(mate.name || 'Vane', mate.usId)}>
              <Tap label={`解除和${mate.name || '好友'}的组队`} onPress={onLeave}>
                <Avatar student={mate} size={SIZE} />
                <View style={styles.badge}>
                  <IconFont name="close" size={ms(9)} color={Ink.onColor} />
                </View>
              </Tap>
            </Member>
          ) : (
            <Member name={'\u3000'}>
              <Tap label="邀请好友" onPress={onInvite} style={styles.invite}>
                <Text style={styles.inviteText}>{'邀请\n好友'}</Text>
              </Tap>
            </Member>
          )}
        </View>
        <Text style={styles.caption}>同天学习,都可获得个人+好友奖杯之和</Text>
      </View>
    </View>
  );
}

/**
 * The fixed width and the single line of text keep a long name from pushing its neighbours away.
 * The invitation passes a wide space as its name, which keeps that line's height, so that its
 * column lines up with the others.
 */
const Member = ({ name, children }: { name: string; children: ReactNode }) => (
  <View style={styles.member}>
    <GradientIcon name="cup" size={ms(18)} colors={PALE_CUP_COLORS} direction="bottom" />
    {children}
    <Text numberOfLines={1} style={styles.name}>
      {name}
    </Text>
  </View>
);

const { gold, goldGrad } = Colors.dark;

/**
 * The halves share the width as 1 to 2. The arrow lies outside the row's flow: 12% on the left and
 * 76% of width leave 12% on the right, which centres it over the members.
 */
const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    paddingVertical: s(16),
    borderRadius: s(16),
    borderWidth: 1,
    borderColor: 'rgba(255, 206, 122, 0.35)',
    backgroundColor: 'rgba(29, 27, 64, 0.85)',
  },
  alone: { flex: 1, alignItems: 'center', gap: s(12) },
  // Its caption fits on one line.
  together: { flex: 2, alignItems: 'center', gap: s(12) },
  divider: { width: 1, backgroundColor: 'rgba(255, 255, 255, 0.15)' },
  title: { ...Type.lead, fontWeight: '600', color: goldGrad },
  members: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: s(4),
    paddingTop: s(14),
  },
  arrow: { position: 'absolute', top: 0, alignSelf: 'center', left: '12%', width: '76%', height: s(24) },
  plus: { marginTop: s(4) },
  member: { width: s(72), alignItems: 'center', gap: s(6) },
  name: { ...Type.tiny, textAlign: 'center', color: Ink.onColor },
  badge: {
    position: 'absolute',
    top: -s(2),
    right: -s(4),
    padding: s(4),
    borderRadius: s(10),
    backgroundColor: 'rgba(0, 0, 0, 0.75)',
  },
  invite: {
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    borderWidth: s(1),
    borderStyle: 'dashed',
    borderColor: gold,
    alignItems: 'center',
    justifyContent: 'center',
  },
  inviteText: { ...Type.tiny, textAlign: 'center', color: gold },
  caption: { ...Type.tiny, textAlign: 'center', color: 'rgba(255, 255, 255, 0.7)' },
});
