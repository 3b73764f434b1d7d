/** Pages of the mini program whose names differ from the app's own. */
const MINI_PROGRAM_PAGES: Record<string, string> = {
  'pages/discover/index': '/discover',
  'pages/help/index': '/help',
  'pages/help/info': '/help/info',
  'pages/course/index': '/course',
  'pages/course/ipa': '/course/ipa',
  'pages/game/group': '/game/group',
  'pages/game/index': '/game',
  'pages/report/index': '/report',
  'pages/report/invite/index': '/report',
};

const SECTION_INDEX = /^\/(game|help|report|discover|course)\/index$/;

/** Only the first "?" divides; the query may hold more of them. */
function splitQuery(path: string): [page: string, query: string] {
  const at = path.indexOf('?');
  return at < 0 ? [path, ''] : [path.slice(0, at), path.slice(at + 1)];
}

/** The in-app path of a web address, of a mini-program page or of an in-app path. Other schemes stay as they are. */
export function normalizeAppPath(value: string): string {
  if (!value) return '/discover';
  const web = /^https?:\/\/[^/?#]*([^?#]*)(\?[^#]*)?/i.exec(value);
  if (web) return (web[1] || '/').replace(/^\/app\//, '/') + (web[2] ?? '');
  if (/^[a-z][\w+.-]*:\/\//i.test(value)) return value;
  const [page, query] = splitQuery(value);
  const known = Object.hasOwn(MINI_PROGRAM_PAGES, page) ? MINI_PROGRAM_PAGES[page] : undefined;
  const route = known ?? (page.startsWith('/') ? page : `/${page}`);
  return query ? `${route}?${query}` : route;
}

/** The mini program's page for an in-app path. */
export function buildMiniProgramPath(path: string): string {
  if (!path) return 'pages/discover/index';
  const [page, query] = splitQuery(path);
  const name = `/pages/${page.replace(/^\//, '')}`;
  return query ? `${name}/index?${query}` : name;
}

/** The route that the path of an incoming link means. */
export function normalizeIncomingAppPath(path: string): string {
  const route = path.replace(/^\/app(?=\/|$)/, '') || '/';
  return route.replace(SECTION_INDEX, '/$1');
}
