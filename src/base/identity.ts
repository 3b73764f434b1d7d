import { TCB_BASE } from './settings';

const DEFAULT_NICKNAME = 'Vane';
const SHOWN_ID_OFFSET = 82235;

/** The number that pupils know as their id. */
export function baseId(usId?: number | null): number | '----' {
  return usId ? usId + SHOWN_ID_OFFSET : '----';
}

export function baseName(name: string, usId?: number | null): string {
  return name === DEFAULT_NICKNAME ? `${name}${baseId(usId)}` : name;
}

/** Without a picture of one's own this draws another one at every call: whoever shows it keeps it. */
export function baseAvatar(path?: string | null): string {
  if (path) return `${TCB_BASE}${path}`;
  return `${TCB_BASE}/assets/avatar/${1 + Math.floor(Math.random() * 12)}.jpg`;
}

export function getUserHead(path?: string | null): string | undefined {
  if (!path) return undefined;
  return path.startsWith('stu') || path.startsWith('assets') ? `${TCB_BASE}${path}` : path;
}
