// The pet cards of the game: each pet as an egg's child, as a pupil and grown up, and the same in motion.
import { Resvg } from '@resvg/resvg-js';
import { ear } from '../app/emblem.ts';
import { ramp, star } from '../app/props.ts';
import { box, dot, fill, form, line, oval, put, shadow, svg, text, tones } from '../kit.ts';
import { cast } from './cast.ts';
import { hats, scarf, things } from './costumes.ts';
import { ground, podium, sparkles } from './grounds.ts';
import { hop, pulse, swing } from './motion.ts';
import { arm, body, cape, handAt, shell, shellHat } from './parts.ts';
import { type Kind, type Stage, species } from './species.ts';

export const CARD = { width: 400, height: 616 } as const;

const RIMS: Record<Stage, readonly string[]> = {
  1: ['#F2FFF7', '#7BE0A8', '#BFF2D6'],
  2: ['#F1F8FF', '#6CB8FF', '#C8C4FF'],
  3: ['#FFF3CF', '#FD9700', '#FFE2AE'],
};

/** Rim and name plate stand still; their letters become outlines once, as fonts are slow to load for each picture. */
const frames = new Map<string, string>();
function frame(kind: Kind, stage: Stage): string {
  const name = `${kind}${stage}`;
  const known = frames.get(name);
  if (known) return known;
  const { width, height } = CARD;
  const plate = cast[kind].tone;
  const marks = Array.from({ length: stage }, (_, i) =>
    put(form(star(0, 0, 15), tones.gold, { shade: 3, light: 2 }), {
      x: 200 + (i - (stage - 1) / 2) * 34,
      y: 540,
    }),
  );
  const drawn = svg(
    width,
    height,
    ramp(`rim${name}`, RIMS[stage]),
    `<path fill-rule="evenodd" fill="url(#rim${name})" d="${box(0, 0, width, height, 30)}${box(12, 12, width - 24, height - 24, 20)}"/>`,
    `<path fill="none" stroke="#FFFFFF" stroke-opacity=".7" stroke-width="2.5" d="${box(13, 13, width - 26, height - 26, 19)}"/>`,
    fill(box(74, 546, 252, 50, 25), plate[1]) +
      form(box(74, 542, 252, 50, 25), plate, { shade: 0, light: 4 }),
    text(200, 577, kind.toUpperCase(), { size: 29, color: '#FFFFFF', spacing: 3 }),
    ...marks,
  );
  const outlined = new Resvg(drawn).toString().replace(/^<svg[^>]*>|<\/svg>\s*$/g, '');
  frames.set(name, outlined);
  return outlined;
}

/** A baby that looks out of its egg and rocks it. */
function hatched(kind: Kind, moment: number): string {
  const { head, limbs } = species[kind];
  const { tone } = cast[kind];
  const look = { moment, stage: 1 } as const;
  const rise = pulse(moment, 2) * 10;
  const paw = (side: number) =>
    form(oval(side * 66, 4, 22, 18), limbs.hand ?? limbs.paw ?? limbs.fur, { shade: 5, light: 0 });
  return [
    shadow(200, 522, 150, 16),
    put(ear(), { x: 66, y: 530, scale: 0.92, turn: -24 + swing(moment) * 2 }),
    put(ear(), { x: 334, y: 530, scale: 0.92, turn: 24 + swing(moment) * 2 }),
    put(
      put(head(look), { y: -216 - rise, scale: 1.16, turn: swing(moment, 1, 0.1) * 3 }) +
        put(shell(tone), { y: -150 }) +
        put(paw(-1) + paw(1), { y: -146 }),
      { x: 200, y: 510, scale: 1.1, turn: swing(moment) * 3 },
    ),
    form('M52 474C80 506 320 506 348 474C372 520 336 556 200 556C64 556 28 520 52 474Z', tones.brown, {
      shade: 9,
      light: 5,
    }),
    line(
      'M70 504C130 528 270 528 330 504M90 528C150 544 250 544 310 528M126 494L146 546M200 504V552M274 494L254 546',
      tones.cocoa[0],
      6,
    ),
    put(shellHat(tone), { x: 330, y: 496, scale: 0.62, turn: 24 }),
  ].join('');
}

