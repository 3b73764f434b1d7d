// The emblem in all its places, the start-up picture and the pictures of the sign-in page.
import { box, cloud, dot, oval, type Picture, put, sparkle, svg, text, tones } from '../kit.ts';
import { boat } from './emblem.ts';
import { glow, letter, ramp, water } from './props.ts';
import { hill, sailing, tree } from './scenery.ts';

const folder = 'src/assets/img';
const whole = (id: string, width: number, height: number) =>
  `<rect width="${width}" height="${height}" fill="url(#${id})"/>`;

/** The emblem on its sunny ground with a band of water, 512×512. */
const badge = [
  ramp('badge', ['#FFF7E3', '#FFE4AC']),
  whole('badge', 512, 512),
  dot(256, 236, 176, '#FFFDF6', 0.75),
  put(boat(), { x: 256, y: 330, scale: 1.26 }),
  water(512, 390, 512, '#6CC5FF', 128, 16, -20),
  water(512, 424, 512, '#3FA5E8', 128, 14, 40),
].join('');

const name = (x: number, y: number, size: number, color = '#12754A') =>
  text(x, y, '穗岚书舟', { size, color, full: size * 0.03, spacing: size * 0.1 });

/** 1080×2340; whatever a screen cuts off at the edges, the middle stays whole. */
const launch = svg(
  1080,
  2340,
  ramp('sky', ['#D9F2FF', '#F3FBF6', '#FFF8E8']),
  whole('sky', 1080, 2340),
  glow('sun', 540, 1010, 560, '#FFE9B8', 0.9),
  cloud(190, 560, 2.2),
  cloud(880, 400, 2.8),
  cloud(900, 860, 1.5, '#FFFFFF', 0.8),
  hill(160, 1760, 620, 1500, '#CDEFDC'),
  hill(900, 1760, 700, 1440, '#DDF5E6'),
  hill(540, 1780, 900, 1610, '#BDE9D0'),
  tree(128, 1640, 52, '#8FDCB1', '#8FB59C'),
  tree(232, 1650, 38, '#A5E4C0', '#8FB59C'),
  tree(948, 1640, 46, '#8FDCB1', '#8FB59C'),
  water(1080, 1720, 2340, '#BFE6FF', 270, 22),
  water(1080, 1840, 2340, '#A5DCFF', 270, 22, -120),
  water(1080, 2000, 2340, '#8DD1FB', 270, 22, -40),
  put(boat(), { x: 540, y: 1190, scale: 1.62 }),
  `<ellipse cx="540" cy="1296" rx="210" ry="20" fill="#11181C" opacity=".07"/>`,
  name(546, 1470, 118),
);

const loginArt = svg(
  658,
  516,
  glow('sun', 330, 220, 250, '#FFE6AE', 0.95),
  dot(330, 226, 150, '#FFF1CF'),
  cloud(96, 196, 1.3),
  cloud(566, 132, 1.15),
  hill(150, 420, 190, 300, '#BDEBD1'),
  hill(520, 420, 210, 286, '#CFF2DD'),
  tree(104, 372, 20, '#7BD8A4', '#7FA88E'),
  tree(560, 362, 24, '#7BD8A4', '#7FA88E'),
  put(sailing({ mood: 'happy', right: 138, left: 30 }), { x: 326, y: 370, scale: 1.28 }),
  `<clipPath id="pond"><path d="${oval(329, 432, 318, 68)}"/></clipPath><g clip-path="url(#pond)">`,
  water(658, 404, 516, '#8DD1FB', 110, 12),
  water(658, 430, 516, '#6CC5FF', 110, 12, -50),
  water(658, 462, 516, '#4FB3F3', 110, 10, -10),
  '</g>',
  letter(104, 96, 34, 'A', tones.coral),
  letter(212, 48, 26, 'B', tones.sky),
  letter(536, 226, 28, 'C', tones.purple),
  sparkle(300, 40, 12, '#FFCE7A'),
  sparkle(606, 218, 10, '#FFCE7A'),
  sparkle(48, 150, 9, '#9995FF'),
);

const guideBackground = svg(
  750,
  1626,
  ramp('sky', ['#CFF3E0', '#EAFAF1', '#FFFFFF']),
  whole('sky', 750, 1626),
  dot(620, 150, 250, '#FFFFFF', 0.35),
  dot(620, 150, 150, '#FFFFFF', 0.4),
  cloud(120, 250, 1.6, '#FFFFFF', 0.9),
  cloud(660, 420, 1.2, '#FFFFFF', 0.9),
  hill(80, 1400, 420, 1180, '#E3F7EC'),
  hill(660, 1400, 460, 1140, '#EBF9F1'),
  water(750, 1370, 1626, '#E4F5FF', 250, 14),
  water(750, 1440, 1626, '#EEF9FF', 250, 14, -110),
);

/** The emblem alone on a transparent ground, its middle in the middle. */
const mark = (size: number, scale: number) =>
  svg(size, size, put(boat(), { x: size / 2, y: size / 2 + 80 * scale, scale }));

export const brand: Picture[] = [
  { file: `${folder}/startup/app-launch.webp`, svg: launch, width: 1080, height: 2340 },
  { file: `${folder}/app-icon.png`, svg: svg(512, 512, badge), width: 1024, height: 1024 },
  { file: `${folder}/adaptive-icon.png`, svg: mark(432, 0.86), width: 1024, height: 1024 },
  { file: `${folder}/splash-icon.png`, svg: mark(432, 1.3), width: 512, height: 512 },
  {
    file: `${folder}/favicon.png`,
    svg: svg(
      64,
      64,
      `<clipPath id="round"><path d="${box(0, 0, 64, 64, 14)}"/></clipPath><g clip-path="url(#round)">${put(badge, { scale: 0.125 })}</g>`,
    ),
    width: 64,
    height: 64,
  },
  { file: `${folder}/logo.png`, svg: svg(512, 512, badge), width: 256, height: 256 },
  { file: `${folder}/login-art.png`, svg: loginArt, width: 987, height: 774 },
  { file: `${folder}/guide/guide-bg.jpg`, svg: guideBackground, width: 750, height: 1626 },
];
