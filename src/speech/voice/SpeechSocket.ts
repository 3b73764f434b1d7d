import { deferred } from '@/base/deferred';

import { readFields } from '@/base/reading';

export interface SocketParts {
  openSocket(address: string): WebSocket;
  /** The service has refused something: perhaps it no longer takes them. */
  forgetCredentials(): void;
}

export interface SpeechMessage {
  /** 0 is a success. */
  code?: number;
  message?: string;
  /** 1 on the last message. */
  final?: number;
  result?: object;
}

export interface SocketListener {
  /** Each message, before anything follows from it. */
  onMessage?(message: SpeechMessage): void;
  onUnreadable?(reason: string): void;
}

/** The other side or the network ended a connection before the last message. */
export class ConnectionLost extends Error {
  override name = 'ConnectionLost';
  constructor(readonly event: 'error' | 'close') {
    super(event === 'error' ? 'WebSocket 连接错误' : 'WebSocket 连接关闭');
  }
}

const LONGEST_OPENING = 8000;
/** The longest wait, in ms, for the result after the last sound. */
const LONGEST_ENDING = 60_000;
const END = '{"type":"end"}';

/** A connection to a speech service for one recording: frames of sound go up, results come down. */
export class SpeechSocket {
  /** Milliseconds since 1970; 0 until it is open. */
  openedAt = 0;
  private opening = deferred();
  private ending = deferred<object | undefined>();
  /** Fails when the connection doesn't come about. */
  readonly opened = this.opening.promise;
  /**
   * The result of the service's last message; fails when the service gives up or the connection is lost, and stays
   * open when it was closed from here.
   */
  readonly last = this.ending.promise;
  private timer = setTimeout(() => this.end(new Error('WebSocket 连接超时')), LONGEST_OPENING);
  private socket?: WebSocket;

  constructor(
    address: string,
    private parts: SocketParts,
    private listener: SocketListener = {},
  ) {
    // A connection that was opened ahead may fail with nobody waiting.
    this.opened.catch(() => {});
    this.last.catch(() => {});
    try {
      const socket = parts.openSocket(address);
      socket.onopen = () => {
        clearTimeout(this.timer);
        this.openedAt = Date.now();
        this.opening.resolve();
      };
      socket.onmessage = ({ data }) => this.read(data);
      socket.onerror = () => this.end(new ConnectionLost('error'));
      socket.onclose = () => this.end(new ConnectionLost('close'));
      this.socket = socket;
    } catch {
      // The platform's own text quotes the address, which opens the service to whoever reads it.
      this.end(new ConnectionLost('error'));
    }
  }

  get isOpen() {
    return this.socket?.readyState === 1;
  }

  /** Drops what comes while the connection isn't open. */
  send = (frame: Uint8Array | string) => {
    if (this.isOpen) this.socket?.send(frame as Uint8Array<ArrayBuffer>);
  };

  /** Tells the service that this was all. */
  finish = () => {
    if (!this.isOpen) {
      // A network that is gone may take minutes to say that the connection is closed.
      if (this.socket) this.end(new ConnectionLost('close'));
      return;
    }
    this.send(END);
    this.timer = setTimeout(this.close, LONGEST_ENDING);
  };

  close = () => {
    this.release();
    this.opening.reject(new ConnectionLost('close'));
  };

  private read(data: unknown) {
    let message: SpeechMessage;
    try {
      const sent = JSON.parse(String(data));
      message = { ...sent, ...readFields(sent, { code: 'number', final: 'number' }) };
    } catch (error) {
      this.listener.onUnreadable?.((error as Error).message);
      return;
    }
    this.listener.onMessage?.(message);
    const { code, final, result } = message;
    if (code !== 0) {
      this.parts.forgetCredentials();
      this.end(new Error(message.message || `错误代码: ${code}`));
    }
    if (final !== 1) return;
    this.ending.resolve(result);
    this.close();
  }

  private end(error: Error) {
    this.release();
    this.opening.reject(error);
    this.ending.reject(error);
  }

  private release() {
    clearTimeout(this.timer);
    const { socket } = this;
    this.socket = undefined;
    if (!socket) return;
    socket.onopen = socket.onmessage = socket.onerror = socket.onclose = null;
    socket.close();
  }
}
