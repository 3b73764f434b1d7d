// The reports of lessons: their ground, the medal behind the score, Rilo's opinion of it, and what a reading earns.
import { laurel } from '../app/icons.ts';
import { head, otter, type Pose } from '../app/otter.ts';
import { cup, glow, headphones, ramp, star } from '../app/props.ts';
import {
  cloud,
  dot,
  face,
  fill,
  form,
  line,
  oval,
  type Picture,
  put,
  soft,
  sparkle,
  svg,
  type Tone,
  tones,
  within,
} from '../kit.ts';

const W = '#FFFFFF';

/** Small papers in the air, as [x, y, turn] with a colour in turn. */
const confetti = (places: readonly (readonly [number, number, number])[], size = 1) =>
  places
    .map(([x, y, turn], i) => {
      const color = ['#FFB43D', '#9995FF', '#FF8684', '#6CC5FF', '#3BC97C'][i % 5]!;
      const shape = i % 3 ? fill(soft('-11 -5 11 -5 11 5 -11 5', 3), color) : dot(0, 0, 7, color);
      return put(shape, { x, y, turn, scale: size });
    })
    .join('');

/** A string of flags right across the picture. */
const pennants = (width: number, y: number, sag: number, count: number) =>
  line(`M-20 ${y}Q${width / 2} ${y + sag * 2} ${width + 20} ${y}`, W, 5) +
  Array.from({ length: count }, (_, i) => {
    const t = (i + 0.5) / count;
    const tone = [tones.gold, tones.purple, tones.coral, tones.sky, tones.green][i % 5]!;
    return put(form(soft('-30 0 30 0 0 66', 7), tone, { shade: 6, light: 0 }), {
      x: width * t,
      y: y + sag * 4 * t * (1 - t),
      turn: (0.5 - t) * 36,
    });
  }).join('');

const ground = svg(
  1125,
  900,
  ramp('sky', ['#8FEBD3', '#C4F6E8', '#FFFFFF']),
  '<rect width="1125" height="900" fill="url(#sky)"/>',
  glow('sun', 562, 380, 460, W, 0.8),
  cloud(170, 430, 2, W, 0.8),
  cloud(960, 470, 2.2, W, 0.8),
  pennants(1125, 16, 62, 11),
  confetti([
    [120, 260, 24],
    [250, 330, -32],
    [330, 220, 12],
    [210, 540, 40],
    [90, 590, -16],
    [800, 230, -24],
    [890, 340, 30],
    [1010, 260, -12],
    [1040, 590, 24],
    [900, 570, -40],
  ]),
);

/** The medal carries a number in white, green or red: its enamel is deep enough for all of them. */
const medal = svg(
  480,
  480,
  ramp('enamel', ['#4A41BC', '#2F2888']),
  put(laurel(-1) + laurel(1), { x: 240 - 150 * 1.5, y: 246 - 146 * 1.5, scale: 1.5 }),
  dot(240, 246, 172, '#FFF3D6'),
  form(oval(240, 246, 165), tones.gold, { shade: 12, light: 7 }),
  `<circle cx="240" cy="246" r="142" fill="url(#enamel)"/>`,
  `<circle cx="240" cy="246" r="129" fill="none" stroke="#9995FF" stroke-width="4" stroke-dasharray="4 14" stroke-linecap="round"/>`,
  put(
    form(soft('0 0 -46 -20 -46 20', 9), tones.coral, { shade: 5, light: 3 }) +
      form(soft('0 0 46 -20 46 20', 9), tones.coral, { shade: 5, light: 3 }) +
      form(oval(0, 0, 14), tones.red, { shade: 4, light: 0 }),
    { x: 240, y: 426, scale: 1.3 },
  ),
  form(star(240, 66, 50), tones.coral, { shade: 7, light: 5 }),
);

const FUR = tones.brown[0];
const CREASE = '#9C623A';

const thumbUp =
  line('M-3 -8V-26', FUR, 13) + dot(0, 0, 16, FUR) + line('M3 -7H13M4 0H14M3 7H12', CREASE, 2.6);
const fist = dot(0, 0, 17, FUR) + line('M-7 -11V-4M0 -12V-5M7 -11V-4', CREASE, 2.6);

