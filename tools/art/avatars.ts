// The portraits a pupil can have, and the picture that goes with a shared link.

import { boat } from './app/emblem.ts';
import { head as otterHead } from './app/otter.ts';
import { cloud, dot, fill, form, type Picture, put, soft, svg, type Tone, tones } from './kit.ts';
import { childHead, type Look } from './people.ts';
import {
  catHead,
  dogHead,
  elephantHead,
  monkeyHead,
  pandaHead,
  rabbitHead,
  tigerHead,
} from './words/animals.ts';

/** Head and shoulders; a round cut of the square keeps the whole face. */
function portrait(
  ground: string,
  halo: string,
  head: string,
  shoulders: Tone,
  { scale = 1.25, y = 122 } = {},
): string {
  return svg(
    256,
    256,
    fill('M0 0H256V256H0Z', ground),
    dot(128, 122, 104, halo),
    form(soft('84 168 172 168 214 216 218 290 38 290 42 216', 34), shoulders, { shade: 9, light: 5 }),
    put(head, { x: 128, y, scale }),
  );
}

const kid = (ground: string, halo: string, look: Look & { shirt: Tone }) =>
  portrait(ground, halo, childHead(look), look.shirt, { scale: 1.22, y: 126 });

const portraits = [
  portrait('#FFCE7A', '#FFE2AE', catHead(), ['#A3AEC2', '#8290A8', '#C5CEDC'], { y: 130 }),
  portrait('#6CC5FF', '#A5DCFF', dogHead(), tones.red),
  kid('#FFB3AE', '#FFD9D6', { style: 'tails', shirt: tones.green, laughing: true }),
  portrait('#3BC97C', '#8FE3B5', pandaHead(), tones.ink),
  kid('#9995FF', '#C3C0FF', { style: 'short', shirt: tones.gold }),
  portrait('#FF8684', '#FFB3AE', rabbitHead(), tones.sky, { scale: 1.1, y: 150 }),
  kid('#A5DCFF', '#D6F0FF', { style: 'cap', shirt: tones.red, laughing: true }),
  portrait('#16D0AE', '#83E8D5', tigerHead(), ['#FF9F2E', '#EE7F0C', '#FFC069']),
  portrait('#FFE08A', '#FFF1C9', monkeyHead(), tones.purple),
  kid('#7BE0A8', '#C9F2DC', { style: 'bob', shirt: tones.purple, glasses: true }),
  portrait('#FFB43D', '#FFE2AE', elephantHead(), tones.mint, { scale: 1.12, y: 116 }),
  portrait('#7169FF', '#9995FF', otterHead(), tones.green, { scale: 1.2 }),
];

const share = svg(
  300,
  300,
  fill('M0 0H300V300H0Z', '#CDEBFF'),
  dot(150, 138, 112, '#FFF1CF'),
  cloud(48, 72, 0.6),
  cloud(254, 98, 0.5),
  put(boat(), { x: 150, y: 206, scale: 0.84 }),
  fill(`M-20 236${'q15 -12 30 0t30 0'.repeat(6)}V300H-20Z`, '#6CC5FF'),
  fill(`M-35 262${'q15 -12 30 0t30 0'.repeat(6)}V300H-35Z`, '#3FA5E8'),
);

export const pictures: Picture[] = [
  ...portraits.map((drawing, i) => ({
    file: `sandbox/static/assets/avatar/${i + 1}.jpg`,
    svg: drawing,
    width: 256,
    height: 256,
  })),
  { file: 'sandbox/static/assets/share-logo.jpg', svg: share, width: 300, height: 300 },
];
