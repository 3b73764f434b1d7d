import { lettersAndNumbers, normalizeTypography } from './words';

/** What of a typed answer counts: its letters, digits and "×" and "÷", not its spaces and punctuation. */
export function stripNoise(text = '', caseSensitive = false): string {
  const plain = text.replace(/[！-～]/g, (wide) => String.fromCharCode(wide.charCodeAt(0) - 0xfee0));
  return (caseSensitive ? plain : plain.toLowerCase()).replace(/[^a-zA-Z0-9\u00c0-\u024f\u4e00-\u9fa5]/g, '');
}

/** Whether the pupil has typed the expected answer. */
export function answersMatch(answer = '', expected = '', caseSensitive = false): boolean {
  const [given, wanted] = [stripNoise(answer, caseSensitive), stripNoise(expected, caseSensitive)];
  return given || wanted ? given === wanted : answer === expected;
}

/** What was typed on a keyboard without accents, with those of the expected answer, letter by letter. */
export function withAccents(typed: string, expected: string): string {
  const letters = lettersAndNumbers(normalizeTypography(expected)).values();
  return Array.from(typed, (char) => {
    if (lettersAndNumbers(char).length === 0) return char;
    const [plain = '', ...accents] = (letters.next().value ?? '').normalize('NFD');
    const isSame = plain.toLowerCase() === char.toLowerCase();
    return isSame ? (char + accents.join('')).normalize('NFC') : char;
  }).join('');
}
