import { footerLayout } from './footerLayout';
import { pictureFrame } from './MyImage';

jest.mock('@/base/device', () => ({
  isTablet: true,
  isLargeTablet: false,
  isIos: true,
  DUO_MODEL_ID: 'duo',
}));
jest.mock('@/platform/device', () => ({ device: { os: 'ios', modelId: 'duo', isTablet: true } }));

const turned = { width: 1024, height: 768 };
const footer = (changes: Partial<Parameters<typeof footerLayout>[0]>) =>
  footerLayout({
    window: turned,
    barWidth: 1000,
    bottomInset: 0,
    nativeLandscape: false,
    compactDuoOuter: true,
    centeredControls: false,
    ...changes,
  });

describe('the footer on a turned tablet', () => {
  it.each([
    { name: 'keeps a fifth free at both ends', changes: {}, side: 200 },
    { name: 'moves its controls in where there is room', changes: { centeredControls: true }, side: 260 },
    {
      name: 'leaves them where there is none',
      changes: { centeredControls: true, barWidth: 800 },
      side: 160,
    },
    { name: 'is a phone’s beside a panel', changes: { barWidth: 700 }, side: 19.2 },
    { name: 'is a phone’s in an activity that turns itself', changes: { nativeLandscape: true }, side: 19.2 },
  ])('$name', ({ changes, side }) => {
    expect(footer(changes).bar.paddingHorizontal).toBeCloseTo(side);
  });
});

it('the footer is compact on a folding phone’s outer screen, unless the activity says no', () => {
  const window = { width: 400, height: 375 };
  expect(footer({ window }).compact).toBe(true);
  expect(footer({ window, compactDuoOuter: false }).compact).toBe(false);
  expect(footer({ window, nativeLandscape: true })).toMatchObject({ compact: false, isDuo: true });
});

it.each([
  { name: 'its own size', window: { width: 375, height: 812 }, wanted: {}, ratio: 0, size: [337.5, 187.5] },
  { name: 'a third of a turned tablet', window: turned, wanted: {}, ratio: 0, size: [460.8, 256] },
  {
    name: 'the shape of a high picture',
    window: { width: 375, height: 812 },
    wanted: { width: 300, height: 200 },
    ratio: 0.5,
    size: [100, 200],
  },
  {
    name: 'the shape of a wide picture',
    window: { width: 375, height: 812 },
    wanted: { width: 300, height: 200 },
    ratio: 3,
    size: [300, 100],
  },
])('a picture takes $name', ({ window, wanted, ratio, size }) => {
  const { width, height } = pictureFrame(window, wanted, ratio);
  expect([width, height].map((side) => Number(side.toFixed(1)))).toEqual(size);
});
