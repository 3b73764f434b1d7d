import type { WebSocket } from 'ws';

/** The close code of both speech services for a client that sends nothing. */
const IDLE = 4008;

/** A connection that was opened early and not used is no mistake of the app. */
export const isRefusal = (code: number) => code >= 4000 && code !== IDLE;

export interface AudioRules {
  /** Bytes in each frame. */
  frame: number;
  /** Whether the last frame may be shorter. */
  shorterLast: boolean;
  idleAfterMs: number;
}

/** What came in so far, for the list of requests. */
export interface Traffic {
  frames: number;
  bytes: number;
  ended: boolean;
}

interface AudioEvents {
  /** Asked when the first sound arrives: an error to end with in the middle of the recording. */
  fail(): object | undefined;
  /** Each piece of sound, as it comes. */
  hear?(frame: Buffer): void;
  finish(audio: Buffer): void;
}

export const reply = (socket: WebSocket, message: object) => socket.send(JSON.stringify(message));

export function refuse(socket: WebSocket, code: number, message: string): void {
  reply(socket, { code, message });
  socket.close(code, message.slice(0, 100));
}

/** Collects the sound that a client streams up to its end message. */
export function receiveAudio(
  socket: WebSocket,
  { frame, shorterLast, idleAfterMs }: AudioRules,
  traffic: Traffic,
  { fail, hear, finish }: AudioEvents,
): void {
  const frames: Buffer[] = [];
  let idle = waitForAudio();
  function waitForAudio() {
    return setTimeout(() => refuse(socket, IDLE, 'no audio came for too long'), idleAfterMs);
  }
  socket.on('close', () => clearTimeout(idle));
  socket.on('message', (data: Buffer, isBinary) => {
    clearTimeout(idle);
    if (traffic.ended) return refuse(socket, 4001, 'a message after the end');
    if (!isBinary) {
      if (data.toString() !== '{"type":"end"}') return refuse(socket, 4001, `unknown message ${data}`);
      traffic.ended = true;
      return finish(Buffer.concat(frames));
    }
    idle = waitForAudio();
    const closed = (frames.at(-1)?.length ?? frame) !== frame;
    if (closed || data.length > frame || (data.length < frame && !shorterLast)) {
      return refuse(socket, 4001, `frames hold ${frame} bytes, got ${data.length}`);
    }
    const error = frames.length ? undefined : fail();
    if (error) {
      clearTimeout(idle);
      // Sound that is still on its way would take the next error, too.
      socket.removeAllListeners('message');
      reply(socket, error);
      return socket.close(1000);
    }
    frames.push(data);
    traffic.frames++;
    traffic.bytes += data.length;
    hear?.(data);
  });
}
