import type { PracticeServices } from '@/practice/services';

const unsaved = { message: '当前句子或保留的答案尚未提交。', stay: '继续作答' };

const questions = {
  next: {
    title: '保留的答案尚未提交',
    message: '继续将放弃这份保留的答案。',
    stay: '继续查看',
    go: '放弃并继续',
    isLoss: true,
  },
  previous: { ...unsaved, title: '返回上一句？', go: '上一句', isLoss: false },
  leave: { ...unsaved, title: '离开课文默写？', go: '离开', isLoss: true },
};

/** Asks before an answer would be lost with the next step. */
export function askFirst({ alert }: PracticeServices, step: keyof typeof questions, act: () => void) {
  const { title, message, stay, go, isLoss } = questions[step];
  alert(title, message, [
    { text: stay, style: 'cancel' },
    { text: go, style: isLoss ? 'destructive' : 'default', onPress: act },
  ]);
}
