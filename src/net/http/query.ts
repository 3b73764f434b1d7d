/** Every named field travels, as its text: a list joined by ",", a missing value as "undefined". */
export function encodeQuery(params: object): string {
  return new URLSearchParams(Object.entries(params).map(([name, value]) => [name, String(value)])).toString();
}

export function qurl(address: string, params?: object): string {
  if (!params) return address;
  return `${address}${address.includes('?') ? '&' : '?'}${encodeQuery(params)}`;
}
