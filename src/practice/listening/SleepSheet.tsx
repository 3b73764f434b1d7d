import { useState } from 'react';
import { RadioButton } from '@/ui/RadioButton';
import { StyleSheet, s } from '@/ui/theme';
import { UnionModal } from '@/ui/UnionModal';

interface SleepSheetProps {
  isOpen: boolean;
  onClose(): void;
  /** Seconds; 0 takes the timer away. */
  onChoose(seconds: number): void;
}

const options = [
  { label: '15分钟后', value: 15 * 60 },
  { label: '30分钟后', value: 30 * 60 },
  { label: '60分钟后', value: 60 * 60 },
  { label: '关闭定时', value: 0 },
];

/** After what time the sound stops by itself. */
export function SleepSheet({ isOpen, onClose, onChoose }: SleepSheetProps) {
  const [seconds, choose] = useState(15 * 60);
  return (
    <UnionModal
      visible={isOpen}
      title="定时关闭"
      showClose
      showCancel={false}
      confirmText="确定"
      onClose={onClose}
      onConfirm={() => {
        onChoose(seconds);
        onClose();
      }}
      childrenStyle={styles.options}
    >
      <RadioButton label="定时关闭" data={options} value={seconds} onChange={choose} />
    </UnionModal>
  );
}

const styles = StyleSheet.create({ options: { paddingHorizontal: s(20), paddingVertical: s(12) } });
