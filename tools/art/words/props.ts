// The small things that fill the scenes of the word pictures: plants, furnishings and tableware.
import {
  box,
  cloud,
  dot,
  fill,
  form,
  leaf,
  line,
  oval,
  put,
  soft,
  sparkle,
  type Tone,
  tones,
  within,
} from '../kit.ts';

// ---- outdoors; plants stand on (x, y) ----

export function tuft(x: number, y: number, color = '#1F9D63', scale = 1): string {
  return put(line('M-7 -8Q-5 -2 -2 0M0 -12V0M7 -8Q5 -2 2 0', color, 3), { x, y, scale });
}

export function daisy(x: number, y: number, r = 6, color = '#FFFFFF', heart = '#FFB43D'): string {
  const petals = [0, 1, 2, 3, 4].map((i) => {
    const a = (i * 2 * Math.PI) / 5 - Math.PI / 2;
    return dot(x + Math.cos(a) * r * 0.85, y + Math.sin(a) * r * 0.85, r * 0.62, color);
  });
  return petals.join('') + dot(x, y, r * 0.5, heart);
}

/** A pale round tree in the distance. */
export function farTree(x: number, y: number, scale = 1, color = '#86D6A6'): string {
  return put(
    fill(box(-4, -34, 8, 36, 3), '#C79B74') +
      fill(oval(0, -54, 27, 31), color) +
      fill('M6 -84A27 31 0 0 1 0 -23A34 40 0 0 0 6 -84Z', '#1F9D63', 0.22),
    { x, y, scale },
  );
}

export function bush(x: number, y: number, scale = 1, color = '#6CCB92'): string {
  return put(
    fill('M-46 0C-58 -18 -40 -34 -26 -28C-20 -50 14 -50 20 -30C38 -38 58 -18 46 0Z', color) +
      fill('M46 0C58 -18 38 -38 20 -30C34 -22 34 -8 26 0Z', '#1F9D63', 0.2),
    { x, y, scale },
  );
}

/** A fir; `snowy` puts a white cap on it. */
export function pine(x: number, y: number, scale = 1, tone: Tone = tones.darkGreen, snowy = true): string {
  const tiers = [
    [-16, 34],
    [-40, 28],
    [-62, 22],
  ].map(([low, half]) =>
    form(soft(`0 ${low! - 38} ${half} ${low} ${-half!} ${low}`, 8), tone, { shade: 5, light: 3 }),
  );
  return put(
    form(box(-6, -20, 12, 24, 3), tones.brown, { shade: 3, light: 0 }) +
      tiers.join('') +
      (snowy ? fill(soft('0 -102 12 -82 4 -78 0 -84 -5 -78 -12 -82', 4), '#FFFFFF') : ''),
    { x, y, scale },
  );
}

export function palm(x: number, y: number, scale = 1): string {
  const fronds = [-96, -62, -24, 22, 60, 96].map((a, i) =>
    leaf(0, -84, 58, a, i % 2 ? tones.green : tones.darkGreen),
  );
  return put(line('M0 0Q-8 -44 0 -84', tones.brown[0], 11) + fronds.join(''), { x, y, scale });
}

/** A white garden fence from `from` to `to`. */
export function fence(from: number, to: number, y: number, color = '#FFFFFF'): string {
  const pales: string[] = [];
  for (let x = from; x <= to; x += 22)
    pales.push(
      fill(
        soft(
          [
            [x, y],
            [x, y - 38],
            [x + 6, y - 46],
            [x + 12, y - 38],
            [x + 12, y],
          ],
          2,
        ),
        color,
      ),
    );
  return (
    fill(
      `M${from - 5} ${y - 32}H${to + 17}v6H${from - 5}ZM${from - 5} ${y - 14}H${to + 17}v6H${from - 5}Z`,
      '#DCE6F1',
    ) + pales.join('')
  );
}

export function streetLamp(x: number, y: number, lit = false): string {
  return put(
    (lit ? dot(0, -112, 30, '#FFE08A', 0.35) : '') +
      fill(box(-3, -100, 6, 102, 3), '#56657A') +
      fill(box(-8, -6, 16, 8, 3), '#56657A') +
      fill(soft('-9 -122 9 -122 6 -100 -6 -100', 3), '#FFE08A') +
      fill(soft('-13 -122 0 -132 13 -122', 3), '#56657A'),
    { x, y },
  );
}

// ---- indoors ----

