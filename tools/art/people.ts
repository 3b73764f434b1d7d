// The children of the pictures, and the grandfather of the reader series.
import {
  BLUSH,
  blob,
  dot,
  eye,
  fill,
  form,
  INK,
  line,
  oval,
  put,
  soft,
  sparkle,
  type Tone,
  tones,
} from './kit.ts';

export type Look = {
  hair?: Tone;
  style?: 'short' | 'bob' | 'tails' | 'buns' | 'cap' | 'old';
  shirt?: Tone;
  skin?: Tone;
  glasses?: boolean;
  laughing?: boolean;
  /** Where the hands are, from the shoulders. */
  left?: readonly [number, number];
  right?: readonly [number, number];
};

const BLACK: Tone = ['#3B3440', '#29232E', '#5B5263'];
const SKIN: Tone = ['#FFDCBE', '#F6C39D', '#FFEAD8'];

/** A head of about 120 wide around (0, 0). */
export function childHead({
  hair = BLACK,
  style = 'short',
  skin = SKIN,
  glasses = false,
  laughing = false,
  shirt = tones.red,
}: Look = {}): string {
  const both = (draw: (side: number) => string) => draw(-1) + draw(1);
  const skull = blob('0 -48 38 -40 53 0 43 34 0 49 -43 34 -53 0 -38 -40');
  const behind = {
    short: '',
    old: '',
    cap: '',
    bob: form(blob('0 -66 46 -54 66 -8 64 38 40 50 0 44 -40 50 -64 38 -66 -8 -46 -54'), hair, {
      shade: 6,
      light: 4,
    }),
    tails: both(
      (s) =>
        form(
          blob([
            [s * 52, -26],
            [s * 82, -34],
            [s * 92, 4],
            [s * 76, 40],
            [s * 66, 8],
          ]),
          hair,
          { shade: 5, light: 3 },
        ) + dot(s * 58, -24, 8, shirt[0]),
    ),
    buns: both(
      (s) =>
        form(oval(s * 38, -56, 20), hair, { shade: 5, light: 3 }) + fill(oval(s * 32, -44, 13, 7), shirt[0]),
    ),
  }[style];
  const full =
    'M-57 6C-64 -42 -36 -66 0 -66C36 -66 64 -42 57 6C48 -4 43 -14 40 -25C18 -15 -12 -16 -30 -27C-38 -14 -46 -2 -57 6Z';
  const tousled =
    'M-57 2C-64 -38 -40 -62 -8 -64Q-2 -76 10 -74Q6 -68 8 -65C38 -62 62 -40 57 2C50 -4 46 -12 43 -22L30 -14L22 -27L6 -14L-4 -28L-20 -15L-28 -28C-38 -18 -46 -6 -57 2Z';
  const above = {
    short: form(tousled, hair, { shade: 5, light: 4 }),
    old:
      both((s) =>
        form(
          blob([
            [s * 46, -34],
            [s * 60, -18],
            [s * 60, 8],
            [s * 50, 10],
            [s * 46, -12],
          ]),
          hair,
          { shade: 3, light: 0 },
        ),
      ) + line('M-33 -20Q-24 -26 -15 -20M15 -20Q24 -26 33 -20', hair[0], 6),
    cap:
      form('M-57 -14C-60 -50 -34 -68 0 -68C34 -68 60 -50 57 -14Q0 -32 -57 -14Z', shirt, {
        shade: 6,
        light: 4,
      }) +
      form('M-60 -18Q0 -44 60 -18Q66 -4 54 -8Q0 -26 -54 -8Q-66 -4 -60 -18Z', [shirt[1], shirt[1], shirt[0]], {
        shade: 0,
        light: 3,
      }) +
      sparkle(0, -48, 11, '#FFFFFF'),
    bob: form(full, hair, { shade: 4, light: 4 }),
    tails: form(full, hair, { shade: 4, light: 4 }),
    buns: form(full, hair, { shade: 4, light: 4 }),
  }[style];
  const mouth = laughing
    ? fill('M-13 20Q0 25 13 20Q12 36 0 36Q-12 36 -13 20Z', '#8F3B3B') +
      fill('M-7 33Q0 27 7 33Q4 36 0 36Q-4 36 -7 33Z', BLUSH)
    : line('M-9 22Q0 31 9 22', INK, 3.6);
  return [
    behind,
    both((s) => form(oval(s * 53, 4, 10), skin, { shade: 3, light: 0 })),
    form(skull, skin, { shade: 6, light: 0 }),
    both((s) => fill(oval(s * 34, 17, 9, 6), BLUSH, 0.5)),
    both((s) => eye(s * 22, 1, 7.5)),
    glasses
      ? both(
          (s) =>
            `<circle cx="${s * 22}" cy="1" r="16" fill="#FFFFFF" fill-opacity=".25" stroke="${tones.purple[0]}" stroke-width="4.5"/>`,
        ) + line('M-6 0Q0 -4 6 0', tones.purple[0], 4.5)
      : '',
    dot(0, 12, 2.6, skin[1]),
    style === 'old'
      ? fill('M-34 22C-20 14 20 14 34 22C36 48 18 64 0 64C-18 64 -36 48 -34 22Z', hair[0]) +
        line('M-9 27Q0 34 9 27', INK, 3.6)
      : mouth,
    above,
  ].join('');
}

/** A child who stands on y = 84 and is about 180 high. */
export function child(look: Look = {}): string {
  const { shirt = tones.red, skin = SKIN, left = [-20, 30], right = [20, 30] } = look;
  const arm = (x: number, [dx, dy]: readonly [number, number]) =>
    line(`M${x} 22L${x + dx} ${22 + dy}`, shirt[1], 15) + dot(x + dx, 22 + dy, 7.5, skin[0]);
  return [
    line('M-11 60V76M11 60V76', '#56657A', 14),
    fill(oval(-14, 81, 13, 6), INK) + fill(oval(14, 81, 13, 6), INK),
    form(soft('-22 8 22 8 34 66 -34 66', 12), shirt, { shade: 6, light: 3 }),
    arm(-22, left) + arm(22, right),
    put(childHead(look), { y: -32, scale: 0.86 }),
  ].join('');
}
