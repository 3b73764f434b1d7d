/** The student whose invitation opened the app: "shareId" of its link, when that is a number. */
export function readInviter(link: string | null): number | undefined {
  const query = /\?([^#]*)/.exec(link ?? '')?.[1];
  const shareId = new URLSearchParams(query).get('shareId')?.trim();
  const id = shareId ? Number(shareId) : Number.NaN;
  return Number.isNaN(id) ? undefined : id;
}
