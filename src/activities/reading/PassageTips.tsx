import { useState } from 'react';
import type { TextbookContent } from '@/base/records';
import { MyButton } from '@/practice/frame/MyButton';
import { ReadTips, readPassage } from '@/practice/passage';

/** Opens the passage over its question. */
export function PassageTips({ content }: { content?: TextbookContent }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <MyButton name={isOpen ? 'idea' : 'a-014_tishi'} label="查看短文" onClick={() => setOpen(!isOpen)} />
      <ReadTips show={isOpen} passage={readPassage(content?.tips)} onClose={() => setOpen(false)} />
    </>
  );
}
