import { useEffect, useEffectEvent, useState } from 'react';
import { useStorePart } from '@/base/Store';
import { FooterButton, SetupPage } from '@/ui/page';
import { toast } from '@/ui/toast';
import { BookChoice, BookGroups, bookCatalogue, missingIn } from '../books';
import { coverData } from './plan';
import { goBackWithUpdate, openStep, type StepProps } from './steps';

/** Asks which word book the pupil wants to learn. */
export function BookStep({ adding, plan }: StepProps) {
  const [choice] = useState(() => new BookChoice(bookCatalogue, '词典'));
  const isLoading = useStorePart(choice, ({ loading }) => loading);
  const start = useEffectEvent(() => choice.open(plan));
  useEffect(() => void start(), []);

  function next() {
    const { phrase, tmId, tbId, books } = choice.current();
    const missing = missingIn({ phrase, tmId, tbId });
    if (missing) {
      toast.say(missing, 2000);
      return;
    }
    // Another book has units of its own.
    const tbuId = tbId === plan.tbId ? plan.tbuId : undefined;
    const chosen = coverData({ ...plan, phrase, tmId, tbId, tbuId }, books);
    if (adding) openStep(2, 'add', chosen);
    else goBackWithUpdate(chosen);
  }
  return (
    <SetupPage
      title={`${adding ? '添加' : '修改'}单词书`}
      footer={
        <FooterButton disabled={isLoading} onPress={next}>
          {adding ? '下一步' : '确认'}
        </FooterButton>
      }
    >
      <BookGroups choice={choice} />
    </SetupPage>
  );
}
