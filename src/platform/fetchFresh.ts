/** Asks the server, whatever a cache holds. */
export const fetchFresh = (address: string, init?: RequestInit) =>
  fetch(address, { ...init, cache: 'no-store' });
