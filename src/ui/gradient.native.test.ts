import { linearGradient } from './gradient';
import { groundOf } from './page/ground';

const { default: read } = jest.requireActual('react-native/Libraries/StyleSheet/processBackgroundImage');

// A phone drops a background that it can't read without a word.
it.each([
  { name: 'hex colours', text: linearGradient(['#fff', '#16D0AE 78.15%']), layers: 1 },
  {
    name: 'alphas towards a corner',
    text: linearGradient(['rgba(0, 0, 0, .2)', 'rgb(1,2,3)'], 'tl'),
    layers: 1,
  },
  { name: 'an angle', text: linearGradient(['#fff', 'transparent'], -94.5), layers: 1 },
  { name: 'the ground of a page', text: groundOf(), layers: 2 },
])('phones read $name', ({ text, layers }) => {
  expect(read(text)).toHaveLength(layers);
});
