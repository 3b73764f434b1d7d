import { readRating } from './levels';

const rated = (rating: string | undefined, ...scores: (number | string)[]) => {
  const [VA, GA, FC, IC] = scores.map((score) => ({ score }));
  return readRating({ rating, VA, GA, FC, IC });
};

it('reads a rating, whatever is missing in it', () => {
  expect(rated('B1', 80, '70', 90, 60)).toMatchObject({
    level: { name: '中级' },
    overall: 75,
    scores: [80, 70, 90, 60],
  });
  expect(rated('C1', 88, 87, 86, 86)).toMatchObject({ rating: 'C1', level: undefined, overall: 86 });
  const odd = { rating: { level: 'B1' }, VA: { feedback: ['Good'], suggestion: 'Read more.' }, GA: 'B1' };
  expect(readRating(odd)).toMatchObject({
    rating: 'A0',
    skills: [{ feedback: 'Good', suggestion: 'Read more.' }, {}, {}, {}],
  });
  expect(readRating({})).toMatchObject({
    rating: 'A0',
    level: { name: '启蒙者' },
    overall: 0,
    scores: [0, 0, 0, 0],
  });
});
