/** Shuffles the list itself and returns it. */
export function randomSort<Item>(list: Item[]): Item[] {
  for (let i = list.length - 1; i > 0; i--) {
    const j = Math.floor(Math.random() * (i + 1));
    [list[i], list[j]] = [list[j] as Item, list[i] as Item];
  }
  return list;
}

/** In a blocking plan a lesson opens once the one before it is finished; restudied lessons block nothing. */
export function judgeLock(lessons: { progress?: number; restudy?: boolean }[], index: number): boolean {
  const before = lessons[index - 1];
  if (!before || lessons[index]?.restudy || before.restudy) return false;
  return typeof before.progress === 'number' && before.progress < 100;
}
