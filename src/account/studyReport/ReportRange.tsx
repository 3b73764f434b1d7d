import { View } from 'react-native';
import { Portrait } from '@/net/student/Avatar';
import { IconFont } from '@/ui/IconFont';
import { IconTap } from '@/ui/IconTap';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { hexAlpha, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { type Pupil, pupilName } from './links';

interface PupilRowProps {
  pupil?: Pupil;
  showDate: string;
  /** Chooses other days. Somebody else's report has the days of its link. */
  onChoose?(): void;
}

/** Whose report it is, and of which days. */
export function PupilRow({ pupil, showDate, onChoose }: PupilRowProps) {
  const range = <Text style={styles.range}>{showDate}</Text>;
  return (
    <View style={styles.pupil}>
      <Portrait path={pupil?.avatar} size={ms(40)} style={styles.avatar} />
      <Text numberOfLines={1} style={styles.name}>
        {pupilName(pupil)}
      </Text>
      {onChoose ? (
        <Tap label={`${showDate}，选择日期`} hitSlop={s(8)} onPress={onChoose} style={styles.chooser}>
          {range}
          <IconFont name="arrow-down" size={ms(14)} color={Ink.onColor} />
        </Tap>
      ) : (
        range
      )}
    </View>
  );
}

interface DateBarProps {
  showDate: string;
  onPrevious?(): void;
  onNext?(): void;
}

/** Stays in sight while the report scrolls, and leads to the reports before and after. */
export const DateBar = ({ showDate, onPrevious, onNext }: DateBarProps) => (
  <View style={styles.bar}>
    <Arrow label="上一份报告" icon="left" onPress={onPrevious} />
    <Text style={styles.range}>{showDate}</Text>
    <Arrow label="下一份报告" icon="right" onPress={onNext} />
  </View>
);

const Arrow = ({ label, icon, onPress }: { label: string; icon: string; onPress?(): void }) => (
  <IconTap
    label={label}
    icon={icon}
    size={16}
    color={hexAlpha(Ink.onColor, onPress ? 1 : 0.25)}
    aria-disabled={!onPress}
    disabled={!onPress}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  pupil: { flexDirection: 'row', alignItems: 'center', gap: s(10), paddingVertical: s(4) },
  avatar: { backgroundColor: hexAlpha(Ink.onColor, 0.4) },
  name: { ...Type.title, flex: 1, fontWeight: '600', color: Ink.onColor },
  chooser: { flexDirection: 'row', alignItems: 'center', gap: s(4) },
  range: { ...Type.body, color: Ink.onColor, fontVariant: ['tabular-nums'] },
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: s(44),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: s(24),
    // As the page's ground is at this height.
    backgroundColor: '#34CA99',
  },
});
