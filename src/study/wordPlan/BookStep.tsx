import { useEffect, useEffectEvent, useState } from 'react';
import { FooterButton, SetupPage } from '@/ui/page';
import { toast } from '@/ui/toast';
import { BookChoice, BookGroups, bookCatalogue, missingIn } from '../books';
import { withBook } from './plan';
import { openStep, returnPlan, type StepProps } from './steps';

/** Which word book to learn. */
export function BookStep({ adding, plan }: StepProps) {
  const [choice] = useState(() => new BookChoice(bookCatalogue, '词典'));
  const start = useEffectEvent(() => choice.open(plan));
  useEffect(() => void start(), []);

  function next() {
    const { phrase, tmId, tbId, books } = choice.current();
    const missing = missingIn({ phrase, tmId, tbId });
    if (missing) {
      toast.show({ text: missing, duration: 2000, showIndicator: false });
      return;
    }
    // Another book has units of its own.
    const tbuId = tbId === plan.tbId ? plan.tbuId : undefined;
    const chosen = withBook({ ...plan, phrase, tmId, tbId, tbuId }, books);
    if (adding) openStep(2, 'add', chosen);
    else returnPlan(chosen);
  }
  return (
    <SetupPage
      title={`${adding ? '添加' : '修改'}单词书`}
      footer={<FooterButton onPress={next}>{adding ? '下一步' : '确认'}</FooterButton>}
    >
      <BookGroups choice={choice} />
    </SetupPage>
  );
}
