import { because } from '../because';
import type { TemporaryCredentials } from '../credentials';
import { generateWebSocketSign, type SocketService } from '../signing/socketAddress';
import { type SocketListener, type SocketParts, SpeechSocket } from '../voice/SpeechSocket';
import type { ScoringParams } from './params';

export interface ConnectionParts extends SocketParts {
  service: SocketService;
  getFederationToken(): Promise<TemporaryCredentials>;
}

/** The service ends a connection that stays idle, and would cut a later recording short. */
const PREWARM_MAX_AGE_MS = 8000;

const isFresh = ({ isOpen, openedAt }: SpeechSocket) => isOpen && Date.now() - openedAt < PREWARM_MAX_AGE_MS;

/** Connects recordings to the scoring service; one connection may be opened ahead of its recording. */
export class ScoringConnections {
  /** The service's name for the latest recording. */
  voiceId = '';
  private latest?: SpeechSocket;
  private ahead?: { refText: string; socket: Promise<SpeechSocket>; control: AbortController };

  constructor(
    private parts: ConnectionParts,
    private listener: SocketListener,
  ) {}

  get isConnected() {
    return this.latest?.isOpen ?? false;
  }

  /** Takes the connection that was opened ahead for this text, if it still holds. Aborting the signal closes it. */
  open = async (params: ScoringParams, signal: AbortSignal): Promise<SpeechSocket> => {
    const ahead = await this.takeAhead(params.refText, signal);
    if (ahead) return ahead;
    const signed = await this.lend(params, signal);
    return this.connect(signed, signal).catch(because('WebSocket 连接失败'));
  };

  /** Fails only for a connection that is still wanted: a recording that took it over connects anew by itself. */
  openAhead = async (params: ScoringParams): Promise<void> => {
    const control = new AbortController();
    const ahead = { refText: params.refText, socket: this.prepare(params, control.signal), control };
    this.ahead = ahead;
    try {
      await ahead.socket;
    } catch (error) {
      if (this.ahead !== ahead) return;
      this.ahead = undefined;
      throw error;
    }
  };

  closeAhead = () => {
    this.ahead?.control.abort();
    this.ahead = undefined;
  };

  close = () => {
    this.closeAhead();
    this.latest?.close();
  };

  private async prepare(params: ScoringParams, signal: AbortSignal) {
    const earlier = await this.takeAhead(params.refText, signal);
    if (earlier) return earlier;
    const isSigned = params.secretId && params.secretKey;
    return this.connect(isSigned ? params : await this.lend(params, signal), signal);
  }

  private async takeAhead(refText: string, signal: AbortSignal) {
    const { ahead } = this;
    this.ahead = undefined;
    if (!ahead) return undefined;
    const end = () => ahead.control.abort();
    if (ahead.refText === refText) {
      signal.addEventListener('abort', end);
      const socket = await ahead.socket.catch(() => undefined);
      signal.throwIfAborted();
      if (socket && isFresh(socket)) return socket;
    }
    end();
    return undefined;
  }

  private async lend(params: ScoringParams, signal: AbortSignal): Promise<ScoringParams> {
    const { getFederationToken } = this.parts;
    const { secretId, secretKey, token } = await getFederationToken().catch(because('获取临时凭证失败'));
    signal.throwIfAborted();
    return { ...params, secretId, secretKey, token };
  }

  private async connect(params: ScoringParams, signal: AbortSignal) {
    const { url, voiceId } = generateWebSocketSign(params, this.parts.service);
    this.voiceId = voiceId;
    const socket = new SpeechSocket(url, this.parts, this.listener);
    this.latest = socket;
    signal.addEventListener('abort', socket.close);
    await socket.opened;
    return socket;
  }
}
