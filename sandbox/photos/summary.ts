const pad = (part: number) => String(part).padStart(2, '0');

/** What the lists of photographed words and texts show of each. */
export function summaryOf({ id, title, at }: { id: number; title: string; at: number }) {
  const day = new Date(at);
  const createdAt = `${day.getFullYear()}-${pad(day.getMonth() + 1)}-${pad(day.getDate())}`;
  return { id, title, createdAt };
}
