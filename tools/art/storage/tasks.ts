// The tasks of a lesson. Each picture is cut to a small disc on a pale gold, purple or red ground:
// one thing in full colours, drawn around (0, 0) and no further from it than 84.
import { openBook } from '../app/guide.ts';
import { head } from '../app/otter.ts';
import { bubble, letter, microphone, sound } from '../app/props.ts';
import { phonetics } from '../app/tiles.ts';
import { box, dot, fill, form, line, type Picture, put, soft, svg, type Tone, text, tones } from '../kit.ts';

const W = '#FFFFFF';
const GREY = '#C3D0DC';

const card = (width: number, height: number, tone: Tone, inner = '', radius = 16) =>
  form(box(-width / 2, -height / 2, width, height, radius), tone, {
    shade: 7,
    light: tone === tones.white ? 0 : 4,
  }) + inner;

const sign = (content: string, size: number, color = W) => text(0, size * 0.36, content, { size, color });

/** Pointing down to its tip at (0, 0). */
const pencil = [
  form(box(-12, -104, 24, 30, 8), tones.coral, { shade: 5, light: 0 }),
  form(box(-12, -90, 24, 66, 3), tones.gold, { shade: 7, light: 4 }),
  fill('M-12 -26H12L2 -2Q0 1 -2 -2Z', '#FFE2AE'),
  fill('M-5 -10H5L2 -2Q0 1 -2 -2Z', '#2B3440'),
].join('');

/** Half a round, with an arrow head at its end. */
const round =
  line('M-62 -14A64 64 0 0 1 44 -46', tones.green[0], 12) +
  fill(soft('62 -24 58 -66 24 -36', 5), tones.green[0]);

const drawings: Record<string, string> = {
  word:
    put(card(84, 104, tones.gold), { x: 24, y: -4, turn: 14 }) +
    put(card(92, 112, tones.green, sign('Aa', 54)), { x: -12, y: 3, turn: -6 }),
  record:
    put(microphone(tones.purple), { y: 2, scale: 1.08 }) +
    line('M-52 -34Q-64 -12 -52 10M52 -34Q64 -12 52 10', tones.lilac[0], 8),
  text:
    card(128, 116, tones.white, line('M-44 -36H44M-44 1H-37M37 1H44M-44 38H14', GREY, 10)) +
    put(card(54, 54, tones.orange, sign('a', 46), 15), { x: 0, y: -1, turn: -8 }),
  role:
    line('M-58 -30Q-70 -4 -58 22M58 -30Q70 -4 58 22', tones.green[0], 9) +
    card(90, 148, tones.ink, fill(box(-36, -64, 72, 126, 13), tones.purple[0]), 21) +
    dot(0, -14, 32, '#FFF6E5') +
    put(head('open'), { y: -12, scale: 0.42 }) +
    dot(0, 40, 13, tones.red[0]) +
    line('M-6 42Q0 37 6 42', W, 5),
  repeat:
    round +
    put(round, { turn: 180 }) +
    form(soft('-38 -16 -20 -16 6 -37 6 37 -20 16 -38 16', 7), tones.orange, { shade: 6, light: 4 }) +
    sound(4, 0, 0.95, tones.orange[0], 2),
  read: put(openBook(tones.purple), { y: 20, scale: 0.7 }) + letter(0, -36, 33, '?', tones.gold),
  ask:
    bubble(-14, -26, 104, 74, {
      tone: tones.sky,
      tail: 'left',
      inner: text(-14, -6, '?', { size: 58, color: W }),
    }) +
    bubble(28, 36, 84, 52, {
      tone: tones.green,
      tail: 'right',
      inner: [8, 28, 48].map((x) => dot(x, 36, 6, W)).join(''),
    }),
  ipa: put(phonetics, { x: -10, y: -4, scale: 0.98 }),
  picread:
    put(
      card(
        124,
        98,
        tones.white,
        fill(box(-52, -39, 104, 76, 9), '#A5DCFF') +
          dot(28, -18, 11, tones.gold[0]) +
          fill('M-52 30L-22 -8L4 22L18 8L52 32V28Q52 37 43 37H-43Q-52 37 -52 28Z', tones.green[0]),
      ),
      { x: -4, y: -14, turn: -4 },
    ) +
    bubble(26, 40, 80, 50, {
      tone: tones.coral,
      tail: 'right',
      inner: line('M4 40H10M22 30V50M36 34V46M50 40H48', W, 7),
    }),
  kidread: put(head('open'), { y: -22, scale: 0.92 }) + put(openBook(), { y: 42, scale: 0.58 }),
  listen:
    line('M-56 18V-4C-56 -76 56 -76 56 -4V18', tones.slate[0], 13) +
    form(box(-74, -2, 36, 66, 17), tones.coral, { shade: 7, light: 4 }) +
    form(box(38, -2, 36, 66, 17), tones.coral, { shade: 7, light: 4 }) +
    line('M-19 22V38M0 8V52M19 18V42', tones.purple[0], 10),
  watch: card(
    136,
    100,
    tones.ink,
    fill(box(-58, -40, 116, 80, 10), tones.sky[0]) +
      fill(soft('-16 -26 26 -3 -16 20', 7), W) +
      line('M-44 29H44', '#E3F5FF', 6) +
      line('M-44 29H-8', tones.gold[0], 6),
    18,
  ),
  transtate:
    put(card(84, 84, tones.coral, sign('文', 54), 20), { x: -24, y: -22, turn: -5 }) +
    put(card(80, 80, tones.white, sign('A', 56, tones.purple[0]), 20), { x: 28, y: 26, turn: 5 }),
  outline:
    line('M-26 0H20M-6 -44V44M-6 -44H20M-6 44H20', tones.slate[0], 7) +
    put(card(52, 52, tones.purple, '', 15), { x: -42 }) +
    [tones.gold, tones.green, tones.coral]
      .map((tone, i) => put(card(56, 30, tone, '', 11), { x: 38, y: (i - 1) * 44 }))
      .join(''),
  write:
    put(card(104, 120, tones.white, line('M-32 -34H32M-32 -10H20M-32 14H-4', GREY, 9)), {
      x: -10,
      y: 2,
      turn: -4,
    }) + put(pencil, { x: 2, y: 44, turn: 36 }),
  select: [-1, 0, 1]
    .map((row) =>
      put(
        row
          ? card(116, 36, tones.white, dot(-38, 0, 8, GREY) + line('M-16 0H36', GREY, 8), 14)
          : card(136, 46, tones.green, line('M-50 1L-42 9L-28 -8', W, 8) + line('M-10 0H44', W, 9), 17),
        { y: row * 48 },
      ),
    )
    .join(''),
  sent: bubble(0, -10, 138, 100, {
    tone: tones.sky,
    tail: 'left',
    inner: line('M-40 -32H40M-40 -10H40M-40 12H6', W, 10),
  }),
};

export const tasks: Picture[] = Object.entries(drawings).map(([name, drawing]) => ({
  file: `sandbox/static/assets/study/action-${name}.png`,
  svg: svg(192, 192, put(drawing, { x: 96, y: 96 })),
  width: 192,
  height: 192,
}));