/** A headband for those who try again. */
const headband =
  fill('M58 -28L84 -40Q88 -30 82 -24ZM58 -26L80 -14Q76 -6 68 -8Z', tones.orange[1]) +
  form('M-56 -26Q0 -52 56 -26L62 -11Q0 -36 -62 -11Z', tones.gold, { shade: 4, light: 0 });

/** Rilo down to the waist; `worn` is drawn around the middle of the head. */
const bust = (pose: Pose, { worn = '', paw = '' }) =>
  otter({ bust: true, ...pose }) + put(worn, { y: -170, turn: pose.tilt }) + put(paw, { x: 84, y: -140 });

/** The same on a disc that may be cut round. */
const opinion = (tone: Tone, pose: Pose, { x = 150, behind = '', ...more }) =>
  svg(
    300,
    300,
    dot(150, 150, 150, W),
    dot(150, 150, 140, tone[2]),
    dot(150, 150, 112, W, 0.35),
    behind,
    within(oval(150, 150, 140), put(bust(pose, more), { x, y: 370, scale: 1.26 })),
  );

const good = opinion(
  tones.sand,
  { mood: 'happy', left: 152, right: 152, reach: [120, 120] },
  {
    behind: confetti([
      [66, 70, 30],
      [108, 44, -20],
      [196, 42, 24],
      [236, 74, -34],
      [150, 30, 10],
    ]),
  },
);

const normal = opinion(
  tones.green,
  { mood: 'smile', right: 128, reach: [46, 78], tilt: -5 },
  { x: 138, behind: sparkle(236, 70, 15) + sparkle(212, 46, 8), paw: thumbUp },
);

const fail = opinion(
  tones.lilac,
  { mood: 'open', right: 128, reach: [46, 78], tilt: -5 },
  { x: 138, behind: sparkle(236, 70, 15) + sparkle(212, 46, 8), worn: headband, paw: fist },
);

/** What a reading earns: a thing in the middle of a soft light, with small papers or sparks around it. */
const award = (thing: string, around: string) =>
  svg(300, 300, glow('light', 150, 150, 150, '#FFF3C4', 0.9), around, thing);

const trophy = award(
  put(laurel(-1) + laurel(1), { x: 150 - 150 * 0.96, y: 152 - 146 * 0.96, scale: 0.96 }) +
    put(cup(), { x: 150, y: 150, scale: 1.35 }),
  confetti([
    [60, 56, 30],
    [112, 30, -20],
    [196, 32, 24],
    [244, 62, -34],
  ]),
);

const brightStar = award(
  form(star(150, 146, 112), tones.gold, { shade: 12, light: 7 }) + face(150, 146, { scale: 1.7 }),
  sparkle(44, 70, 16, '#FFCE7A') + sparkle(258, 88, 12, '#FFCE7A') + sparkle(240, 238, 16, '#FFCE7A'),
);

/** Rilo, who is ready for another try. */
const raisedFist = award(
  within(
    oval(150, 150, 138),
    put(bust({ mood: 'open', right: 128, reach: [46, 78], tilt: -5 }, { worn: headband, paw: fist }), {
      x: 134,
      y: 366,
      scale: 1.28,
    }),
  ),
  sparkle(44, 60, 16, '#FFCE7A') + sparkle(30, 214, 12, '#FFCE7A') + sparkle(266, 236, 14, '#FFCE7A'),
);

/** What is heard, beside a question about it. */
const playMusic = svg(
  670,
  240,
  put(headphones(tones.purple, 70) + head('happy'), { x: 335, y: 140, scale: 1.25 }),
  line('M110 112V152M142 92V172M174 120V144M206 102V162', '#9995FF', 13),
  line('M464 102V162M496 120V144M528 92V172M560 112V152', '#9995FF', 13),
);

const picture = (file: string, drawing: string, width: number, height = width): Picture => ({
  file: `sandbox/static/assets/${file}`,
  svg: drawing,
  width,
  height,
});

export const reports: Picture[] = [
  picture('pad/report-bg.jpg', ground, 1125, 900),
  picture('pad/report-score.png', medal, 480),
  picture('action/role_playing/good.jpg', good, 300),
  picture('action/role_playing/normal.png', normal, 300),
  picture('action/role_playing/fail.png', fail, 300),
  picture('action/trophy.png', trophy, 300),
  picture('action/star.png', brightStar, 300),
  picture('action/fist.png', raisedFist, 300),
  picture('action/choose_playMusic.png', playMusic, 670, 240),
];
