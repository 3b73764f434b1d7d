import { Frames } from './Frames';

const bytes = (from: number, to: number) => Uint8Array.from({ length: to - from }, (_, i) => from + i);

it.each([
  { name: 'one by one', chunks: [4, 4] },
  { name: 'in large chunks', chunks: [10, 1] },
  { name: 'in small chunks', chunks: [1, 1, 5, 4] },
])('sends frames of one size when the sound comes $name', ({ chunks }) => {
  const sent: number[][] = [];
  const frames = new Frames(4, (frame) => sent.push([...frame]));
  let at = 0;
  for (const size of chunks) {
    frames.push(bytes(at, at + size));
    at += size;
  }

  expect(sent.every((frame) => frame.length === 4)).toBe(true);
  frames.flush();
  expect(sent.flat()).toEqual([...bytes(0, at)]);
  frames.flush();
  expect(sent.flat()).toHaveLength(at);
});
