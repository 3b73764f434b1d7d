import type { DictationResult } from '@/practice/results';
import type { DictationMode, DictationQuestion } from './protocol/types';

export interface RoundView {
  mode: DictationMode;
  typed: string;
  /** The ids of the blocks, as they were chosen. */
  chosen: readonly number[];
  /** Given while the sentence shows its verdict. */
  result?: DictationResult;
  isSaving: boolean;
  /** The text has changed since it was loaded. */
  hasConflict: boolean;
  message: string;
  /** An answer that found no place in the new text. */
  retained: string;
  /** The sentences whose hint is shown. */
  hinted: readonly number[];
}

/** Before anything is written. */
export const answering = { typed: '', chosen: [], result: undefined, message: '', retained: '' };

/** Whether the answer is whole: with blocks, none may be left. */
export const canSubmit = ({ hasConflict, mode, typed, chosen }: RoundView, { blocks }: DictationQuestion) =>
  !hasConflict && (mode === 'blocks' ? chosen.length === blocks.length : typed.trim() !== '');

export const hasUnsaved = ({ retained, result, typed, chosen }: RoundView) =>
  !!retained || (!result && (typed.trim() !== '' || chosen.length > 0));
