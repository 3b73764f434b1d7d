import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { contents, findUnit, startingPlans, teachingMaterials, textbooks, words } from './index.ts';
import { recordings } from './spoken.ts';
import type { Element } from './types.ts';

const staticFolder = join(import.meta.dirname, '../static');
const wordActions = /^(kid)?(study|review|recall|map|match|spell)$|^make$/i;
const units = textbooks.flatMap((book) => book.units);
const actions = units.flatMap((unit) =>
  unit.lessons.flatMap((lesson) =>
    lesson.practice.flatMap((task) => task.subs.map((sub) => ({ ...sub, tbuId: unit.tbuId }))),
  ),
);

function elementsOf(contentId: number): Element[] {
  return JSON.parse(contents[contentId]?.content ?? '[]');
}
