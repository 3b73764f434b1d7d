// Takes from the app's tests what Node has and Hermes, the phones' engine, lacks. core-js-compat knows it: its data.json
// has no "hermes" there. What the sandbox and the tools run on is Node itself.
import path from 'node:path';

const typedArray = Object.getPrototypeOf(Int16Array.prototype) as object;

const missing: [object: object, ...names: string[]][] = [
  [Array, 'fromAsync'],
  [Array.prototype, 'toSorted'],
  [typedArray, 'toReversed', 'toSorted', 'with'],
  [Promise, 'try', 'withResolvers'],
  [RegExp, 'escape'],
  [JSON, 'rawJSON', 'isRawJSON'],
  [Intl, 'DisplayNames', 'DurationFormat', 'ListFormat', 'PluralRules', 'RelativeTimeFormat', 'Segmenter'],
];

const app = path.join(__dirname, '../../src') + path.sep;
if (expect.getState().testPath?.startsWith(app)) {
  for (const [object, ...names] of missing) for (const name of names) Reflect.deleteProperty(object, name);
}
