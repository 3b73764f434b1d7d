/** How one sound of English is made, as the file storage describes it. */
export interface IpaPhonemeEntry {
  /** The symbol as it stands between slashes. */
  name: string;
  /** The phoneme's kind, such as "长元音". */
  type: string;
  /** What the scoring service is asked for, when that isn't the name. */
  phoneme?: string;
  frames: MouthFrame[];
  /** How to do it, line by line. */
  content?: string[];
  /** What goes wrong easily. */
  tips?: string;
  /** A film about it: a path in the file storage or a full address. */
  video?: string;
}

/** One picture of the mouth; its files lie beside the guide's. */
export interface MouthFrame {
  img: string;
  /** Begins when the picture is shown. */
  audio?: string;
  /** Milliseconds that the picture stays: 500 without it. */
  duration?: number;
}

/** A symbol without stress marks, brackets and the like, with one sign for length. */
export const filterPhoneText = (text = ''): string =>
  text.replace(/[ˈ‘'ˌ,.‿()（）]/g, '').replace(/[:：]/g, 'ː');

/** A symbol, or a title with one, whose length is written with the sign for it. */
export const fromatPhonemeToJQ = (text = ''): string => text.replaceAll(':', 'ː');

/**
 * The first entry of a sound, which is given as `filterPhoneText` leaves it. `loosely` also finds an entry whose own
 * name holds marks.
 */
export const findPhoneme = (entries: IpaPhonemeEntry[], phone: string, loosely = false) =>
  entries.find(({ name }) => (loosely ? filterPhoneText(name) : name) === phone);

/** What the scoring service is asked for; empty when the entry names no sound. */
export const scoredText = ({ phoneme, name }: IpaPhonemeEntry): string =>
  filterPhoneText(phoneme) || filterPhoneText(name);
