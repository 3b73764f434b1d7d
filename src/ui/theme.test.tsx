import type { Device } from '@/platform/device.types';
import { Colors, hexAlpha, parseStyle, shadow } from './theme';

/** The theme of an app that starts on this device. */
function startOn({ width, height = 812, ...facts }: { width: number; height?: number } & Partial<Device>) {
  let theme!: typeof import('./theme');
  jest.isolateModules(() => {
    Object.assign(require('@/platform/device').device, { os: 'android', isTablet: false, ...facts });
    const { Dimensions } = require('react-native');
    jest.spyOn(Dimensions, 'get').mockReturnValue({ width, height, scale: 2, fontScale: 1 });
    theme = require('./theme');
  });
  return theme;
}

it.each([
  { name: 'the designed phone', width: 375, s: 10, vs: 10, ms: 10 },
  { name: 'a small phone', width: 320, s: 8.533, vs: 10, ms: 8.533 },
  { name: 'a wide phone', width: 414, height: 896, s: 11.04, vs: 11.034, ms: 11.04 },
  { name: 'a phone as wide as a tablet', width: 932, s: 14, vs: 14, ms: 13 },
  { name: 'a small tablet', width: 500, isTablet: true, s: 12, vs: 12, ms: 11.667 },
  { name: 'a tablet', width: 768, isTablet: true, s: 12, vs: 12, ms: 13 },
  {
    name: 'the folding phone',
    width: 1000,
    os: 'ios' as const,
    modelId: 'iPhone19,4',
    s: 12.427,
    vs: 8.35,
    ms: 12.427,
  },
])('scales for $name', ({ name: _, s, vs, ms, ...screen }) => {
  const theme = startOn(screen);
  expect([theme.s(10), theme.vs(10), theme.ms(10)].map((size) => Number(size.toFixed(3)))).toEqual([
    s,
    vs,
    ms,
  ]);
});

it.each([
  [Colors.light.tint, 0.5, 'rgba(59, 201, 124, 0.5)'],
  ['#fff', 0.2, 'rgba(255, 255, 255, 0.2)'],
  [' #000 ', 0.5, 'rgba(0, 0, 0, 0.5)'],
  ['#11223344', 1, 'rgba(17, 34, 51, 1)'],
  ['#xyz', 1, 'rgba(0, 0, 0, 1)'],
  ['rgba(0,0,0,.1)', 0.5, 'rgba(0,0,0,.1)'],
  ['', 0.5, ''],
  [undefined, 0.5, undefined],
])('%s with the alpha %s is %s', (color, alpha, faded) => {
  expect(hexAlpha(color, alpha)).toBe(faded);
});

it('draws one shadow for both platforms', () => {
  expect(shadow()).toMatchObject({ shadowOffset: { width: 0, height: 8 }, shadowOpacity: 1, elevation: 19 });
  expect(shadow('#000', 0, -8).elevation).toBe(19);
  expect(startOn({ width: 375, os: 'ios' }).shadow().shadowOpacity).toBe(0.2);
});

it('parts a style into text and box', () => {
  expect(parseStyle([{ fontSize: 12, margin: 1 }, [{ fontSize: 14 }, null]])).toEqual({
    textStyle: { fontSize: 14 },
    viewStyle: { margin: 1 },
  });
  expect(parseStyle()).toEqual({ textStyle: {}, viewStyle: {} });
});
