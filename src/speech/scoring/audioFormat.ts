/** What the first chunk of a recording looks like. For diagnostics: nothing depends on it. */
export interface AudioFormat {
  detectedFormat: string;
  dataType: string;
  encoding: string;
  sampleRate: number;
  channels: number;
  bitsPerSample: number;
  /** Seconds; 0 when a header tells of the sound that follows. */
  estimatedDuration: number;
}

const SAMPLES = { sampleRate: 16_000, channels: 1, bitsPerSample: 16 };
const BYTES_PER_SECOND = 32_000;
/** Bytes of a WAV file before its samples. */
const HEADER = 44;

export function detectFormat(chunk: Uint8Array): AudioFormat {
  const known = { dataType: 'Uint8Array', encoding: 'binary', ...SAMPLES };
  const estimatedDuration = chunk.length / BYTES_PER_SECOND;
  if (chunk.length < 12) return { ...known, detectedFormat: 'PCM (推断)', estimatedDuration };

  const start = String.fromCharCode(...chunk.subarray(0, 12));
  if (start.startsWith('RIFF') && start.includes('WAVE')) {
    return { ...known, ...readHeader(chunk), detectedFormat: 'WAV', estimatedDuration: 0 };
  }
  const [first, second] = chunk;
  const isMp3 = first === 0xff && (second === 0xfb || second === 0xf3);
  const isAac = first === 0xff && second === 0xf1;
  const detectedFormat = isMp3 ? 'MP3' : isAac ? 'AAC' : 'PCM (原始音频数据)';
  return { ...known, detectedFormat, estimatedDuration };
}

function readHeader(chunk: Uint8Array) {
  if (chunk.length < HEADER) return SAMPLES;
  const view = new DataView(chunk.buffer, chunk.byteOffset, chunk.byteLength);
  return {
    channels: view.getUint16(22, true) || 1,
    sampleRate: view.getUint32(24, true) || 16_000,
    bitsPerSample: view.getUint16(34, true) || 16,
  };
}
