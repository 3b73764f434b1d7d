// The emblem in all its places, the start-up picture and the pictures of the sign-in page.
import { box, cloud, dot, fill, line, oval, type Picture, put, sparkle, svg, text, tones } from '../kit.ts';
import { boat } from './emblem.ts';
import { glow, letter, ramp, water } from './props.ts';
import { hill, sailing, tree, wheat } from './scenery.ts';

const folder = 'src/assets/img';
const whole = (id: string, width: number, height: number) =>
  `<rect width="${width}" height="${height}" fill="url(#${id})"/>`;

/** The emblem on its sunny ground with a band of water, 512×512. */
const badge = [
  ramp('badge', ['#A9DFFF', '#E3F6FF']),
  whole('badge', 512, 512),
  dot(286, 176, 134, '#FFF3D1'),
  put(boat(), { x: 250, y: 344, scale: 1.42 }),
  water(512, 404, 512, '#6CC5FF', 128, 16, -20),
  water(512, 438, 512, '#3FA5E8', 128, 14, 40),
].join('');

const name = (x: number, y: number, size: number, color = '#12754A') =>
  text(x, y, '穗岚书舟', { size, color, full: size * 0.015, spacing: size * 0.1 });

/** 1080×2340; whatever a screen cuts off at the edges, the middle stays whole. */
const launch = svg(
  1080,
  2340,
  ramp('sky', ['#CDEBFF', '#EAF7F6', '#FFF6DF']),
  `<rect width="1080" height="1320" fill="url(#sky)"/>`,
  glow('sun', 540, 1010, 520, '#FFE3A3', 0.9),
  dot(540, 1010, 252, '#FFF4D8'),
  cloud(190, 560, 2.2),
  cloud(870, 420, 2.8),
  cloud(150, 930, 1.5, '#FFFFFF', 0.9),
  cloud(946, 850, 1.7, '#FFFFFF', 0.9),
  hill(110, 1310, 470, 1130, '#CDEFDC'),
  hill(960, 1310, 520, 1100, '#CDEFDC'),
  hill(-20, 1310, 400, 1190, '#A9E3C3'),
  hill(1090, 1310, 420, 1180, '#A9E3C3'),
  tree(92, 1228, 34, '#7BD3A2', '#7FA88E'),
  tree(166, 1244, 26, '#8FDCB1', '#7FA88E'),
  tree(978, 1226, 36, '#7BD3A2', '#7FA88E'),
  '<rect y="1290" width="1080" height="1050" fill="#D3EEFF"/>',
  put(boat(), { x: 540, y: 1224, scale: 1.66 }),
  fill('M0 1290H1080V1700H0Z', '#D3EEFF'),
  line('M318 1306H762M250 1334H420M640 1334H850M470 1350H590', '#FFFFFF', 10),
  name(546, 1478, 124),
  water(1080, 1640, 2340, '#BFE6FF', 270, 22, -120),
  water(1080, 1800, 2340, '#A5DCFF', 270, 22, -40),
  water(1080, 1970, 2340, '#8DD1FB', 270, 22, -170),
  hill(40, 2360, 420, 2140, '#8FDCB1'),
  hill(1060, 2360, 460, 2170, '#7BD3A2'),
  wheat(120, 2210, 1.7),
  wheat(940, 2240, 1.5),
);

const loginArt = svg(
  658,
  516,
  dot(330, 236, 224, '#FFF6DF', 0.7),
  dot(330, 236, 176, '#FFEDC4'),
  cloud(92, 190, 1.3),
  cloud(572, 138, 1.15),
  hill(178, 440, 166, 310, '#BDEBD1'),
  hill(488, 440, 166, 296, '#CFF2DD'),
  tree(116, 378, 20, '#7BD8A4', '#7FA88E'),
  tree(562, 376, 24, '#7BD8A4', '#7FA88E'),
  put(sailing({ mood: 'happy', right: 138, left: 30 }), { x: 326, y: 372, scale: 1.42 }),
  `<clipPath id="pond"><path d="${oval(329, 440, 318, 66)}"/></clipPath><g clip-path="url(#pond)">`,
  water(658, 420, 516, '#8DD1FB', 110, 12),
  water(658, 442, 516, '#6CC5FF', 110, 12, -50),
  water(658, 470, 516, '#4FB3F3', 110, 10, -10),
  '</g>',
  letter(100, 96, 34, 'A', tones.coral),
  letter(206, 48, 26, 'B', tones.sky),
  letter(560, 236, 28, 'C', tones.purple),
  sparkle(480, 52, 12, '#FFCE7A'),
  sparkle(616, 206, 10, '#FFCE7A'),
  sparkle(48, 150, 9, '#9995FF'),
);

const guideBackground = svg(
  750,
  1626,
  ramp('sky', ['#CFF3E0', '#EAFAF1', '#FFFFFF']),
  whole('sky', 750, 1626),
  dot(640, 130, 250, '#FFFFFF', 0.35),
  dot(640, 130, 150, '#FFFFFF', 0.4),
  cloud(110, 230, 1.6, '#FFFFFF', 0.9),
  cloud(690, 400, 1.2, '#FFFFFF', 0.9),
  fill('M0 1270C140 1190 290 1200 430 1270C560 1330 660 1290 750 1240V1626H0Z', '#E6F8EE'),
  water(750, 1400, 1626, '#E2F4FF', 250, 12),
  water(750, 1470, 1626, '#EEF9FF', 250, 12, -110),
);

/** The emblem alone on a transparent ground, its middle in the middle. */
const mark = (size: number, scale: number) =>
  svg(size, size, put(boat(), { x: size / 2, y: size / 2 + 80 * scale, scale }));

export const brand: Picture[] = [
  { file: `${folder}/startup/app-launch.webp`, svg: launch, width: 1080, height: 2340 },
  { file: `${folder}/app-icon.png`, svg: svg(512, 512, badge), width: 1024, height: 1024 },
  { file: `${folder}/adaptive-icon.png`, svg: mark(432, 0.8), width: 1024, height: 1024 },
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
