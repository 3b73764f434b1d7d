import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { type Reply, text } from '../http/message.ts';

const page = (name: string) => readFileSync(join(import.meta.dirname, name), 'utf8');

/** The app in the frame of a phone or tablet. */
export function framePage(appUrl: string): Reply {
  // "<" can't stand in a script's text as it is.
  const address = JSON.stringify(new URL(appUrl).href).replaceAll('<', '\\u003c');
  return text(
    page('frame.html').replace('"APP_URL"', () => address),
    200,
    'text/html',
  );
}

/** The maker's web site: what the app shows in place of an address that it doesn't trust. */
export const sitePage = (): Reply => text(page('site.html'), 200, 'text/html');

/** A film on a page of the web, as lessons show them. */
export const filmPage = (): Reply => text(page('film.html'), 200, 'text/html');
