// The picture over the study guide.
import { openBook } from '../app/guide.ts';
import { otter } from '../app/otter.ts';
import { cloud, hill, tree, wheat } from '../app/scenery.ts';
import { dot, fill, type Picture, put, sparkle, svg, text, tones } from '../kit.ts';
import { child } from '../people.ts';

const head = svg(
  750,
  480,
  fill('M0 0H750V480H0Z', '#CDEFFB'),
  dot(640, 90, 56, '#FFF3CF') + dot(640, 90, 38, '#FFE2AE'),
  cloud(318, 70, 0.8),
  cloud(520, 130, 0.6),
  hill(130, 400, 330, 250, '#BFE9D0'),
  hill(620, 400, 330, 232, '#A9E0C0'),
  fill('M0 372C160 340 300 360 420 352C560 342 660 356 750 344V480H0Z', '#7FD3A0'),
  tree(52, 372, 34, '#3BC97C', '#8A5A3B'),
  wheat(716, 388, 0.8),
  text(58, 150, '学习指南', { size: 66, color: '#12754A', anchor: 'start', full: 0 }),
  text(60, 200, '每天一小步，英语好起来', { size: 27, color: '#3F7D62', anchor: 'start', full: 0 }),
  put(child({ style: 'tails', shirt: tones.coral, hair: tones.cocoa, laughing: true }), {
    x: 352,
    y: 346,
    scale: 1.12,
  }),
  put(otter({ mood: 'happy', left: 30, right: 96 }), { x: 566, y: 434, scale: 1.12 }),
  put(openBook(), { x: 452, y: 424, scale: 0.52 }),
  sparkle(452, 250, 12, '#FFCE7A'),
  sparkle(700, 210, 10, '#FFFFFF'),
);

export const help: Picture[] = [
  { file: 'sandbox/static/assets/help/head.jpg', svg: head, width: 1125, height: 720 },
];
