import { readJson } from '@/base/json';

/** One part of a text, with the places of its first and last sentence, from 0. */
export interface PassageNode {
  title: string;
  from: number;
  to: number;
}

interface PassageMap {
  version: number;
  /** How its parts hang together; they are always drawn as a list. */
  layout: string;
  nodes: Partial<PassageNode>[];
}

/** The parts of a text in their order; none when its map can't be read or doesn't fit the text. */
export function readPassageMap(text: string | undefined, sentences: number): PassageNode[] {
  const { version, layout, nodes } = readJson<PassageMap>(text);
  if (version !== 1 || !layout || !Array.isArray(nodes)) return [];
  const fits = (node: Partial<PassageNode> | null): node is PassageNode =>
    !!node?.title &&
    Number.isInteger(node.from) &&
    Number.isInteger(node.to) &&
    Number(node.from) >= 0 &&
    Number(node.from) <= Number(node.to) &&
    Number(node.to) < sentences;
  return nodes.every(fits) ? nodes : [];
}
