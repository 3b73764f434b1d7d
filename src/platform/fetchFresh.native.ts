/** Phones know no `cache` option, and keep a file for as long as they see fit: only a new address is asked for. */
export function fetchFresh(address: string, init?: RequestInit) {
  return fetch(`${address}${address.includes('?') ? '&' : '?'}_=${Date.now()}`, init);
}
