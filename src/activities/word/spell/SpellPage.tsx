import { View } from 'react-native';
import { isTablet } from '@/base/device';
import { useStudyTime } from '@/practice/activity/useVisit';
import { HeaderPlan } from '@/practice/frame/HeaderPlan';
import { modeLabel } from '@/practice/typing';
import { PreferredOrientationLocker } from '@/ui/preferredOrientation';
import { Text } from '@/ui/Text';
import { Toggle } from '@/ui/Toggle';
import { Ground, Ink, StyleSheet, s, Type } from '@/ui/theme';
import { useAnnounce } from '@/ui/useAnnounce';
import { CompactBody } from './CompactBody';
import { praise } from './Feedback';
import { Footer } from './Footer';
import { HandwritingBody } from './HandwritingBody';
import { HiddenFields } from './HiddenFields';
import { KeyboardBody } from './KeyboardBody';
import { LettersBody } from './LettersBody';
import type { SpellingProps } from './useSpelling';

export function SpellPage({ spelling }: SpellingProps) {
  const { visit, layout, attempt, cups, measure, index, count } = spelling;
  useStudyTime(visit.time.study);
  useAnnounce(attempt.submitted && praise(attempt.correct));
  const isCompact = layout.name === 'compact';
  const hasRow = layout.name === 'phone' || layout.name === 'tablet';
  return (
    <View style={styles.page} onLayout={({ nativeEvent }) => measure('width', nativeEvent.layout.width)}>
      {isTablet && <PreferredOrientationLocker orientation="any" />}
      <HeaderPlan
        title={isCompact ? '拼写' : '单词听写'}
        headerLeft={hasRow ? '听发音，拼写单词' : undefined}
        headerLeftNode={isCompact && !attempt.submitted ? <CompactSwitch spelling={spelling} /> : undefined}
        headerRight={[index + 1, count].join(hasRow ? ' / ' : '/')}
        cupNumber={cups}
        reason={visit.action}
        rewardRemark={isTablet ? '单词听写' : '拼写'}
      />
      <Body spelling={spelling} />
      <HiddenFields spelling={spelling} />
      <Footer spelling={spelling} />
    </View>
  );
}

function Body({ spelling }: SpellingProps) {
  if (spelling.layout.name === 'compact') return <CompactBody spelling={spelling} />;
  if (spelling.mode === 'letters') return <LettersBody spelling={spelling} />;
  if (spelling.mode === 'handwriting') return <HandwritingBody spelling={spelling} />;
  return <KeyboardBody spelling={spelling} />;
}

function CompactSwitch({ spelling: { mode, round } }: SpellingProps) {
  return (
    <View style={styles.switch}>
      <Toggle
        label="切换键盘或字母输入"
        value={mode === 'keyboard'}
        onValueChange={(isOn) => round.selectInputMode(isOn ? 'keyboard' : 'letters')}
      />
      <Text style={styles.switchLabel}>{modeLabel[mode]}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Ground.page },
  switch: { flexDirection: 'row', alignItems: 'center', gap: s(8) },
  switchLabel: { ...Type.label, color: Ink.soft },
});
