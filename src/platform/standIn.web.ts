/**
 * Some abilities of a phone have no counterpart in a browser; there a stand-in plays the other side. It does what
 * the local storage's entry "stand-in.NAME" says, a JSON record that a test or a developer writes, read anew at
 * every call: `localStorage['stand-in.wechat'] = '{"installed": false}'`.
 */
export function standIn<Behaviour>(name: 'wechat' | 'apple'): Partial<Behaviour> {
  return JSON.parse(localStorage.getItem(`stand-in.${name}`) ?? '{}');
}

/** Long enough to be seen, short enough to wait for. */
export const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));
