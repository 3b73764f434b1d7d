// What a page shows while it has nothing to show yet.
import {
  box,
  cloud,
  dot,
  fill,
  form,
  line,
  oval,
  type Picture,
  put,
  shadow,
  sparkle,
  svg,
  text,
  tones,
} from '../kit.ts';
import { otter } from './otter.ts';
import { bubble, letter, microphone, star, tick } from './props.ts';

const folder = 'src/assets/img';

const ground = (...body: string[]) => svg(480, 400, dot(240, 196, 168, '#EAF8F0'), ...body);

/** An open, still empty notebook on which a star is to be put. */
const favorite = ground(
  cloud(84, 116, 0.9, '#DDF1E6'),
  cloud(404, 92, 0.8, '#DDF1E6'),
  shadow(240, 350, 178, 14),
  put(otter({ mood: 'smile', left: 30, right: 120, bust: true }), { x: 240, y: 332, scale: 1.24 }),
  put(
    form(
      'M-150 -60Q-150 -72 -138 -72C-80 -72 -28 -62 0 -42C28 -62 80 -72 138 -72Q150 -72 150 -60V40Q150 52 138 52C80 52 28 56 0 68C-28 56 -80 52 -138 52Q-150 52 -150 40Z',
      tones.green,
      { shade: 8, light: 0 },
    ) +
      fill('M-136 -84C-80 -84 -28 -72 0 -50V54C-28 40 -80 36 -136 38Z', '#FFFDF7') +
      fill('M136 -84C80 -84 28 -72 0 -50V54C28 40 80 36 136 38Z', '#FFF1D6') +
      `<path d="${star(-70, -18, 30)}" fill="none" stroke="#F0DDBB" stroke-width="6" stroke-linejoin="round"/>` +
      line('M32 -26C56 -38 84 -44 112 -46M32 4C56 -8 84 -14 112 -16', '#EFD9B0', 7),
    { x: 240, y: 282 },
  ),
  form(star(392, 176, 34), tones.gold, { shade: 5, light: 3 }),
  sparkle(96, 202, 12, '#FFCE7A'),
);

/** A microphone that waits for a voice. */
const oral = ground(
  shadow(240, 350, 170, 14),
  put(otter({ mood: 'open', left: 20, right: 66 }), { x: 196, y: 346, scale: 1.1 }),
  put(microphone(tones.purple), { x: 330, y: 248, scale: 1.42 }),
  bubble(84, 66, 112, 68, {
    tone: tones.green,
    tail: 'right',
    inner: [-26, 0, 26].map((x) => dot(84 + x, 66, 7, '#FFFFFF')).join(''),
  }),
  letter(400, 100, 26, 'A', tones.coral),
  letter(348, 64, 19, 'b', tones.sky),
  sparkle(418, 200, 11, '#FFCE7A'),
);

/** A plan that is already there. */
const planExist = ground(
  shadow(240, 350, 176, 14),
  put(
    form(box(-98, -240, 196, 246, 24), tones.brown, { shade: 7, light: 4 }) +
      fill(box(-80, -214, 160, 202, 12), '#FFFDF7') +
      form(box(-42, -258, 84, 36, 14), tones.slate, { shade: 4, light: 0 }) +
      [-172, -118, -64].map((y) => tick(-50, y, 17) + line(`M-18 ${y}H56`, '#E6DCC6', 9)).join(''),
    { x: 186, y: 340, turn: -3 },
  ),
  put(otter({ mood: 'happy', left: 96, right: 24 }), { x: 322, y: 346, scale: 1.08 }),
  sparkle(84, 100, 12, '#FFCE7A'),
  sparkle(400, 84, 11, '#9995FF'),
);

/** Rilo waits for the first figures; stands flush on the lower edge. */
const report = svg(
  480,
  340,
  ...[70, 120, 96].map((h, i) =>
    form(box(50 + i * 62, 340 - h, 46, h + 20, 12), [tones.lilac, tones.green, tones.sand][i]!, {
      shade: 6,
      light: 3,
    }),
  ),
  put(otter({ mood: 'think', left: 20, right: 30 }), { x: 318, y: 338, scale: 1.2 }),
  form(oval(144, 112, 52), tones.white, { shade: 6, light: 0 }),
  `<circle cx="144" cy="112" r="46" fill="none" stroke="#FFB43D" stroke-width="8"/>`,
  line('M144 84V114L164 126', '#2B3440', 7),
  line('M404 80Q404 62 422 62Q440 62 440 78Q440 90 422 96V106', '#9995FF', 9) + dot(422, 124, 5.5, '#9995FF'),
  sparkle(60, 90, 11, '#FFCE7A'),
);

/** Of a QR code with the text "请在微信里搜索小程序“穗岚书舟”". The bits of each number are the squares of a row. */
const codeRows =
  '3x92iyn 20c1bup 2vds21p 2vhzbdp 2vkgorh 20gz41t 3xbl6yn hg8w0 25kjqbd 1ke4rh6 9zmafr t37joc 3o7hiy0 3p9fvdq 1c1inl1 388i2rg 32y0n82 2fh8zp9 1gv0yid xoqnfo 30bxrcj 2puxn9u h6aqxf bsnc64 3b1cem7 dqvj3 3xb4spd 20aivq5 2vkukn3 2vczyfw 2vacup0 208ip2s 3xe5301';

const codeSquares = codeRows
  .split(' ')
  .flatMap((row, y) =>
    Array.from(Number.parseInt(row, 36).toString(2).padStart(33, '0'), (bit, x) =>
      bit === '1' ? `M${66 + 9 * x} ${36 + 9 * y}h9v9h-9Z` : '',
    ),
  );

/** Shown until the operator puts the mini program's own code in its place: how to find it by its name. */
const miniProgram = svg(
  430,
  430,
  fill('M0 0H430V430H0Z', '#FFFFFF'),
  `<path d="${codeSquares.join('')}" fill="#2B3440" shape-rendering="crispEdges"/>`,
  form(box(75, 362, 280, 54, 27), tones.green, { shade: 0, light: 0 }),
  text(215, 400, '穗岚书舟', { size: 30, color: '#FFFFFF', full: 0, spacing: 3 }),
);

export const empty: Picture[] = [
  { file: `${folder}/empty/favorite.png`, svg: favorite, width: 600, height: 500 },
  { file: `${folder}/empty/oral_bg.png`, svg: oral, width: 600, height: 500 },
  { file: `${folder}/empty/plan-exist.png`, svg: planExist, width: 600, height: 500 },
  { file: `${folder}/empty/report.png`, svg: report, width: 480, height: 340 },
  { file: `${folder}/mine/qrcode-miniapp.jpg`, svg: miniProgram, width: 430, height: 430 },
];
