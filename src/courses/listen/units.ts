/** A word list or a text of a unit. */
export interface AudioContent {
  tbcId: number;
  title: string;
  isWord: boolean;
}

export interface AudioUnit {
  tbuId: number;
  title: string;
  /** The title of its book. */
  tbTitle: string;
  contents: AudioContent[];
}

/** A content with the unit that it belongs to. */
export interface Entry {
  unit: AudioUnit;
  content: AudioContent;
}

export const entriesOf = (units: readonly AudioUnit[] = []): Entry[] =>
  units.flatMap((unit) => unit.contents.map((content) => ({ unit, content })));

/** Tells contents apart; the folder of a downloaded one is named by it. */
export const keyOf = ({ unit, content }: Entry) => `${unit.tbuId}-${content.tbcId}`;

export const unitOf = (key: string) => Number(key.split('-')[0]);
