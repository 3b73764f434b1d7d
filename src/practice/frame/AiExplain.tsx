import type { ReactNode } from 'react';
import { SorvaneAi } from '@/net/aiClient';
import { TeacherTalk } from './teacher/TeacherTalk';
import { type TeacherQuestion, teacherRequest } from './teacher/teacherRequest';
import { useTeacherChat } from './teacher/useTeacherChat';

export { aiExplainStyles } from './teacher/styles';

export interface AiExplainProps extends TeacherQuestion {
  /** Runs once, when the pupil closes the panel or refuses the AI consent; the caller takes it away. */
  onClose(): void;
  /** The question as the caller draws it. */
  questionDom: ReactNode;
  /** Whether the pupil's answer was right; a wrong one is looked into at once. */
  success: boolean;
  panelHeightRatio?: number;
}

const prompts = ['解题思路', '知识讲解', '内容拓展', '例题学习'];

/** A talk with the AI teacher about one question. The question is read once, when the panel opens. */
export function AiExplain({ onClose, questionDom, success, panelHeightRatio, ...question }: AiExplainProps) {
  const { chat, isAllowed } = useTeacherChat({
    ask: (entries) => SorvaneAi.post('/api/feedback/teacher', teacherRequest(question, entries)),
    begin: ({ open }) => open(success),
    onRefuse: onClose,
  });
  return (
    <TeacherTalk
      chat={chat}
      visible={isAllowed}
      onClose={onClose}
      subject={questionDom}
      prompts={prompts}
      heightRatio={panelHeightRatio}
    />
  );
}
