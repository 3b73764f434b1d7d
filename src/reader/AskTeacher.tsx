import { useState } from 'react';
import { elementText } from '@/base/english/texts';
import type { TextbookElement } from '@/base/records';
import { lazyPanel } from '@/practice/frame/lazyPanel';
import { TextTap } from '@/ui/TextTap';
import type { ArticleTeacherProps } from './ArticleTeacher';

const Teacher = lazyPanel(async () => (await import('./ArticleTeacher')).ArticleTeacher);

interface AskTeacherProps extends Pick<ArticleTeacherProps, 'title' | 'path' | 'about'> {
  sentences: TextbookElement[];
  /** Ends what is heard of the text: the teacher speaks, too. */
  silence(): void;
}

/** Opens a talk with the AI teacher about the whole text. */
export function AskTeacher({ sentences, silence, ...article }: AskTeacherProps) {
  const [isOpen, setOpen] = useState(false);
  function open() {
    silence();
    setOpen(true);
  }
  return (
    <>
      <TextTap label="AI 老师" icon="laoshi1" onPress={open} />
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
