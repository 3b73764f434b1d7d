/** The web address of a lesson's film; empty when there is none. It can't be anything but http or https. */
export function normalizeVideoUri(text = ''): string {
  const address = text.trim();
  return !address || /^https?:\/\//i.test(address) ? address : `https://${address}`;
}
