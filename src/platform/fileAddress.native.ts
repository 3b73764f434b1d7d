/** The address under which the phone's own parts know a file; other addresses stay as they are. */
export function fileAddress(path: string): string {
  return path.startsWith('/') ? `file://${path.split('/').map(encodeURIComponent).join('/')}` : path;
}
