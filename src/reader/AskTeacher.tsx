import { useState } from 'react';
import { elementText } from '@/base/english/texts';
import type { TextbookElement } from '@/base/records';
import { lazyPanel } from '@/practice/frame/lazyPanel';
import { TextTap } from '@/ui/TextTap';
import type { ArticleTeacherProps } from './ArticleTeacher';

const Teacher = lazyPanel(async () => (await import('./ArticleTeacher')).ArticleTeacher);

interface AskTeacherProps extends Pick<ArticleTeacherProps, 'title' | 'path' | 'about'> {
  sentences: TextbookElement[];
}

/** Opens a talk with the AI teacher about the whole text. */
export function AskTeacher({ sentences, ...article }: AskTeacherProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <TextTap label="AI 老师" icon="laoshi1" onPress={() => setOpen(true)} />
      {isOpen && (
        <Teacher
          {...article}
          text={sentences.map(({ content }) => elementText(content)).join(' ')}
          onClose={() => setOpen(false)}
        />
      )}
    </>
  );
}
