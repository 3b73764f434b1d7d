import { s } from '@/ui/theme';
import { type Asked, spellLayout } from '.';
import { layoutOf } from './screen';

const phone = { isIos: false, isTablet: false, isDuo: false, isOuter: false };
const upright = { width: 375, height: 812 };

function layout(
  window = upright,
  device: Partial<typeof phone> = {},
  asked: Partial<Asked> = {},
  measured = {},
) {
  return spellLayout(
    {
      device: { ...phone, ...device },
      window,
      container: window,
      stable: window,
      sideInset: 0,
      isKeyboardUp: false,
    },
    { mode: 'keyboard', prompt: 'image', answerLength: 5, letters: 5, ...asked },
    { content: 0, answerArea: 0, ...measured },
  );
}

it.each([
  ['phone', upright, {}],
  ['tablet', { width: 820, height: 1180 }, { isTablet: true }],
  ['turnedTablet', { width: 1180, height: 820 }, { isTablet: true }],
  ['compact', { width: 466, height: 678 }, { isIos: true, isDuo: true, isOuter: true }],
  ['compact', { width: 760, height: 900 }, { isIos: true, isDuo: true }],
  ['phone', { width: 900, height: 760 }, { isIos: true, isDuo: true }],
])('lays out as a %s: %#', (name, window, device) => {
  expect(layoutOf(window, { ...phone, ...device })).toBe(name);
});

it('makes picture and example smaller where the keyboard leaves little room', () => {
  const { picture } = layout();
  expect(layout(upright, {}, {}, { content: picture.height + s(170) }).picture).toEqual(picture);
  expect(layout(upright, {}, {}, { content: s(260) }).picture.height).toBeCloseTo(s(90));
  expect(layout(upright, {}, {}, { content: s(260) }).example).toBeCloseTo(s(90));
  expect(layout(upright, {}, {}, { content: s(100) }).picture.height).toBeCloseTo(s(76));
});

it('fits the tools of handwriting into their rows', () => {
  const weights = [1.15, 1, 1, 0.8, 0.8, 0.9, 0.9, 1.9];
  for (const [width, perRow] of [
    [4 * s(620), 8],
    [s(700), 4],
  ] as const) {
    const window = { width, height: width / 2 };
    const { toolbar, contentWidth } = layout(window, { isTablet: true }, { mode: 'handwriting' });
    const row = weights
      .slice(-perRow)
      .reduce((sum, weight) => sum + toolbar.widthOf(weight), (perRow - 1) * toolbar.gap);
    expect([toolbar.isNarrow, row <= contentWidth]).toEqual([perRow === 4, true]);
  }
});

it('writes a long answer smaller, and smaller still where its line is low', () => {
  const duo = { isIos: true, isDuo: true, isOuter: true };
  const fontOf = (answerLength: number, answerArea = 0) =>
    layout({ width: 466, height: 678 }, duo, { answerLength }, { answerArea }).font;
  expect(fontOf(40)).toBeLessThanOrEqual(fontOf(5));
  expect(fontOf(5, s(60))).toBeLessThan(fontOf(5));
});
