/** What activities ask about texts and scores, without a toolkit or a network. */
export { actionType, wordType } from './actions';
export { coverPageData, formatTemplate } from './layoutPages';
export { formatPhoneticToTx, formatPhoneticToUk, splitPhonetics } from './phonetics';
export {
  calculateWordReadingTime,
  extractWords,
  normalizeSymbols,
  readSpeedLevel,
} from './readingTexts';
export { formatEvaluation, type WordAccuracy } from './scoredWords';
