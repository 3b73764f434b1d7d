import { deferred } from '@/base/deferred';

export type OpenSocket = (address: string) => WebSocket;

interface Message {
  /** 0 is a success. */
  code: number;
  message?: string;
  /** 1 on the last message. */
  final?: number;
  result?: unknown;
}

const LONGEST_OPENING = 8000;
const END = '{"type":"end"}';

/** A connection to a speech service for one recording: frames of sound go up, results come down. */
export class SpeechSocket {
  /** Milliseconds since 1970; 0 until it is open. */
  openedAt = 0;
  private opening = deferred();
  private ending = deferred<unknown>();
  /** Fails when the connection doesn't come about. */
  readonly opened = this.opening.promise;
  /** The result of the service's last message; fails when the service gives up or the connection is lost. */
  readonly last = this.ending.promise;
  private timer = setTimeout(() => this.end('WebSocket 连接超时'), LONGEST_OPENING);
  private socket?: WebSocket;

  constructor(
    address: string,
    openSocket: OpenSocket,
    private onResult?: (result: unknown) => void,
  ) {
    // A connection that was opened ahead may fail with nobody waiting.
    this.opened.catch(() => {});
    this.last.catch(() => {});
    try {
      const socket = openSocket(address);
      socket.onopen = () => {
        clearTimeout(this.timer);
        this.openedAt = Date.now();
        this.opening.resolve();
      };
      socket.onmessage = ({ data }) => this.read(data);
      socket.onerror = () => this.end('WebSocket 连接错误');
      socket.onclose = () => this.end('WebSocket 连接关闭');
      this.socket = socket;
    } catch {
      // The platform's own text quotes the address, which opens the service to whoever reads it.
      this.end('WebSocket 连接错误');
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
  finish = () => this.send(END);

  close = () => this.end('WebSocket 连接关闭');

  private read(data: unknown) {
    let message: Message;
    try {
      message = JSON.parse(String(data));
    } catch {
      this.end('解析消息失败');
      return;
    }
    const { code, final, result } = message;
    if (code !== 0) {
      this.end(message.message || `错误代码: ${code}`);
      return;
    }
    if (result) this.onResult?.(result);
    if (final !== 1) return;
    this.ending.resolve(result);
    this.close();
  }

  private end(reason: string) {
    clearTimeout(this.timer);
    const error = new Error(reason);
    this.opening.reject(error);
    this.ending.reject(error);
    const { socket } = this;
    this.socket = undefined;
    if (!socket) return;
    socket.onopen = socket.onmessage = socket.onerror = socket.onclose = null;
    socket.close();
  }
}
