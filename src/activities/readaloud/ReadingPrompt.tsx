import { SpokenPrompt } from '@/practice/speaking/SpokenPrompt';
import type { Spoken } from '@/practice/speaking/useSpoken';

interface ReadingPromptProps {
  spoken: Spoken;
  isAgain?: boolean;
  /** What the pupil shall do with the sentence. */
  ask: string;
}

/** What the pupil does now, until the sentence has a score. */
export const ReadingPrompt = ({ spoken, isAgain, ask }: ReadingPromptProps) => (
  <SpokenPrompt {...spoken} isAgain={isAgain} ask={ask} turn={ask} unheard="没听清楚，请再说一次" />
);
