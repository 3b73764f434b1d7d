// What pets wear and hold. Hats sit on a head around (0, 0); what is held hangs on the hand at (0, 0).

import { cup, heart, microphone, notebook, star } from '../app/props.ts';
import {
  box,
  dot,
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
  turned,
} from '../kit.ts';
import { bamboo, bone, carrot } from '../words/animals.ts';
import { apple } from '../words/fruit.ts';
import { swing } from './motion.ts';

/**
 * Tones are read by index here: 0 the main colour, 1 a darker one, 2 a lighter one. Drawings pass
 * the whole tone to form, or pick a single shade such as GOLD[2] for the pale stars on the wizard
 * hat.
 */
const GOLD = tones.gold;
const NAVY: Tone = ['#34408F', '#252E6E', '#5362BD'];
/**
 * The white glint scales with the stone: for r 20 it sits at (-6, -6) from the centre with radius
 * 7. Its far edge is about 0.77 r from the centre, so it stays on the stone at any size.
 */
const gem = (x: number, y: number, r: number, color = '#F0605D') =>
  dot(x, y, r, color) + dot(x - r * 0.3, y - r * 0.3, r * 0.35, '#FFFFFF', 0.8);

/** The scarf of Rilo's pupils. */
export const scarf = (tone: Tone, moment: number) =>
  put(form('M0 0L34 34Q38 46 24 42L4 34Q-8 20 0 0Z', [tone[1], tone[1], tone[0]], { shade: 4, light: 0 }), {
    x: 22,
    y: -122,
    turn: swing(moment, 2) * 9,
  }) +
  form('M-56 -140Q0 -116 56 -140L60 -120Q0 -90 -60 -120Z', tone, { shade: 6, light: 3 }) +
  dot(20, -116, 10, tone[0]);

/**
 * The keys are a type as well as a lookup: the cast's hat field is keyof typeof hats, so renaming
 * a key here breaks the entries that use it. The drawings are joined strings, and in SVG later
 * pieces paint over earlier ones, so the order of the sums matters.
 */
