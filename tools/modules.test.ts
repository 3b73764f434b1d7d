import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

const root = path.resolve(__dirname, '..');
const read = (file: string) => readFileSync(path.join(root, file), 'utf8');
const modules = readdirSync(path.join(root, 'src'), { recursive: true, encoding: 'utf8' })
  .map((file) => `src/${file.replaceAll(path.sep, '/')}`)
  .filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file));

it('has no two modules that differ by capitals only, as an import on a Mac finds the wrong one', () => {
  /** What an import says of a module: neither its ending nor the halves for phones and browsers. */
  const nameOf = (file: string) => file.replace(/(\.(native|web|ios|android))?\.tsx?$|\/index\.tsx?$/, '');
  const alike = Map.groupBy(new Set(modules.map(nameOf)), (name) => name.toLowerCase());
  expect([...alike.values()].filter((names) => names.length > 1)).toEqual([]);
});

it('imports downwards only, as the rooms stand in docs/architecture.md', () => {
  const rows = read('docs/architecture.md').matchAll(/^\|.*?`src\/(\w+)\//gm);
  const rooms = [...new Set([...rows].map(([, room]) => room))];
  const [first, last] = [rooms.indexOf('study'), rooms.indexOf('wordbank')];
  /** How far down a module's room lies. The features, from the first to the last, lie side by side. */
  const depth = (module: string) => {
    const at = rooms.indexOf(module.split('/')[1]);
    return at > first && at <= last ? first : at;
  };
  const importsOf = (file: string) =>
    [...read(file).matchAll(/(?:from|import|require)[ (]*'(@|\.\.?)(\/[^']+)'/g)].map(([, from, rest]) =>
      path.posix.join(from === '@' ? 'src' : `${path.posix.dirname(file)}/${from}`, `${rest}`),
    );

  expect(modules.filter((file) => depth(file) < 0)).toEqual([]);
  expect(
    modules.flatMap((file) =>
      importsOf(file)
        .filter((imported) => depth(imported) < depth(file))
        .map((imported) => `${file} imports ${imported}`),
    ),
  ).toEqual([]);
});
