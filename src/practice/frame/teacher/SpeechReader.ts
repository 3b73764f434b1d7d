import type { OneSound } from '@/speech/sound/OneSound';

interface SpeechReaderParts {
  sound: Pick<OneSound, 'play' | 'stop'>;
  address(piece: string): string;
  /** Whether the service has written the piece. */
  isReady(piece: string): Promise<boolean>;
}

/** Reads replies aloud, piece by piece. It is silent until the pupil switches it on. */
export class SpeechReader {
  private isMuted = true;
  /** Raised by every start and stop. */
  private reading = 0;

  constructor(private parts: SpeechReaderParts) {}

  mute = (isMuted: boolean) => {
    this.isMuted = isMuted;
    if (isMuted) this.stop();
  };

  stop = () => {
    this.reading++;
    this.parts.sound.stop();
  };

  playAudio = (pieces: string[] = []) => {
    this.stop();
    if (!this.isMuted) void this.readFrom(pieces, 0);
  };

  /** The service still writes the later pieces while the first ones are read. */
  prepare = (pieces: string[] = []) => {
    for (const piece of pieces.slice(1)) void this.parts.isReady(piece);
  };

  private async readFrom(pieces: string[], at: number) {
    const { reading } = this;
    const { sound, address, isReady } = this.parts;
    const piece = pieces[at];
    if (!piece) return;
    if (at > 0) await isReady(piece);
    if (reading !== this.reading) return;
    sound.play({
      url: address(piece),
      onLoadError: (error) => console.warn('play audio error', error),
      onEnd: (finished) => {
        if (finished && reading === this.reading) void this.readFrom(pieces, at + 1);
      },
    });
  }
}