export const hats = {
  // The brim is painted after the cone and covers its lower edge, and the gold band comes last so
  // that it lies over both.
  wizard: () =>
    form('M-62 -52C-40 -96 -20 -150 26 -182C34 -186 38 -176 30 -170C18 -156 34 -96 62 -52Z', tones.purple, {
      shade: 12,
      light: 6,
      inner:
        fill(star(4, -96, 13), GOLD[2]) + fill(star(30, -72, 8), GOLD[2]) + fill(star(-22, -74, 7), GOLD[2]),
    }) +
    form(oval(0, -54, 102, 20), tones.purple, { shade: 6, light: 4 }) +
    line('M-58 -62Q0 -46 58 -62', GOLD[0], 11),
  // The coral band spans y -74 to -50 and is wider than the white puff above it, so it hides the
  // puff's straight lower edge at y -56.
  chef: () =>
    form(
      'M-52 -56L-58 -92C-96 -96 -92 -144 -54 -140C-44 -172 44 -172 54 -140C92 -144 96 -96 58 -92L52 -56Z',
      tones.white,
      { shade: 9, light: 0, inner: line('M-24 -92V-74M0 -92V-74M24 -92V-74', '#D5DDE8', 5) },
    ) + form(box(-56, -74, 112, 24, 8), tones.coral, { shade: 4, light: 3 }),
  // The loose ends turn around the knot at (80, -32) by up to 8 degrees. They are painted before
  // the band, whose end at (80, -34) then covers the knot.
  headband: (moment: number) =>
    put(line('M0 0C20 4 30 18 52 12M0 2C12 16 18 34 38 38', tones.red[0], 12), {
      x: 80,
      y: -32,
      turn: swing(moment, 2) * 8,
    }) +
    line('M-80 -34Q0 -58 80 -34', tones.red[0], 17) +
    gem(0, -46, 9, '#FFE08A'),
  // The cord's lower end and the tassel use the same sum, 80 + swing * 6, so both move between x
  // 74 and 86 together. Change one without the other and the tassel comes off its cord.
  scholar: (moment: number) =>
    fill('M-50 -72H50V-42Q0 -24 -50 -42Z', NAVY[1]) +
    form(soft('0 -116 106 -80 0 -46 -106 -80', 6), NAVY, { shade: 5, light: 5 }) +
    line(`M0 -80L78 -68Q82 -50 ${80 + swing(moment, 2) * 6} -26`, GOLD[0], 4.5) +
    form(oval(80 + swing(moment, 2) * 6, -20, 8, 13), GOLD, { shade: 3, light: 0 }),
  captain: () =>
    form('M-70 -62C-96 -108 -54 -130 0 -130C54 -130 96 -108 70 -62Z', tones.white, { shade: 9, light: 0 }) +
    form('M-72 -72Q0 -50 72 -72L70 -48Q0 -22 -70 -48Z', NAVY, { shade: 0, light: 4 }) +
    fill(star(0, -92, 17), GOLD[0]),
  // The strap goes first so the rims cover it. The blue glass is 20 by 15 inside rims of 29 by 23,
  // which leaves 9 units of gold at the sides and 8 above and below.
  goggles: () =>
    line('M-84 -34Q0 -62 84 -34', INK, 12) +
    form(oval(-32, -48, 29, 23), GOLD, { shade: 4, light: 3 }) +
    form(oval(32, -48, 29, 23), GOLD, { shade: 4, light: 3 }) +
    fill(oval(-32, -48, 20, 15), '#7FD8FF') +
    fill(oval(32, -48, 20, 15), '#7FD8FF') +
    line('M-40 -52L-32 -58M24 -52L32 -58', '#FFFFFF', 5),
  top: () =>
    form(box(-46, -142, 92, 92, 12), NAVY, { shade: 10, light: 6 }) +
    fill('M-46 -84H46V-62H-46Z', tones.coral[0]) +
    form(oval(0, -54, 80, 14), NAVY, { shade: 4, light: 4 }),
  // The three pale balls stand 2 units above the points of the outline, at (0, -128) and (±66,
  // -112), and have to be moved along with them.
  crown: () =>
    form('M-56 -48L-66 -112L-32 -86L0 -128L32 -86L66 -112L56 -48Q0 -32 -56 -48Z', GOLD, {
      shade: 8,
      light: 5,
    }) +
    gem(0, -72, 11) +
    gem(-34, -68, 7, '#6CC5FF') +
    gem(34, -68, 7, '#6CC5FF') +
    dot(0, -130, 8, '#FFF3CF') +
    dot(-66, -114, 7, '#FFF3CF') +
    dot(66, -114, 7, '#FFF3CF'),
  helmet: () =>
    form('M-70 -42C-74 -116 -34 -136 0 -136C34 -136 74 -116 70 -42Z', tones.red, { shade: 10, light: 6 }) +
    form(box(-13, -140, 26, 92, 12), tones.gold, { shade: 4, light: 3 }) +
    form(oval(0, -44, 92, 16), tones.red, { shade: 5, light: 4 }) +
    form('M-24 -98H24V-74Q22 -58 0 -52Q-22 -58 -24 -74Z', GOLD, { shade: 5, light: 3 }),
  // Four leaves climb each side. For i 0 the leaf is at x ±86, y -34, turned ±26 degrees; for i 3
  // it is at x ±26, y -79, turned 52 degrees the other way. The centre given to turned repeats the
  // one given to oval, so change both together. Pale and main gold alternate by i.
  laurel: () =>
    [-1, 1]
      .flatMap((side) =>
        [0, 1, 2, 3].map((i) =>
          turned(
            fill(oval(side * (86 - i * 20), -34 - i * 15, 8, 17), GOLD[i % 2 ? 0 : 2]),
            side * (26 - i * 26),
            side * (86 - i * 20),
            -34 - i * 15,
          ),
        ),
      )
      .join('') + gem(0, -84, 10),
  // The checks run past the crown, from y -130 to -40 and out to x ±80, so the drawing counts on
  // form to trim inner to the outline.
  detective: () =>
    form('M-66 -48C-70 -112 -30 -124 0 -124C30 -124 70 -112 66 -48Z', tones.brown, {
      shade: 9,
      light: 5,
      inner: line('M-44 -130V-40M0 -130V-40M44 -130V-40M-80 -90H80', tones.cocoa[0], 4),
    }) +
    form('M-72 -52Q0 -78 72 -52Q98 -34 84 -30Q0 -50 -84 -30Q-98 -34 -72 -52Z', tones.brown, {
      shade: 4,
      light: 3,
    }) +
    dot(0, -126, 9, tones.cocoa[0]),
  // A bubble round the whole head: the plain skull reaches about 92 units from the circle's centre
  // and the radius is 116. The fill is 12 percent opaque, so a face beneath it stays visible.
  space: () =>
    `<circle cy="-2" r="116" fill="#BFE6FF" fill-opacity=".12" stroke="#FFFFFF" stroke-width="9"/>` +
    line('M-84 -44Q-66 -78 -34 -92', '#FFFFFF', 9) +
    form(box(-70, 92, 140, 24, 12), tones.white, { shade: 5, light: 0 }),
  tiara: () =>
    line('M-62 -46Q0 -86 62 -46', GOLD[0], 9) +
    heart(0, -88, 34, '#FF7E93') +
    gem(-34, -68, 7, '#B79BFF') +
    gem(34, -68, 7, '#7FC4FF'),
  horned: () =>
    form('M-64 -34C-68 -100 -32 -118 0 -118C32 -118 68 -100 64 -34Q0 -58 -64 -34Z', tones.grey, {
      shade: 9,
      light: 6,
    }) +
    form(soft('-10 -126 10 -126 8 -36 -8 -36', 5), GOLD, { shade: 4, light: 2 }) +
    put(heart(0, 0, 30, tones.red[0]), { y: -142 }),
};

