import { memo, type ReactNode, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { isTablet } from '@/base/device';
import { Header } from '@/ui/page';
import { Text } from '@/ui/Text';
import { Ground, hexAlpha, ms, StyleSheet, s, Type } from '@/ui/theme';
import { CupBadge } from './CupBadge';
import { useCupCredit } from './useCupCredit';

export interface HeaderPlanProps {
  title?: string;
  /** What to do, or what the content is called. */
  headerLeft?: string;
  /** In place of `headerLeft`; not on a turned tablet. */
  headerLeftNode?: ReactNode;
  /** How far the pupil is, such as "3/12". */
  headerRight?: string;
  /** Cups that the element on screen has just earned. Each change to another number credits that many. */
  cupNumber?: number;
  /** Cups of an earlier answer, which were credited then. */
  oldCups?: number;
  /** The action that earns the cups. */
  reason?: string;
  /** Kept with the cups in place of the title. */
  rewardRemark?: string;
  /** At the right end of the bar. */
  rightNode?: ReactNode;
}

/** The top of every activity. */
export const HeaderPlan = memo(function HeaderPlan(props: HeaderPlanProps) {
  const { cupNumber = 0, oldCups, reason, rewardRemark, title } = props;
  useCupCredit(cupNumber, { reason, remark: rewardRemark ?? title });
  const { width, height } = useWindowDimensions();
  const Shown = isTablet && width > height ? TurnedHeader : UprightHeader;
  return <Shown {...props} cupNumber={cupNumber || oldCups} />;
});

/** Both sides are as wide as what stands at the right, so that the title stays in the middle. */
function useEvenSides(rightNode: ReactNode) {
  const [width, setWidth] = useState(0);
  if (!rightNode) return undefined;
  const side = width ? { width } : styles.evenSide;
  const right = (
    <View onLayout={({ nativeEvent }) => setWidth(Math.ceil(nativeEvent.layout.width))}>{rightNode}</View>
  );
  return { right, leftStyle: side, rightStyle: [side, styles.end] };
}

function UprightHeader({
  title,
  headerLeft,
  headerLeftNode,
  headerRight,
  cupNumber,
  rightNode,
}: HeaderPlanProps) {
  const sides = useEvenSides(rightNode);
  return (
    <View style={styles.upright}>
      <Header
        title={title}
        hairline={false}
        center={cupNumber ? <CupBadge key={cupNumber} count={cupNumber} /> : undefined}
        {...sides}
      />
      {!!(headerLeftNode || headerLeft || headerRight) && (
        <View style={styles.row}>
          {headerLeftNode ?? (
            <Text numberOfLines={2} style={styles.task}>
              {headerLeft}
            </Text>
          )}
          <Text style={styles.progress}>{headerRight}</Text>
        </View>
      )}
    </View>
  );
}

function TurnedHeader({ title, headerLeft, headerRight, cupNumber, rightNode }: HeaderPlanProps) {
  const sides = useEvenSides(rightNode);
  return (
    <Header
      style={styles.turned}
      center={
        <View style={styles.centre}>
          <Text role="heading" numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          {!!headerLeft && (
            <Text numberOfLines={1} style={[styles.task, styles.shrinking]}>
              {headerLeft}
            </Text>
          )}
          {!!cupNumber && <CupBadge key={cupNumber} count={cupNumber} />}
        </View>
      }
      right={
        <Text numberOfLines={1} style={styles.progress}>
          {headerRight}
        </Text>
      }
      rightStyle={[styles.turnedRight, styles.end]}
      {...sides}
    />
  );
}

const styles = StyleSheet.create({
  upright: { zIndex: 1, backgroundColor: Ground.page, boxShadow: '0 4px 10px rgba(17, 24, 28, 0.05)' },
  evenSide: { width: undefined, flex: 1 },
  end: { alignItems: 'flex-end' },
  row: {
    minHeight: s(36),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: s(12),
    paddingHorizontal: s(20),
    paddingBottom: s(4),
  },
  task: { ...Type.label, flexShrink: 1, color: hexAlpha('#000000', 0.5) },
  progress: { ...Type.label, fontWeight: '600', color: '#676464' },
  turned: { zIndex: 1, boxShadow: '0 4px 10px rgba(17, 24, 28, 0.05)' },
  centre: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: s(10) },
  title: { flexShrink: 1, fontSize: ms(17), lineHeight: ms(24), fontWeight: '600', color: '#1e1e1e' },
  shrinking: { flexShrink: 2 },
  turnedRight: { width: 'auto', minWidth: ms(40) },
});
