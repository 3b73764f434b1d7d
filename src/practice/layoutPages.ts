interface LayoutEntry {
  type: string;
  [field: string]: unknown;
}

/** The pages of a layout: an entry of type "page" ends one. */
export function formatTemplate(template: string): LayoutEntry[][] {
  const pages: LayoutEntry[][] = [[]];
  for (const entry of JSON.parse(template) as LayoutEntry[]) {
    if (entry.type === 'page') pages.push([]);
    else pages.at(-1)?.push(entry);
  }
  return pages.filter((page) => page.length > 0);
}

/** Fills pages up to so many words; a longer entry has a page of its own. */
export function coverPageData<Entry extends { wordCount: number }>(
  entries: Entry[],
  wordsPerPage: number,
): Entry[][] {
  const pages: Entry[][] = [];
  let room = 0;
  for (const entry of entries) {
    const page = pages.at(-1);
    if (page && entry.wordCount <= room) page.push(entry);
    else {
      pages.push([entry]);
      room = wordsPerPage;
    }
    room -= entry.wordCount;
  }
  return pages;
}
