import type { PageEntry, TabEntry } from './routes';

interface Table {
  pages?: readonly PageEntry[];
  tabbar?: { list?: readonly TabEntry[] };
}

/** The values of one field of the route table by route path. */
export function getAppearanceMap<Field extends 'statusBar' | 'backgroundColor'>(table: Table, field: Field) {
  const entries: PageEntry[] = [...(table.pages ?? []), ...(table.tabbar?.list ?? [])];
  const values = new Map<string, NonNullable<PageEntry[Field]>>();
  for (const entry of entries) {
    const value = entry[field];
    if (value) values.set(entry.path, value);
  }
  return values;
}

export const getStatusBarMap = (table: Table) => getAppearanceMap(table, 'statusBar');
export const getBackgroundMap = (table: Table) => getAppearanceMap(table, 'backgroundColor');