export function pot(x: number, y: number, scale = 1, tone: Tone = tones.orange): string {
  return put(
    leaf(0, -26, 34, -30) +
      leaf(0, -26, 40, 0, tones.darkGreen) +
      leaf(0, -26, 34, 30) +
      form(soft('-18 -30 18 -30 13 0 -13 0', 5), tone, { shade: 4, light: 3 }),
    { x, y, scale },
  );
}

/** A window in the wall, about 84 wide around (x, y), with a view of `sky`. */
export function casement(x: number, y: number, scale = 1, sky = '#A5DCFF'): string {
  return put(
    fill(box(-42, -40, 84, 78, 7), '#FFFFFF') +
      within(
        box(-35, -33, 70, 64, 3),
        fill('M-40 -40H40V40H-40Z', sky) + cloud(12, -8, 0.36) + fill(oval(-8, 42, 46, 24), '#82D59C'),
      ) +
      fill('M-2.5 -33H2.5V31H-2.5Z', '#FFFFFF') +
      fill(box(-48, 34, 96, 9, 4), '#FFFFFF') +
      fill('M-44 41H44V43H-44Z', '#11181C', 0.08),
    { x, y, scale },
  );
}

/** A little landscape in a frame. */
export function painting(x: number, y: number, scale = 1, tone: Tone = tones.gold): string {
  return put(
    fill(box(-30, -24, 60, 48, 5), tone[0]) +
      within(
        box(-24, -18, 48, 36, 2),
        fill('M-24 -18H24V18H-24Z', '#D6F0FF') +
          dot(12, -7, 5, '#FFCE7A') +
          fill(soft('-28 20 -10 -8 8 20', 3), '#6CCB92') +
          fill(soft('-4 20 10 2 28 20', 3), '#3BB577'),
      ),
    { x, y, scale },
  );
}

/** A board on the wall with books and a small plant; its upper edge lies at y. */
export function shelf(x: number, y: number, scale = 1): string {
  const spines: [number, number, string][] = [
    [-36, 30, '#FF8684'],
    [-25, 34, '#7169FF'],
    [-14, 26, '#FFB43D'],
    [-3, 32, '#3BC97C'],
  ];
  return put(
    spines.map(([left, high, color]) => fill(box(left, -high, 10, high, 2), color)).join('') +
      pot(26, 0, 0.6) +
      fill(box(-46, 0, 92, 7, 3), '#C58B5C'),
    { x, y, scale },
  );
}

export function balloon(x: number, y: number, tone: Tone, scale = 1): string {
  return put(
    line('M0 30q-8 14 0 26t0 26', '#A9B8C6', 2) +
      fill(soft('-5 34 0 26 5 34', 2), tone[1]) +
      form(oval(0, 0, 24, 29), tone, { shade: 5, light: 0 }) +
      fill(oval(-9, -11, 4, 7), '#FFFFFF', 0.5),
    { x, y, scale },
  );
}

// ---- a table seen from above ----

export function plate(cx: number, cy: number, rx: number, rim = '#BFE6FF', ry = rx): string {
  return (
    fill(oval(cx + 3, cy + 6, rx, ry), '#11181C', 0.08) +
    fill(oval(cx, cy, rx, ry), '#FFFFFF') +
    fill(oval(cx, cy, rx - ry * 0.1, ry * 0.9), rim) +
    fill(oval(cx, cy, rx - ry * 0.18, ry * 0.82), '#FFFFFF') +
    fill(oval(cx, cy, rx - ry * 0.34, ry * 0.66), '#EEF4F9')
  );
}

const STEEL = '#A9BACB';

export function fork(x: number, y: number, turn = 0): string {
  return put(
    line('M0 -20V68', STEEL, 8) + line('M-12 -68V-36Q-12 -20 0 -20Q12 -20 12 -36V-68M0 -68V-24', STEEL, 5.5),
    { x, y, turn },
  );
}

export function knife(x: number, y: number, turn = 0): string {
  return put(fill('M-5 8V-62Q-4 -74 4 -70Q13 -58 11 8Z', '#C9D6E2') + fill(box(-5, 4, 14, 68, 6), STEEL), {
    x,
    y,
    turn,
  });
}

/** A cup on its saucer. */
export function drink(x: number, y: number, color: string, tone: Tone = tones.white, r = 30): string {
  return (
    fill(oval(x + 2, y + 5, r, r), '#11181C', 0.08) +
    dot(x, y, r, tone[0]) +
    dot(x, y, r * 0.8, tone[1]) +
    dot(x, y, r * 0.72, color) +
    sparkle(x - r * 0.26, y - r * 0.26, r * 0.2, '#FFFFFF')
  );
}
