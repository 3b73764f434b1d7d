import type { ComponentType } from 'react';
import { lazyPage } from './lazyPage';
import { pageImports } from './routes';

const pages = new Map<string, ComponentType<object>>();

const NoPage = () => null;

/** The page of a route path, the same component at every call. */
export function loadPage(path: string): ComponentType<object> {
  const known = pages.get(path);
  if (known) return known;
  const load = Object.hasOwn(pageImports, path) ? pageImports[path] : undefined;
  if (!load) {
    console.error(`Page not found: ${path}`);
    return NoPage;
  }
  const page = lazyPage(load);
  pages.set(path, page);
  return page;
}
