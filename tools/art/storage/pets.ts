// The pictures of the pet cards; tools/film makes a film of each.
import { star } from '../app/props.ts';
import { dot, fill, type Picture, put, sparkle, svg, tones } from '../kit.ts';
import { kinds, petCard, stages } from '../pets/cards.ts';

/** Rays around a card that has just appeared; the game turns them. */
const shine = svg(
  600,
  600,
  '<radialGradient id="fade" gradientUnits="userSpaceOnUse" cx="300" cy="300" r="300"><stop offset="0" stop-color="#FFF3CF"/><stop offset=".5" stop-color="#FFCE7A" stop-opacity=".75"/><stop offset="1" stop-color="#FFCE7A" stop-opacity="0"/></radialGradient>',
  Array.from({ length: 16 }, (_, i) => {
    const half = ((i % 2 ? 4 : 7) * Math.PI) / 180;
    const at = (angle: number) => `${300 + 300 * Math.sin(angle)} ${300 - 300 * Math.cos(angle)}`;
    const middle = (i * Math.PI) / 8;
    return `<path d="M300 300L${at(middle - half)}L${at(middle + half)}Z" fill="url(#fade)"/>`;
  }).join(''),
);

/** Stars and confetti that fly apart. */
const sparks = svg(
  600,
  600,
  Array.from({ length: 26 }, (_, i) => {
    const angle = i * 2.4;
    const far = 150 + ((i * 67) % 130);
    const [x, y] = [300 + far * Math.sin(angle), 300 - far * Math.cos(angle)];
    const colors = ['#FFCE7A', '#FF8684', '#7FC4FF', '#B79BFF', '#8BE0B4'];
    const color = colors[i % colors.length] ?? '';
    if (i % 3 === 0) return put(fill(star(0, 0, 15 + (i % 4) * 3), tones.sand[0]), { x, y, turn: i * 30 });
    return i % 3 === 1 ? sparkle(x, y, 17, '#FFFFFF') : dot(x, y, 7 + (i % 3), color);
  }).join(''),
);

const lights: Picture[] = Object.entries({ shine, sparks }).map(([name, drawing]) => ({
  file: `sandbox/static/assets/gameCard/${name}.webp`,
  svg: drawing,
  width: 400,
  height: 400,
}));

const cards: Picture[] = kinds.flatMap((kind) =>
  stages.map((stage) => ({
    file: `sandbox/static/assets/gameCard/${kind}${stage}.webp`,
    svg: petCard(kind, stage),
    width: 500,
    height: 770,
  })),
);

export const pets = [...cards, ...lights];
