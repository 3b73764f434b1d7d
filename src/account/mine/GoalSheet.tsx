import { useState } from 'react';
import { View } from 'react-native';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Ground, Ink, Radius, StyleSheet, s, Type } from '@/ui/theme';
import { UnionModal } from '@/ui/UnionModal';
import { useAfterClosing } from '@/ui/useAfterClosing';
import { DEFAULT_GOAL, GOAL_OPTIONS } from '../dailyGoal';

interface GoalSheetProps {
  isOpen: boolean;
  goal: number;
  onClose(): void;
  /** Told only of another goal, once the sheet is gone. */
  onChoose(minutes: number): void;
}

/** Asks how long the pupil wants to study a day. */
export function GoalSheet({ isOpen, goal, onClose, onChoose }: GoalSheetProps) {
  const [chosen, setChosen] = useState<number>();
  const { afterClosing, closing } = useAfterClosing();
  const selected = chosen ?? goal;
  function close() {
    onClose();
    setChosen(undefined);
  }
  function confirmPicker() {
    if (selected !== goal) afterClosing(() => onChoose(selected));
    close();
  }
  return (
    <UnionModal
      {...closing}
      visible={isOpen}
      title="设置每日打卡目标"
      after="达到目标时长即自动打卡 · 首页今日目标同步"
      showCancel={false}
      footerSize="large"
      onClose={close}
      onConfirm={confirmPicker}
    >
      <View role="radiogroup" aria-label="每日打卡目标" style={styles.options}>
        {GOAL_OPTIONS.map((minutes) => {
          const isChosen = minutes === selected;
          return (
            <Tap
              key={minutes}
              label={`${minutes}分钟`}
              role="radio"
              aria-checked={isChosen}
              onPress={() => setChosen(minutes)}
              style={[styles.option, isChosen && styles.chosen]}
            >
              <Text style={[styles.minutes, isChosen && styles.chosenText]}>{minutes}</Text>
              <Text style={[styles.unit, isChosen && styles.chosenText]}>
                {minutes === DEFAULT_GOAL ? '默认' : '分钟'}
              </Text>
            </Tap>
          );
        })}
      </View>
    </UnionModal>
  );
}

const styles = StyleSheet.create({
  options: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    rowGap: s(12),
    paddingHorizontal: s(20),
    paddingVertical: s(12),
  },
  option: {
    width: '23%',
    alignItems: 'center',
    paddingVertical: s(10),
    borderRadius: s(Radius.default),
    borderWidth: 1.5,
    borderColor: 'transparent',
    backgroundColor: Ground.quiet,
  },
  chosen: { borderColor: Ink.tint, backgroundColor: Ground.tint },
  minutes: { ...Type.heading, fontWeight: '600', color: Ink.strong },
  unit: { ...Type.tiny, color: Ink.muted },
  chosenText: { color: Ink.tint },
});
