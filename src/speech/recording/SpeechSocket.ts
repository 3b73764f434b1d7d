export interface SpeechMessage {
  /** 0 is a success. */
  code: number;
  message?: string;
  /** 1 on the last message. */
  final?: number;
  result?: unknown;
}

interface SocketEvents {
  onMessage(message: SpeechMessage): void;
  /** The connection ended by itself, or never came about. */
  onLost(reason: Error): void;
}

export type OpenSocket = (address: string) => WebSocket;

const LONGEST_OPENING = 8000;

/** A connection to a speech service: frames of sound go up, messages come down. After `close` it is silent. */
export class SpeechSocket {
  /** Milliseconds since 1970; 0 until it is open. */
  openedAt = 0;
  /** Fails when the connection doesn't come about, or is closed before. */
  readonly opened: Promise<void>;
  private socket?: WebSocket;
  private end: (reason: Error) => void = () => {};

  constructor(
    address: string,
    openSocket: OpenSocket,
    private events: SocketEvents,
  ) {
    this.opened = new Promise((resolve, reject) => {
      const timer = setTimeout(() => this.lose('WebSocket 连接超时'), LONGEST_OPENING);
      this.end = (reason) => {
        clearTimeout(timer);
        reject(reason);
      };
      this.socket = this.create(address, openSocket);
      if (!this.socket) return;
      this.socket.onopen = () => {
        clearTimeout(timer);
        this.openedAt = Date.now();
        resolve();
      };
    });
    // Who waits for the opening hears of its failure; who doesn't hears it from `onLost`.
    this.opened.catch(() => {});
  }

  get isOpen() {
    return this.socket?.readyState === 1;
  }

  /** Drops what comes while the connection isn't open. */
  send = (data: Uint8Array | string) => {
    if (this.isOpen) this.socket?.send(data as Uint8Array<ArrayBuffer>);
  };

  /** Tells the service that all the sound has been sent. */
  finish = () => this.send('{"type":"end"}');

  close = () => {
    const { socket } = this;
    this.socket = undefined;
    this.end(new Error('WebSocket 连接关闭'));
    if (!socket) return;
    socket.onopen = socket.onmessage = socket.onerror = socket.onclose = null;
    socket.close();
  };

  private create(address: string, openSocket: OpenSocket) {
    try {
      const socket = openSocket(address);
      socket.onmessage = ({ data }) => this.read(data);
      socket.onerror = () => this.lose('WebSocket 连接错误');
      socket.onclose = () => this.lose('WebSocket 连接关闭');
      return socket;
    } catch {
      // The platform's own text quotes the address, which opens the service to whoever reads it.
      this.lose('WebSocket 连接错误');
      return undefined;
    }
  }

  private read(data: unknown) {
    let message: SpeechMessage;
    try {
      message = JSON.parse(String(data));
    } catch {
      this.lose('解析消息失败');
      return;
    }
    this.events.onMessage(message);
  }

  private lose(message: string) {
    const reason = new Error(message);
    this.end(reason);
    this.close();
    this.events.onLost(reason);
  }
}
