/** Between 0 and 1, and always the same for the same numbers. */
export function chance(...numbers: number[]): number {
  const wave = 43758.5 * Math.sin(numbers.reduce((sum, number, at) => sum + number * (12.9 + 37.7 * at), 1));
  return wave - Math.floor(wave);
}
