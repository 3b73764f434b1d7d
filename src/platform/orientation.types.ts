/** "any" lets the device turn as its holder likes. */
export type ScreenOrientation = 'portrait' | 'landscape' | 'any';

export interface Orientation {
  /** Places a lock on top of the stack and returns its removal, which restores the lock beneath. */
  lock(orientation: ScreenOrientation): () => void;
}
