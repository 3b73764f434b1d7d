// Writes the logo of the sign-in page: a drawing in vector text, its lettering turned into outlines.
// node tools/art/app/logo.ts
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import { put, svg, text } from '../kit.ts';
import { boat } from './emblem.ts';

const logo = svg(
  346,
  161,
  put(boat(), { x: 62, y: 116, scale: 0.46 }),
  text(122, 88, '穗岚书舟', { size: 51, color: '#12754A', full: 0, anchor: 'start', spacing: 2 }),
  text(125, 122, '每天一小步，英语好起来', { size: 19.5, color: '#4C7A63', full: 0, anchor: 'start' }),
);

const outlines = new Resvg(logo, { font: { loadSystemFonts: true } })
  .toString()
  .replace(/\s*\n\s*/g, '')
  .replace(/\d+\.\d+/g, (number) => String(Math.round(Number(number) * 100) / 100));
writeFileSync(
  join(import.meta.dirname, '../../../src/assets/img/loginLogo.ts'),
  `/** The app's logo, 346×161; written by tools/art/app/logo.ts. */\nexport const loginSvgXml =\n  '${outlines.replaceAll("'", "\\'")}';\n`,
);
