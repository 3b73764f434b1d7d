import type { Files } from '@/platform/files.types';
import type { StorageCredentials } from '../credentials';
import { generateAuthorization } from '../signing/storageRequest';

type TransferState = 'IN_PROGRESS' | 'COMPLETED' | 'FAILED' | 'PAUSED' | 'CANCELLED';

/** Why a transfer failed, with a message that the pupil can read. */
export interface TransferFailure {
  message: string;
  /** The HTTP status of a request that was answered. */
  statusCode?: number;
  body?: string;
  /** The cause, when a request was not answered. */
  error?: unknown;
}

export interface TransferCallbacks {
  /** With the reply's headers, if the platform tells them; their names are in lower case. */
  onSuccess?(headers: Record<string, string>): void;
  onFail?(failure: TransferFailure): void;
  onStateChange?(state: TransferState): void;
  /** Bytes; downloads only. */
  onProgress?(done: number, total: number): void;
}

export interface Transfer {
  /** The bucket's own host. */
  host: string;
  isHttps: boolean;
  /** The object's key. */
  cosPath: string;
  /** The file on the phone. */
  path: string;
  credentials: StorageCredentials;
  files: Pick<Files, 'readBytes' | 'download'>;
  fetch: typeof fetch;
}

const TYPE = 'application/octet-stream';

const failure = (message: string, details: Omit<TransferFailure, 'message'>): TransferFailure =>
  Object.assign(new Error(message), details);

/** One file on its way. A pause gives up what has come across: the file then starts anew. */
abstract class TransferTask {
  private state?: TransferState;
  private abortController = new AbortController();

  constructor(
    protected transfer: Transfer,
    protected callbacks: TransferCallbacks = {},
  ) {}

  start = async (): Promise<void> => {
    if (this.state === 'CANCELLED') return;
    this.state = undefined;
    this.abortController = new AbortController();
    const { signal } = this.abortController;
    await this.move(signal).then(
      (headers) => {
        if (signal.aborted) return;
        this.callbacks.onSuccess?.(headers);
        this.enter('COMPLETED');
      },
      (error: TransferFailure) => {
        if (signal.aborted) return;
        console.warn(`${this.transfer.cosPath}: ${error.message}`);
        this.callbacks.onFail?.(error);
        this.enter('FAILED');
      },
    );
  };

  pause = () => {
    if (!this.state || this.state === 'IN_PROGRESS') this.leave('PAUSED');
  };

  resume = () => {
    if (this.state === 'PAUSED') void this.start();
  };

  cancel = () => this.leave('CANCELLED');

  /** Gives the reply's headers; says when the request is on its way. */
  protected abstract move(signal: AbortSignal): Promise<Record<string, string>>;

  protected enter(state: TransferState) {
    this.state = state;
    this.callbacks.onStateChange?.(state);
  }

  protected address() {
    const { isHttps, host, cosPath } = this.transfer;
    return `${isHttps ? 'https' : 'http'}://${host}/${cosPath}`;
  }

  protected sign(method: 'PUT' | 'GET', headers?: Record<string, string>) {
    const { host, cosPath: key, credentials } = this.transfer;
    return {
      ...headers,
      Authorization: generateAuthorization({ method, host, key, credentials, headers }),
      'x-cos-security-token': credentials.sessionToken,
    };
  }

  private leave(state: TransferState) {
    this.abortController.abort();
    this.enter(state);
  }
}

/** Sends a file whole: made for seconds of speech and for photos. */
export class COSUploadTask extends TransferTask {
  protected async move(signal: AbortSignal) {
    const { path, files, fetch } = this.transfer;
    const body = await files.readBytes(path).catch((error: Error) => {
      throw failure(`无法读取本地文件 (${path}): ${error.message}`, { error });
    });
    signal.throwIfAborted();
    const headers = this.sign('PUT', { 'content-type': TYPE });
    const answer = fetch(this.address(), {
      method: 'PUT',
      headers,
      body: body as Uint8Array<ArrayBuffer>,
      signal,
    });
    this.enter('IN_PROGRESS');
    const response = await answer.catch((error) => {
      throw failure('网络异常，请稍后重试', { error });
    });
    if (!response.ok) {
      const { status: statusCode, statusText } = response;
      const text = await response.text().catch(() => '');
      throw failure(`HTTP ${statusCode}: ${statusText}`, { statusCode, body: text });
    }
    const received: Record<string, string> = {};
    response.headers.forEach((value, name) => {
      received[name.toLowerCase()] = value;
    });
    return received;
  }
}

export class COSDownloadTask extends TransferTask {
  protected async move(signal: AbortSignal) {
    const { path, files } = this.transfer;
    const onProgress = (done: number, total: number) => {
      if (total && !signal.aborted) this.callbacks.onProgress?.(done, total);
    };
    const saving = files.download(this.address(), path, { headers: this.sign('GET'), signal, onProgress });
    this.enter('IN_PROGRESS');
    await saving;
    return {};
  }
}
