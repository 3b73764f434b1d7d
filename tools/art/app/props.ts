// Things that recur in the app's pictures. Each is drawn around (0, 0) unless it says otherwise.
import {
  box,
  dot,
  fill,
  form,
  INK,
  line,
  oval,
  type Point,
  put,
  soft,
  type Tone,
  text,
  tones,
} from '../kit.ts';

/** A linear gradient to be used as `url(#id)`; from top to bottom, or from left to right. */
export function ramp(id: string, stops: readonly string[], across = false): string {
  const last = stops.length - 1;
  return `<linearGradient id="${id}" x1="0" y1="0" x2="${across ? 1 : 0}" y2="${across ? 0 : 1}">${stops
    .map((color, i) => `<stop offset="${i / last}" stop-color="${color}"/>`)
    .join('')}</linearGradient>`;
}

/** A soft round light that fades out towards its edge. */
export function glow(id: string, cx: number, cy: number, r: number, color: string, opacity = 0.6): string {
  return `<radialGradient id="${id}"><stop offset="0" stop-color="${color}" stop-opacity="${opacity}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient><circle cx="${cx}" cy="${cy}" r="${r}" fill="url(#${id})"/>`;
}

/** The outline of a star with rounded points. */
export function star(cx: number, cy: number, r: number, round = r * 0.2): string {
  const points: Point[] = Array.from({ length: 10 }, (_, i) => {
    const a = (Math.PI / 5) * i - Math.PI / 2;
    const at = i % 2 ? r * 0.54 : r;
    return [cx + Math.cos(a) * at, cy + Math.sin(a) * at];
  });
  return soft(points, round);
}

export function heart(cx: number, cy: number, size: number, color = '#FF8684'): string {
  return put(
    fill('M0 40C-24 22 -44 4 -44 -16C-44 -44 -10 -48 0 -24C10 -48 44 -44 44 -16C44 4 24 22 0 40Z', color),
    { x: cx, y: cy, scale: size / 88 },
  );
}

/** A trophy of about 120×130 that stands at y 66. */
export function cup(tone: Tone = tones.gold): string {
  const bowl = 'M-42 -62H42Q48 -62 47 -54C46 -14 28 14 0 14C-28 14 -46 -14 -47 -54Q-48 -62 -42 -62Z';
  return [
    line('M-44 -46H-58Q-66 -46 -64 -36C-61 -16 -48 -8 -34 -6', tone[1], 11),
    line('M44 -46H58Q66 -46 64 -36C61 -16 48 -8 34 -6', tone[1], 11),
    fill(box(-8, 6, 16, 36, 4), tone[1]),
    form(box(-30, 34, 60, 14, 6), tone, { shade: 4, light: 0 }),
    form(box(-38, 46, 76, 20, 7), ['#B97A4B', '#8A5A3B', '#B97A4B'], { shade: 5, light: 0 }),
    form(bowl, tone, { shade: 10, light: 5 }),
    fill(star(0, -28, 20), '#FFF6E5'),
  ].join('');
}

/** A microphone of about 70×140 that stands at y 70. */
export function microphone(tone: Tone = tones.purple): string {
  return [
    line('M-34 -14V0A34 34 0 0 0 34 0V-14', '#56657A', 8),
    line('M0 36V62M-22 64H22', '#56657A', 9),
    form(box(-24, -68, 48, 88, 24), tone, { shade: 8, light: 4 }),
    line('M-10 -38H10M-10 -24H10M-10 -10H10', '#FFFFFF', 4),
  ].join('');
}

/** Headphones around a head of about 124 wide whose middle is (0, 0). */
export function headphones(tone: Tone = tones.purple, half = 66): string {
  const pad = (s: number) => form(box(s * half - 14, -14, 28, 46, 13), tone, { shade: 6, light: 3 });
  return [
    line(`M${-half} -2C${-half} -${half * 1.02} ${half} -${half * 1.02} ${half} -2`, '#56657A', 9),
    pad(-1),
    pad(1),
  ].join('');
}

/** A camera of about 150×108. */
export function camera(tone: Tone = tones.coral): string {
  return [
    fill(box(-34, -58, 56, 30, 10), tone[1]),
    form(box(-74, -42, 148, 96, 22), tone, { shade: 9, light: 5 }),
    dot(50, -22, 7, '#FFF6E5'),
    dot(0, 6, 36, '#FFFFFF'),
    form(oval(0, 6, 27), tones.slate, { shade: 6, light: 0 }),
    dot(-8, -3, 8, '#BFE6FF'),
  ].join('');
}

