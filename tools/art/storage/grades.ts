// The grades of a sentence that was read aloud: a star for each, with fewer sparks the more there is to practise.
import { star } from '../app/props.ts';
import { form, type Picture, sparkle, svg, type Tone, text, tones } from '../kit.ts';

const grade = (name: string, tone: Tone, sparks: string): Picture => ({
  file: `sandbox/static/assets/discover/photo/result-${name.toLowerCase()}.png`,
  svg: svg(
    240,
    240,
    form(star(120, 126, 100), tone, { shade: 9, light: 6 }),
    text(120, 160, name, { size: 92, color: '#FFFFFF' }),
    sparks,
  ),
  width: 240,
  height: 240,
});

export const grades: Picture[] = [
  grade(
    'S',
    tones.mint,
    sparkle(30, 50, 18, '#FFB43D') + sparkle(212, 48, 22, '#9995FF') + sparkle(206, 200, 12, '#6CC5FF'),
  ),
  grade('A', tones.gold, sparkle(212, 50, 18, '#3BC97C') + sparkle(30, 60, 12, '#9995FF')),
  grade('B', tones.coral, sparkle(206, 56, 12, '#FFCE7A')),
];
