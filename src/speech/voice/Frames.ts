/** Cuts sound that arrives in chunks of any size into frames of one size. */
export class Frames {
  /** Holds what is too short for a frame; whole frames go out as slices of their chunk. */
  private rest = new Uint8Array(0);
  private filled = 0;

  constructor(
    private size: number,
    private send: (frame: Uint8Array) => void,
  ) {}

  push = (chunk: Uint8Array) => {
    for (let at = 0; at < chunk.length; ) {
      const missing = this.size - this.filled;
      const part = chunk.subarray(at, at + missing);
      at += part.length;
      if (part.length === this.size) this.send(part);
      else this.keep(part);
    }
  };

  /** Sends what is left as a last, shorter frame. */
  flush = () => {
    if (this.filled) this.send(this.rest.subarray(0, this.filled));
    this.filled = 0;
  };

  private keep(part: Uint8Array) {
    if (!this.filled) this.rest = new Uint8Array(this.size);
    this.rest.set(part, this.filled);
    this.filled += part.length;
    if (this.filled === this.size) this.flush();
  }
}
