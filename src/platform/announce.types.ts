/** Has a screen reader say a text. */
export type Announce = (text: string) => void;
