const plain = (text: string) => text.replace(/[\s.,!?;:，。！？；：]/g, '').toLowerCase();

/** Adds a recognised sentence to what the pupil has said so far. The service may repeat what it has sent before. */
export function mergeRecognizedText(current = '', segment = ''): string {
  const [before, added] = [current.trim(), segment.trim()];
  if (!added || !before) return before || added;
  const [plainBefore, plainAdded] = [plain(before), plain(added)];
  if (plainAdded === plainBefore) return before;
  if (added.includes(before) || plainAdded.includes(plainBefore)) return added;
  if (before.includes(added) || plainBefore.includes(plainAdded)) return before;
  for (let shared = Math.min(before.length, added.length); shared > 0; shared--) {
    if (before.endsWith(added.slice(0, shared))) return (before + added.slice(shared)).trim();
  }
  return `${before} ${added}`.replace(/\s+/g, ' ').trim();
}
