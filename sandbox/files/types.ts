import { extname } from 'node:path';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.gif': 'image/gif',
  '.webp': 'image/webp',
  '.mp3': 'audio/mpeg',
  '.m4a': 'audio/mp4',
  '.aac': 'audio/aac',
  '.wav': 'audio/wav',
  '.mp4': 'video/mp4',
  '.pdf': 'application/pdf',
};

/** The recordings of calls have no ending. */
const isWave = (body: Buffer) => body.toString('latin1', 0, 4) === 'RIFF';

export const contentType = (path: string, body: Buffer) =>
  TYPES[extname(path).toLowerCase()] ?? (isWave(body) ? 'audio/wav' : 'application/octet-stream');
