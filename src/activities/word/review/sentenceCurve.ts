/** What a pupil sees of the service's raw score for a sentence, or for a word said from memory. */
export const formatSuggestedScore = (raw = 0): number => Math.round(10 * Math.sqrt(Math.max(0, raw)));