/** A speech bubble around (cx, cy) with its tail at the bottom, to the left or the right. */
export function bubble(
  cx: number,
  cy: number,
  width: number,
  height: number,
  {
    tone = tones.white,
    tail = 'left',
    inner = '',
  }: { tone?: Tone; tail?: 'left' | 'right' | 'none'; inner?: string } = {},
): string {
  const s = tail === 'left' ? -1 : 1;
  const y = cy + height / 2;
  const tip =
    tail === 'none'
      ? ''
      : fill(
          `M${cx + s * width * 0.1} ${y - 8}L${cx + s * width * 0.34} ${y + 20}Q${cx + s * width * 0.37} ${y + 22} ${cx + s * width * 0.37} ${y + 16}V${y - 12}Z`,
          tone[1],
        );
  return (
    tip +
    form(box(cx - width / 2, cy - height / 2, width, height, height * 0.4), tone, { shade: 5, light: 0 }) +
    inner
  );
}

/** A round bubble with a letter or two in it. */
export function letter(cx: number, cy: number, r: number, content: string, tone: Tone): string {
  return (
    form(oval(cx, cy, r), tone, { shade: r * 0.16, light: r * 0.08 }) +
    text(cx, cy + r * 0.4, content, { size: r * 1.12, color: '#FFFFFF' })
  );
}

/** A closed book that lies flat, its back to the left; (0, 0) is the middle of its underside. */
export function lyingBook(width: number, height: number, tone: Tone): string {
  const x = -width / 2;
  return [
    form(box(x, -height, width, height, height * 0.3), tone, { shade: 4, light: 0 }),
    fill(box(x + width * 0.12, -height * 0.77, width * 0.86, height * 0.5, 4), '#FFF6E5'),
    line(`M${x + width * 0.2} ${-height * 0.5}H${x + width * 0.95}`, '#EAD3AB', 2.5),
  ].join('');
}

/** An upright notebook of 116×140 with a band in its darker tone and a mark on its cover. */
export function notebook(tone: Tone, mark = ''): string {
  return [
    fill(box(-54, -64, 116, 140, 16), tone[1]),
    fill(box(-46, -60, 102, 130, 10), '#FFF6E5'),
    form(box(-58, -70, 108, 132, 14), tone, { shade: 0, light: 4 }),
    fill('M-44 -70H-36V62H-44Q-58 62 -58 48V-56Q-58 -70 -44 -70Z', tone[1]),
    put(mark, { x: 7, y: -4 }),
  ].join('');
}

/** A sheet of paper of the given size with its corner at (0, 0) and grey lines of text. */
export function paper(
  width: number,
  height: number,
  rows: readonly number[] = [],
  color = '#E3EAF1',
): string {
  const step = 22;
  return (
    form(box(0, 0, width, height, 16), tones.white, { shade: 6, light: 0 }) +
    rows.map((part, i) => line(`M22 ${30 + i * step}H${22 + (width - 48) * part}`, color, 8)).join('')
  );
}

/** A tick in a disc. */
export function tick(cx: number, cy: number, r: number, tone: Tone = tones.green): string {
  return (
    form(oval(cx, cy, r), tone, { shade: r * 0.16, light: 0 }) +
    line(
      `M${cx - r * 0.4} ${cy + r * 0.04}L${cx - r * 0.1} ${cy + r * 0.34}L${cx + r * 0.42} ${cy - r * 0.3}`,
      '#FFFFFF',
      r * 0.24,
    )
  );
}

/** Arcs of sound that leave (x, y) to the right. */
export function sound(x: number, y: number, scale = 1, color = INK, count = 3): string {
  const arc = (i: number) => {
    const r = 14 + i * 14;
    return `M${r * 0.7} ${-r * 0.72}A${r} ${r} 0 0 1 ${r * 0.7} ${r * 0.72}`;
  };
  return put(line([0, 1, 2].slice(0, count).map(arc).join(''), color, 7), { x, y, scale });
}

/** The paw of a pet, about 100 across. */
export function paw(color: string): string {
  return [
    fill('M0 -2C22 -2 40 18 38 34C36 50 18 46 0 46C-18 46 -36 50 -38 34C-40 18 -22 -2 0 -2Z', color),
    ...[
      [-38, -6, -24, 12, 16],
      [-15, -30, -8, 13, 18],
      [15, -30, 8, 13, 18],
      [38, -6, 24, 12, 16],
    ].map(([x, y, turn, rx = 13, ry]) => put(fill(oval(0, 0, rx, ry), color), { x, y, turn })),
  ].join('');
}

/** A band of water from y down to `bottom`, its upper edge in waves. */
export function water(
  width: number,
  y: number,
  bottom: number,
  color: string,
  wave = 90,
  rise = 12,
  start = 0,
): string {
  const count = Math.ceil((width + wave) / wave) + 1;
  const crests = `q${wave / 4} ${-rise} ${wave / 2} 0t${wave / 2} 0`.repeat(count);
  return fill(`M${start - wave} ${y}${crests}V${bottom}H${start - wave}Z`, color);
}
