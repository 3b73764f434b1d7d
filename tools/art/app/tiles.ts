// The square tiles of the Discover and Mine tabs: a thing on a tinted ground, with its name below.
import { box, dot, fill, form, line, type Picture, put, svg, type Tone, text, tones } from '../kit.ts';
import { head } from './otter.ts';
import { bubble, camera, headphones, microphone, notebook, ramp } from './props.ts';

type Ground = { from: string; to: string; ink: string };

const GROUNDS = {
  sky: { from: '#E6F6FF', to: '#BFE6FF', ink: '#17618F' },
  purple: { from: '#F0EFFF', to: '#D3D0FF', ink: '#4A41C4' },
  green: { from: '#E6FAEF', to: '#B9EFD1', ink: '#12754A' },
  gold: { from: '#FFF6E0', to: '#FFE0A6', ink: '#96590A' },
  coral: { from: '#FFF0EC', to: '#FFD2C8', ink: '#B23A36' },
} as const satisfies Record<string, Ground>;

function tile(file: string, label: string, ground: Ground, thing: string, size = 54): Picture {
  return {
    file: `src/assets/img/${file}.png`,
    svg: svg(
      288,
      288,
      ramp('ground', [ground.from, ground.to]),
      `<path d="${box(0, 0, 288, 288, 60)}" fill="url(#ground)"/>`,
      put(thing, { x: 144, y: 110, scale: 1.08 }),
      text(144, 254, label, { size, color: ground.ink, full: 0 }),
    ),
    width: 288,
    height: 288,
  };
}

/** A card with a phonetic sign, a little mouth before it. */
export const phonetics = [
  put(form(box(-58, -52, 116, 104, 26), tones.sky, { shade: 9, light: 5 }), { turn: -6 }),
  text(-2, 22, 'æ', { size: 84, color: '#FFFFFF' }),
  put(
    form('M-38 0C-26 -20 -12 -20 0 -11C12 -20 26 -20 38 0C26 26 -26 26 -38 0Z', tones.coral, {
      shade: 5,
      light: 0,
    }) + fill('M-24 1Q0 -7 24 1Q0 13 -24 1Z', '#FFFFFF'),
    { x: 58, y: 46, scale: 0.92, turn: -8 },
  ),
].join('');

const mark = {
  word: text(0, 18, 'Aa', { size: 50, color: '#FFFFFF' }),
  sentence: fill(
    'M-30 -20H-4V6Q-4 22 -24 24V14Q-16 12 -16 6H-30ZM6 -20H32V6Q32 22 12 24V14Q20 12 20 6H6Z',
    '#FFFFFF',
  ),
  oral:
    line('M-17 -8V2A17 17 0 0 0 17 2V-8M0 20V32M-12 33H12', '#FFFFFF', 7) +
    fill(box(-11, -38, 22, 46, 11), '#FFFFFF'),
  video: fill('M-18 -26Q-18 -34 -11 -30L27 -6Q33 -2 27 3L-11 28Q-18 32 -18 24Z', '#FFFFFF'),
  wrong: line('M-20 -22L20 22M20 -22L-20 22', '#FFFFFF', 11),
};

const book = (tone: Tone, sign: string) => put(notebook(tone, sign), { y: -4, scale: 0.96, turn: -4 });

export const tiles: Picture[] = [
  tile('discover/study-ipa', '学音标', GROUNDS.sky, phonetics),
  tile(
    'discover/study-listen',
    '磨耳朵',
    GROUNDS.purple,
    put(put(head('happy'), { scale: 1.02 }) + put(headphones(tones.purple, 70), { y: -6 }), {
      y: 6,
      scale: 1.04,
    }),
  ),
  tile(
    'discover/study-talk',
    '练口语',
    GROUNDS.green,
    bubble(24, -30, 132, 84, { tone: tones.green, tail: 'right' }) +
      [-12, 24, 60].map((x) => dot(x, -30, 9, '#FFFFFF')).join('') +
      put(microphone(tones.gold), { x: -52, y: 16, scale: 0.98, turn: -14 }),
  ),
  tile(
    'discover/study-photo',
    '拍照学',
    GROUNDS.gold,
    put(camera(tones.orange), { y: 2, scale: 1.06, turn: -4 }),
  ),
  tile(
    'discover/study-talktest',
    '测口语',
    GROUNDS.coral,
    put(microphone(tones.coral), { x: -34, y: 2 }) +
      [34, 62, 90]
        .map((h, i) =>
          form(box(14 + i * 28, 62 - h, 20, h, 8), [tones.sand, tones.gold, tones.orange][i]!, {
            shade: 4,
            light: 0,
          }),
        )
        .join(''),
  ),
  tile('mine/favorite1', '生词本', GROUNDS.green, book(tones.green, mark.word), 60),
  tile('mine/favorite2', '好句本', GROUNDS.sky, book(tones.sky, mark.sentence), 60),
  tile('mine/favorite3', '口语本', GROUNDS.purple, book(tones.purple, mark.oral), 60),
  tile('mine/favorite4', '视频本', GROUNDS.gold, book(tones.gold, mark.video), 60),
  tile('mine/favorite5', '错题本', GROUNDS.coral, book(tones.coral, mark.wrong), 60),
];
