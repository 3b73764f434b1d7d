const MODULES = 33;
const PIXELS = 6;
const FRAME = 2;

/** The three corner marks; undefined outside them. */
function cornerMark(column: number, row: number): boolean | undefined {
  const corners = [
    [0, 0],
    [MODULES - 7, 0],
    [0, MODULES - 7],
  ] as const;
  for (const [left, top] of corners) {
    const ring = Math.max(Math.abs(column - left - 3), Math.abs(row - top - 3));
    if (ring <= 4) return ring !== 2 && ring !== 4;
  }
}

/** A picture that looks like the QR code of a text, as Base64 text of a PNG file. Nothing can scan it. */
export function drawQrCode(text: string): string {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = (MODULES + 2 * FRAME) * PIXELS;
  const context = canvas.getContext('2d');
  if (!context) return '';
  context.fillStyle = '#fff';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.fillStyle = '#000';

  let noise = 7;
  for (const character of text) noise = (noise * 31 + character.charCodeAt(0)) >>> 0;
  for (let row = 0; row < MODULES; row++) {
    for (let column = 0; column < MODULES; column++) {
      noise = (Math.imul(noise, 1664525) + 1013904223) >>> 0;
      if (cornerMark(column, row) ?? noise > 0x7fffffff) {
        context.fillRect((column + FRAME) * PIXELS, (row + FRAME) * PIXELS, PIXELS, PIXELS);
      }
    }
  }
  return canvas.toDataURL('image/png').replace(/^.*,/, '');
}
