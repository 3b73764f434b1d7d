const SILENCE = -100;
const LOUDEST = 0;

/** The volume of 16 bit little-endian samples in decibels: 0 is full scale. */
export function calculateVolumeDb(samples: Uint8Array): number {
  const view = new DataView(samples.buffer, samples.byteOffset, samples.byteLength);
  const count = samples.length >> 1;
  if (!count) return LOUDEST;
  let energy = 0;
  for (let at = 0; at < count; at++) energy += (view.getInt16(at * 2, true) / 32768) ** 2;
  return energy ? Math.max(SILENCE, 10 * Math.log10(energy / count)) : SILENCE;
}
