/** The number before a point of grammar notes. */
interface Marker {
  /** Where it begins in its line. */
  at: number;
  /** Where the point itself begins. */
  end: number;
  text: string;
  no: number;
}

const CIRCLED = '①②③④⑤⑥⑦⑧⑨⑩⑪⑫⑬⑭⑮⑯⑰⑱⑲⑳';
const circled = new RegExp(`([${CIRCLED}])\\s*`, 'g');
/** "(1)", "1、", "1)" or "1.", but no decimal. */
const arabic = /([(（]\d{1,2}[)）]|\d{1,2}(?:[、)）]|\.(?!\d)))\s*/g;

/**
 * The points of a sentence's grammar notes, which come as one text: numbered in circles or in figures, several to a
 * line or one on each. Years, times and other numbers end no point.
 */
export function splitGrammarItems(text?: string | null): string[] {
  const lines = (text ?? '').split(/[\r\n]+/).map((line) => line.trim());
  let last = 0;
  return lines.filter(Boolean).flatMap((line) => {
    const markers = pick(line, last);
    last = markers.at(-1)?.no ?? 0;
    const before = line.slice(0, markers[0]?.at).trim();
    const points = markers.map(({ text: marker, end }, i) =>
      fmt(
        marker,
        line
          .slice(end, markers[i + 1]?.at)
          .trim()
          .replace(/[;；]$/, '')
          .trim(),
      ),
    );
    return before ? [before, ...points] : points;
  });
}

/** The markers that number the points of a line; `last` is the number of the point before it. */
function pick(line: string, last: number): Marker[] {
  const isList = (markers: Marker[]) => {
    const [first] = markers;
    const follows = first?.no === 1 || first?.no === last + 1;
    return follows && isSeq(markers) && (markers.length > 1 || first?.at === 0);
  };
  const lists = [
    marksOf(line, circled),
    marksOf(line, arabic).filter(({ at, text }) => arabicOk(line.slice(0, at), text)),
  ].filter(isList);
  // What numbers the line from its start is its list; the rest belongs to the points.
  return lists.find(([first]) => first?.at === 0) ?? lists[0] ?? [];
}

const marksOf = (line: string, pattern: RegExp): Marker[] =>
  [...line.matchAll(pattern)].map(({ 0: all, 1: text = '', index: at }) => ({
    at,
    end: at + all.length,
    text,
    no: markerNo(text),
  }));

const markerNo = (marker: string) => CIRCLED.indexOf(marker) + 1 || Number(marker.replace(/\D/g, ''));

const isSeq = (markers: Marker[]) => markers.every(({ no }, i) => no === (markers[0]?.no ?? 0) + i);

/** Whether a figure is the number of a point, by what stands before it. */
function arabicOk(before: string, marker: string): boolean {
  if (/^[(（]/.test(marker) || /(^|[;；。!！?？.])$/.test(before)) return true;
  if (marker.endsWith(')')) return false;
  if (/[:：]$/.test(before)) return !/\d.$/.test(before);
  return /\s$/.test(before) && /[;；。!！?？.)）\u4e00-\u9fff]$/.test(before.trimEnd());
}

const fmt = (marker: string, point: string) =>
  point && !/[、）]$/.test(marker) ? `${marker} ${point}` : marker + point;
