import { useRef, useState } from 'react';
import type { Practice } from '@/practice/Practice';

/** Asks before it deletes a lesson's results, and closes the report only once they are gone. */
export function useRestudy(practice: Practice, onClose: () => void) {
  const isLocked = useRef(false);
  const [isResetting, setResetting] = useState(false);
  const { alert } = practice.services;

  async function reset() {
    // Two quick presses can open the question twice.
    if (isLocked.current) return;
    isLocked.current = true;
    setResetting(true);
    if (await practice.restudyAction()) {
      onClose();
      return;
    }
    isLocked.current = false;
    setResetting(false);
    alert('重新练习失败', '请重试');
  }

  function restudy() {
    if (isLocked.current) return;
    alert('重新练习', '将删除现有成绩，重新进行评分', [
      { text: '取消', style: 'cancel' },
      { text: '确定删除', onPress: () => void reset() },
    ]);
  }

  return { isResetting, restudy };
}
