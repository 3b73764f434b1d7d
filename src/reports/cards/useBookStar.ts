import { useState } from 'react';
import { apiClient } from '@/net/apiClient';
import { sysStudentModel } from '@/net/models';
import { Notebooks } from '@/practice/Notebooks';
import { toast } from '@/ui/toast';
import type { AnswerCardData, CardKind } from './types';

/** The star of a card. It shows a change at once, and takes back what the back end refuses. */
export function useBookStar(data: AnswerCardData, book: CardKind['book']) {
  // Whether the element is in the book is often known only after the card has shown.
  const [own, setOwn] = useState<boolean>();
  const isOn = own ?? data.isFavorite ?? false;
  async function toggle() {
    setOwn(!isOn);
    if (!(await change(data, book, !isOn))) setOwn(isOn);
  }
  return { isOn, toggle };
}

async function change(data: AnswerCardData, book: CardKind['book'], isAdded: boolean): Promise<boolean> {
  const { action, tbuId = 0, tbcId = '', elementIdx } = data;
  const notebooks = new Notebooks({
    services: { client: apiClient, toast },
    coordinates: () => ({ usId: sysStudentModel.id.getValue() ?? 0, action, tbuId, tbcId }),
    elementIdx: () => elementIdx,
  });
  if (book === '好句本') return notebooks.collect(1, elementIdx, isAdded);
  if (isAdded) return notebooks.addErrorItem({ result: data.result ?? '' });
  const done = await notebooks.cancelErrorItem({ hideTips: true });
  if (done) toast.say('已移出错题本', 3000);
  return done;
}
