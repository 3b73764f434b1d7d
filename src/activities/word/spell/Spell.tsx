import { unlessKnown } from '@/practice/activity/ActivityVisit';
import type { ActivityProps } from '@/practice/activity/props';
import { useVisit } from '@/practice/activity/useVisit';
import { VisitNotice } from '@/practice/activity/VisitNotice';
import { loadDefinitions, type WordDefinition } from '@/practice/word/definitions';
import { resumeAt } from './SpellingRound';
import { SpellPage } from './SpellPage';
import { useSpelling } from './useSpelling';

/** The "spell" and "kidSpell" actions. One page lasts for all words, so that the keyboard stays up between them. */
export function Spell(props: ActivityProps) {
  const { visit, status } = useVisit<WordDefinition>(props, {
    definitions: loadDefinitions(),
    shows: unlessKnown,
    resumeAt,
  });
  const spelling = useSpelling(visit);
  return status === 'ready' ? (
    <SpellPage spelling={spelling} />
  ) : (
    <VisitNotice visit={visit} title="单词听写" />
  );
}
