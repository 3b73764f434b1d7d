import { type OpenSocket, SpeechSocket } from '../recording/SpeechSocket';
import type { PronunciationResult } from './result';

/** The service ends a connection that stays idle, and would cut a later recording short. */
const LONGEST_IDLE = 8000;

/** One reading on its way to its scores: each takes a connection of its own. */
export class Scoring {
  /** Nothing when nobody spoke. */
  readonly scores: Promise<PronunciationResult | undefined>;
  readonly socket: SpeechSocket;

  constructor(address: string, openSocket: OpenSocket) {
    let settle: (scores?: PronunciationResult) => void;
    let fail: (reason: Error) => void;
    this.scores = new Promise((resolve, reject) => {
      settle = resolve;
      fail = reject;
    });
    // A connection that was opened ahead may fail unheard.
    this.scores.catch(() => {});

    this.socket = new SpeechSocket(address, openSocket, {
      onLost: (reason) => fail(reason),
      onMessage: ({ code, message, final, result }) => {
        if (code === 0 && final !== 1) return;
        const scores = result as PronunciationResult | undefined;
        if (code === 0) settle(scores?.Words?.length ? scores : undefined);
        else fail(new Error(message || `错误代码: ${code}`));
        this.socket.close();
      },
    });
  }

  isFresh = () => this.socket.isOpen && Date.now() - this.socket.openedAt < LONGEST_IDLE;
}
