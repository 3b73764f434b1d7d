import { labelPlace, pentagonPoints, radarValues } from './radar';

it.each([
  [undefined, [0, 0, 0, 0, 0]],
  [
    ['85', 130, -5, 'good', Number.NaN],
    [85, 100, 0, 0, 0],
  ],
  [
    [72.5, null, 1, 2, 3, 4, 5],
    [72.5, 0, 1, 2, 3],
  ],
])('reads the scores %j', (data, values) => {
  expect(radarValues(data)).toEqual(values);
});

it('places axes clockwise from the top, and their labels outside', () => {
  const [top, right] = pentagonPoints(100, 100, 50)
    .split(' ')
    .map((point) => point.split(',').map(Number));
  expect([top, right?.map(Math.round)]).toEqual([
    [100, 50],
    [148, 85],
  ]);
  const places = [0, 1, 2, 3, 4].map((axis) => labelPlace(axis, 250, 47.5, (size) => size));
  expect(places.map(({ textAlign }) => textAlign)).toEqual(['center', 'left', 'left', 'right', 'right']);
  expect(places[0]).toMatchObject({ left: 132.5, top: 54.5 });
});
