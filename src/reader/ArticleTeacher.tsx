import { useEffect, useState } from 'react';
import { useStore } from '@/base/Store';
import { apiClient } from '@/net/apiClient';
import { studentId } from '@/net/models';
import { keyValueStore } from '@/platform/keyValueStore';
import { QuestionDom } from '@/practice/frame/QuestionDom';
import type { TeacherChat, TeacherChatEntry } from '@/practice/frame/teacher/TeacherChat';
import { TeacherTalk } from '@/practice/frame/teacher/TeacherTalk';
import { dialogText } from '@/practice/frame/teacher/teacherRequest';
import { useTeacherChat } from '@/practice/frame/teacher/useTeacherChat';
import { KeptTalks, talkKey } from './KeptTalks';

export interface ArticleTeacherProps {
  title?: string;
  /** The whole text in English: the talk is kept under it. */
  text: string;
  /** The request that asks about this text, and what it is to know of it. */
  path: string;
  about?: object;
  onClose(): void;
}

const keptTalks = new KeptTalks(keyValueStore);
const prompts = ['课文大意', '重点词语', '语法讲解', '例题学习'];
/** Milliseconds: a reply about a long text takes the teacher most of a minute. */
const PATIENCE = 60_000;

/** A talk with the AI teacher about a whole text, which goes on where the pupil left it. */
export function ArticleTeacher({ title, text, path, about, onClose }: ArticleTeacherProps) {
  const [key] = useState(() => talkKey(studentId(), text));
  const [isLoading, setLoading] = useState(true);
  const { chat, isAllowed } = useTeacherChat({
    ask(entries) {
      const question = questionOf(entries);
      const request = {
        usId: studentId(),
        ...about,
        question,
        dialog: dialogText(entries),
      };
      return apiClient.post(path, request, { timeout: PATIENCE }).catch(() => null);
    },
    async begin({ resume }) {
      resume(await keptTalks.read(key).catch(() => []));
      setLoading(false);
    },
    onRefuse: onClose,
  });
  useKeeping(chat, key);
  return (
    <TeacherTalk
      chat={chat}
      visible={isAllowed}
      onClose={onClose}
      subject={<QuestionDom asked={{ 课文: title || text }} />}
      prompts={prompts}
      isLoading={isLoading}
    />
  );
}

function questionOf(entries: TeacherChatEntry[]): string {
  const last = entries.at(-1);
  return last && 'user' in last ? last.user : '';
}

/** Keeps the talk after every reply. A question without one isn't kept. */
function useKeeping(chat: TeacherChat, key: string) {
  const { entries, status } = useStore(chat);
  useEffect(() => {
    if (status !== 'empty' || entries.length === 0) return;
    keptTalks.keep(key, entries).catch((error) => console.warn('A talk could not be kept', error));
  }, [entries, status, key]);
}
