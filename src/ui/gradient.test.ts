import { buildGradientStops, getCoords, getCssAngleGradientLine, linearGradient } from './gradient';

it.each([
  { colors: ['#FFEEC3 0%', '#fff 37%', '#fff 100%'], offsets: [0, 0.37, 1] },
  { colors: ['#000', '#111', '#222'], offsets: [0, 0.5, 1] },
  { colors: ['#000'], offsets: [0] },
  { colors: ['#000 150%', '#fff-20%'], offsets: [1, 0] },
  { colors: [], offsets: [] },
])('colours $colors lie at $offsets', ({ colors, offsets }) => {
  expect(buildGradientStops(colors).map(({ offset }) => offset)).toEqual(offsets);
});

it('takes the alpha out of a colour', () => {
  expect(buildGradientStops(['rgba(0, 0, 0, .2) 50%', ' ', 'rgb(1,2,3)'])).toEqual([
    { color: 'rgb(0,0,0)', offset: 0.5, opacity: 0.2 },
    { color: '#000', offset: 0.5, opacity: 1 },
    { color: 'rgb(1,2,3)', offset: 1, opacity: 1 },
  ]);
});

it.each([
  [0, '50% 100% 50% 0%'],
  [30, '21.13% 100% 78.87% 0%'],
  [45, '0% 100% 100% 0%'],
  [94, '0% 46.5% 100% 53.5%'],
  [146, '16.27% 0% 83.73% 100%'],
  [225, '100% 0% 0% 100%'],
  [-90, '100% 50% 0% 50%'],
  [360, '50% 100% 50% 0%'],
  [Number.NaN, '0% 100% 0% 0%'],
])('an angle of %s° runs %s', (angle, line) => {
  expect(Object.values(getCssAngleGradientLine(angle)).join(' ')).toBe(line);
});

it.each([
  ['br', '0% 0% 100% 100%'],
  ['top', '0% 100% 0% 0%'],
  ['elsewhere', '0% 0% 100% 0%'],
])('direction %s runs %s', (direction, line) => {
  expect(Object.values(getCoords(direction)).join(' ')).toBe(line);
});

it('writes a background that keeps alphas and positions', () => {
  expect(linearGradient(['rgba(0,0,0,0)', '#fff 78.15%'], 'tl')).toBe(
    'linear-gradient(to top left, rgba(0,0,0,0) 0%, #fff 78.15%)',
  );
});
