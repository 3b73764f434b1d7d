// Renders the illustrations into the files the app and the sandbox serve.
// node tools/art/render.ts [filter]   only the pictures whose file name contains the filter
import { existsSync } from 'node:fs';
import { mkdir, writeFile } from 'node:fs/promises';
import { dirname, extname, join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import sharp from 'sharp';
import type { Picture } from './kit.ts';

const root = join(import.meta.dirname, '../..');

async function encode(picture: Picture): Promise<Buffer> {
  const drawing = new Resvg(picture.svg, {
    // Drawn at twice the size and scaled down: the edges of clipped shapes come out cleaner.
    fitTo: { mode: 'width', value: picture.width * 2 },
    font: { loadSystemFonts: picture.svg.includes('<text') },
  }).render();
  const image = sharp(drawing.asPng()).resize(picture.width, picture.height);
  switch (extname(picture.file)) {
    case '.webp':
      return image
        .webp({ quality: picture.quality ?? 80, alphaQuality: 90, effort: 6, smartSubsample: true })
        .toBuffer();
    case '.jpg':
      return image.flatten({ background: '#FFFFFF' }).jpeg({ quality: 86, mozjpeg: true }).toBuffer();
    case '.png':
      return image.png({ compressionLevel: 9, palette: true, quality: 95, effort: 10 }).toBuffer();
    default:
      throw new Error(`No encoder for ${picture.file}`);
  }
}

const lists = ['words/index.ts', 'books.ts', 'avatars.ts', 'app/index.ts', 'storage/index.ts'];
const filter = process.argv[2] ?? '';
let count = 0;
for (const list of lists) {
  const module = join(import.meta.dirname, list);
  if (!existsSync(module)) continue;
  const { pictures }: { pictures: Picture[] } = await import(module);
  for (const picture of pictures.filter(({ file }) => file.includes(filter))) {
    const target = join(root, picture.file);
    await mkdir(dirname(target), { recursive: true });
    await writeFile(target, await encode(picture));
    count++;
  }
}
console.log(`${count} pictures rendered`);
