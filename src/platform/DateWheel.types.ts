export interface DateRange {
  /** The chosen day; hours don't matter. */
  value: Date;
  earliest: Date;
  latest: Date;
}

export interface DateWheelProps extends DateRange {
  onChange(date: Date): void;
}

/** The dialog in which Android asks for a date. Resolves nothing when the pupil closes it. */
export type OpenDateDialog = (range: DateRange) => Promise<Date | undefined>;
