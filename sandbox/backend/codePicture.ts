import { createHash } from 'node:crypto';
import { crc32, deflateSync } from 'node:zlib';

const CELLS = 30;
const PIXELS = 8;
const SIZE = CELLS * PIXELS;

function chunk(type: string, data: Buffer): Buffer {
  const body = Buffer.concat([Buffer.from(type), data]);
  const [length, check] = [Buffer.alloc(4), Buffer.alloc(4)];
  length.writeUInt32BE(data.length);
  check.writeUInt32BE(crc32(body));
  return Buffer.concat([length, body, check]);
}

/** A PNG picture that looks like the code of a text: a disc of dots. Nothing can scan it. */
export function codePicture(text: string): Buffer {
  const bits = createHash('sha512').update(text).digest();
  const isDark = (x: number, y: number) => {
    const [column, row] = [Math.floor(x / PIXELS), Math.floor(y / PIXELS)];
    const radius = Math.hypot(column - CELLS / 2 + 0.5, row - CELLS / 2 + 0.5);
    if (radius > CELLS / 2 || radius < CELLS / 6) return radius < CELLS / 9;
    const bit = column * CELLS + row;
    const dot = Math.hypot((x % PIXELS) - PIXELS / 2 + 0.5, (y % PIXELS) - PIXELS / 2 + 0.5);
    return dot < PIXELS / 2 && ((bits[(bit >> 3) % bits.length] ?? 0) >> (bit & 7)) % 2 === 1;
  };
  // Each line of grey pixels has its filter, none, in front.
  const lines = Array.from({ length: SIZE }, (_, y) =>
    Buffer.from([0, ...Array.from({ length: SIZE }, (_, x) => (isDark(x, y) ? 0 : 255))]),
  );
  const header = Buffer.alloc(13);
  header.writeUInt32BE(SIZE, 0);
  header.writeUInt32BE(SIZE, 4);
  header[8] = 8;
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(Buffer.concat(lines))),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}