/** A pupil with a scarf, that hops and waves. */
function pupil(kind: Kind, moment: number): string {
  const { head, behind, limbs, marks } = species[kind];
  const { tone, toy } = cast[kind];
  const look = { moment, stage: 2 } as const;
  const up = hop(moment, 2);
  const [x, y] = handAt(1, 96 + swing(moment, 2) * 5);
  return [
    shadow(200, 522, 104 - up * 16, 14),
    put(
      [
        behind?.(look) ?? '',
        body(limbs, marks),
        arm(limbs, -1, 36 + swing(moment, 2) * 12),
        scarf(tone, moment),
        put(head(look), { y: -196, turn: swing(moment, 1, 0.15) * 4 }),
        put(things[toy](moment), { x, y, turn: 22 + swing(moment, 2) * 4 }),
        arm(limbs, 1, 96 + swing(moment, 2) * 5),
      ].join(''),
      { x: 184, y: 520 - up * 20, scale: 1.18 },
    ),
  ].join('');
}

/** What the pupil has become, in the light of a stage. */
function grown(kind: Kind, moment: number): string {
  const { head, behind, marks } = species[kind];
  const { hat, tool, cape: cloth, suit } = cast[kind];
  const limbs = suit ?? species[kind].limbs;
  const look = { moment, stage: 3 } as const;
  const angle = 82 + swing(moment) * 5;
  const [x, y] = handAt(1, angle);
  return [
    podium(moment),
    put(
      [
        cloth ? cape(moment, cloth) : '',
        behind?.(look) ?? '',
        body(limbs, marks),
        arm(limbs, -1, 26 + swing(moment) * 5),
        cloth
          ? form('M-54 -138Q0 -112 54 -138L56 -120Q0 -92 -56 -120Z', cloth, { shade: 4, light: 3 }) +
            dot(0, -110, 10, tones.gold[0])
          : '',
        put(head(look) + put(hats[hat](moment), cast[kind].hatAt ?? {}), {
          y: -196 - pulse(moment) * 3,
          turn: swing(moment, 1, 0.1) * 2.5,
        }),
        put(things[tool](moment), { x, y, turn: 12 + swing(moment) * 3 }),
        arm(limbs, 1, angle),
      ].join(''),
      { x: 186, y: 506 - pulse(moment) * 6, scale: 1.16 },
    ),
  ].join('');
}

/** A pupil for larger pictures: it stands on (0, 0), about 200 wide and 330 high with its ears. */
export function petPupil(kind: Kind): string {
  const { head, behind, limbs, marks } = species[kind];
  const look = { moment: 0, stage: 2 } as const;
  return [
    behind?.(look) ?? '',
    body(limbs, marks),
    arm(limbs, -1, 30),
    arm(limbs, 1, 30),
    scarf(cast[kind].tone, 0),
    put(head(look), { y: -196 }),
  ].join('');
}

const figures = { 1: hatched, 2: pupil, 3: grown };
const GLITTER = { 1: '#FFC24D', 2: '#FFFFFF', 3: '#FFE9A8' };

/** The whole card at a moment of its loop. */
export function petCard(kind: Kind, stage: Stage, moment = 0): string {
  const { width, height } = CARD;
  return svg(
    width,
    height,
    `<clipPath id="card"><path d="${box(4, 4, width - 8, height - 8, 26)}"/></clipPath>`,
    `<g clip-path="url(#card)">${ground(cast[kind].home, stage, moment)}${sparkles(moment, GLITTER[stage])}${figures[stage](kind, moment)}</g>`,
    frame(kind, stage),
  );
}

export const kinds = Object.keys(species) as Kind[];
export const stages = [1, 2, 3] as const;