/**
 * The hand at (0, 0) grips the pole, which runs from y 44 up to -98. A top is drawn around its own
 * (0, 0) and then lifted to y -112. The pole takes its colour from tone[1], the darker shade, and
 * ignores the other two.
 */
const staff = (top: string, tone: Tone = tones.brown) =>
  line('M0 44V-98', tone[1], 11) + put(top, { y: -112 });

/**
 * Toys and tools share this one table, and the cast's toy and tool fields are both typed by its
 * keys. The owl uses book for both.
 */
export const things = {
  // The string rises from the hand to y -74, just where the balloon's lower edge ends at -73, and
  // the small knot painted last covers the join.
  balloon: () =>
    line('M0 0Q8 -40 0 -74', '#FFFFFF', 3) +
    form(oval(0, -112, 33, 39), tones.red, { shade: 8, light: 5 }) +
    fill('M-7 -70L0 -78L7 -70Z', tones.red[1]),
  carrot: () => put(carrot(), { y: 10, scale: 1.1, turn: 170 }),
  bamboo: () => put(bamboo(0, 14), { y: -112, scale: 0.6 }),
  book: () => put(notebook(tones.coral, fill(star(0, 0, 24), '#FFF6E5')), { y: -22, scale: 0.52, turn: 8 }),
  // Drawn lying down with its nose to the left, then turned 80 degrees, so the nose points up and
  // the tail hangs below the hand.
  fish: () =>
    put(
      form('M-40 0C-20 -28 20 -26 34 -4L58 -22V24L34 6C20 28 -20 28 -40 0Z', tones.coral, {
        shade: 5,
        light: 3,
      }) + dot(-20, -4, 4, INK),
      { y: -20, turn: 80 },
    ),
  // Moved up by its own radius of 34, so the lowest point rests on the hand. The coral patches
  // reach beyond the circle and need inner to be trimmed to it.
  ball: () =>
    put(
      form(oval(0, 0, 34), tones.white, {
        shade: 6,
        light: 0,
        inner:
          fill('M0 0L-60 -20L-60 30ZM0 0L30 -60L-20 -60ZM0 0L50 40L0 60Z', tones.coral[0]) +
          dot(0, 0, 8, GOLD[0]),
      }),
      { y: -34 },
    ),
  lotus: () =>
    line('M0 20Q8 -30 0 -78', '#2E8B4E', 7) +
    form('M-62 -70C-62 -108 62 -108 62 -70Q40 -82 26 -68Q0 -84 -26 -68Q-40 -82 -62 -70Z', tones.pink, {
      shade: 7,
      light: 4,
    }),
  apple: () => put(apple(), { y: -24, scale: 0.42 }),
  bone: () => bone(0, -18, -60, 1.3),
  // The stick ends at y -44, inside the candy, whose lower edge is at -36, so no gap shows between
  // them.
  lollipop: () =>
    line('M0 20V-44', '#FFFFFF', 7) +
    form(oval(0, -66, 30), tones.pink, {
      shade: 5,
      light: 3,
      inner: line('M0 -66C8 -74 18 -60 4 -50C-18 -42 -28 -76 0 -88', tones.coral[0], 6),
    }),
  hearts: () => line('M0 0Q8 -40 0 -70', '#FFFFFF', 3) + heart(0, -104, 80, '#FF7E93'),
  wand: () => staff(fill(star(0, -8, 32), GOLD[0]) + sparkle(0, -8, 13, '#FFFFFF')),
  cake: () =>
    put(
      form(soft('-26 0 26 0 18 34 -18 34', 5), tones.sky, { shade: 4, light: 2 }) +
        form('M-34 2C-40 -22 -18 -24 -16 -34C-8 -50 12 -50 16 -34C20 -24 40 -22 34 2Z', tones.pink, {
          shade: 5,
          light: 3,
        }) +
        gem(0, -48, 9),
      { y: -32 },
    ),
  // The same bamboo drawing as the toy, at scale 0.92 instead of 0.6 and set higher to suit its
  // length.
  pole: () => put(bamboo(0, 12), { y: -150, scale: 0.92 }),
  glass: () =>
    line('M0 26V-26', tones.cocoa[0], 12) +
    `<circle cy="-58" r="32" fill="#BFE6FF" fill-opacity=".6" stroke="${GOLD[0]}" stroke-width="10"/>` +
    line('M-14 -66Q-8 -78 4 -78', '#FFFFFF', 5),
  // Both halves of the needle share the base at y -34 and are 22 long, so they stay inside the
  // white face of radius 25.
  compass: () =>
    form(oval(0, -34, 34), GOLD, { shade: 5, light: 3 }) +
    dot(0, -34, 25, '#FFFFFF') +
    fill('M0 -56L7 -34H-7Z', tones.red[0]) +
    fill('M0 -12L7 -34H-7Z', NAVY[0]),
  pearl: () =>
    put(
      form('M-46 0C-46 -44 46 -44 46 0Q30 12 0 12Q-30 12 -46 0Z', tones.pink, {
        shade: 6,
        light: 3,
        inner: line('M0 12V-40M-14 12L-28 -34M14 12L28 -34', '#FFA3A6', 4),
      }) + gem(0, 4, 13, '#FFF9EC'),
      { y: -26 },
    ),
  microphone: () => put(microphone(tones.coral), { y: -44, scale: 0.64, turn: 10 }),
  // The main gold is repeated in second place because staff paints the pole with that entry;
  // passing GOLD itself would give a darker pole.
  sceptre: () => staff(gem(0, 0, 20) + fill(star(0, -34, 15), GOLD[2]), [GOLD[0], GOLD[0], GOLD[2]]),
  bucket: () =>
    put(
      line('M-28 0Q0 -50 28 0', tones.slate[0], 5) +
        form(soft('-32 0 32 0 24 50 -24 50', 5), tones.red, { shade: 6, light: 4 }) +
        fill(oval(0, 0, 30, 8), '#7FD8FF'),
      { y: 14 },
    ),
  cup: () => put(cup(), { y: -50, scale: 0.66 }),
  // The control points of the upper and lower edges move by the same amount, so the cloth ripples
  // without growing or shrinking. The ends at x 4 and 74 stay fixed, and so does the star.
  flag: (moment: number) =>
    line('M0 44V-104', '#FFFFFF', 8) +
    form(
      `M4 -102Q34 ${-116 + swing(moment, 2) * 6} 74 -100V-52Q34 ${-66 + swing(moment, 2) * 6} 4 -52Z`,
      tones.purple,
      {
        shade: 5,
        light: 3,
        inner: fill(star(38, -78, 15), GOLD[0]),
      },
    ),
  shield: () =>
    put(
      form('M-44 -44Q0 -58 44 -44V0Q40 44 0 60Q-40 44 -44 0Z', tones.purple, { shade: 7, light: 5 }) +
        fill(star(0, -2, 26), GOLD[0]),
      { y: -8 },
    ),
};
