import type { Look } from './routes';

type Entry = Look & { path: string };

interface Table {
  pages?: readonly Entry[];
  tabbar?: { list?: readonly Entry[] };
}

/** The values of one field of the route table by route path. */
export function getAppearanceMap<Field extends keyof Look>(table: Table, field: Field) {
  const entries = [...(table.pages ?? []), ...(table.tabbar?.list ?? [])];
  const values = new Map<string, NonNullable<Look[Field]>>();
  for (const entry of entries) {
    const value = entry[field];
    if (value) values.set(entry.path, value);
  }
  return values;
}

export const getStatusBarMap = (table: Table) => getAppearanceMap(table, 'statusBar');
export const getBackgroundMap = (table: Table) => getAppearanceMap(table, 'backgroundColor');
