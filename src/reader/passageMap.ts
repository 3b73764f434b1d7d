import { readJson } from '@/base/json';
import { listOf, numbers, readFields, recordOf } from '@/base/reading';

/** One part of a text, with the places of its first and last sentence, from 0. */
export interface PassageNode {
  title: string;
  from: number;
  to: number;
}

const readNodes = listOf(recordOf<Partial<PassageNode>>(numbers('from', 'to')));

/** The parts of a text in their order; none when its map can't be read or doesn't fit the text. */
export function readPassageMap(text: string | undefined, sentences: number): PassageNode[] {
  // The layout says how its parts hang together; they are always drawn as a list.
  const { version, layout, nodes } = readFields(readJson(text), {
    version: 'number',
    layout: 'text',
    nodes: readNodes,
  });
  if (version !== 1 || !layout || !nodes) return [];
  const fits = (node: Partial<PassageNode>): node is PassageNode =>
    !!node.title &&
    Number.isInteger(node.from) &&
    Number.isInteger(node.to) &&
    Number(node.from) >= 0 &&
    Number(node.from) <= Number(node.to) &&
    Number(node.to) < sentences;
  return nodes.every(fits) ? nodes : [];
}
