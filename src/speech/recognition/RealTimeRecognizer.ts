import { readFields } from '@/base/reading';
import type { TemporaryCredentials } from '../credentials';
import { buildSignedUrl, type SocketService } from '../signing/socketAddress';
import { ConnectionLost, type SocketParts, type SpeechMessage, SpeechSocket } from '../voice/SpeechSocket';
import { streamVoice } from '../voice/streamVoice';
import { recordingName, type VoiceRecorder } from '../voice/VoiceRecorder';
import type { RealTimeOptions } from './options';
import type { RecognizerHub } from './RecognizerHub';
import { calculateVolumeDb } from './volume';

interface RealTimeParts extends SocketParts {
  hub: RecognizerHub;
  service: SocketService;
  getFederationToken(): Promise<TemporaryCredentials>;
  recorder: Pick<VoiceRecorder, 'open'>;
}

/** 200 ms of sound. */
const FRAME = 6400;
/** Milliseconds: a meter needs no more. */
const VOLUME_PAUSE = 120;
/** A finished sentence, among the guesses on the way to it. */
const FINISHED = 2;

/** Writes down what the pupil says, sentence by sentence, for as long as the pupil speaks. */
export class RealTimeRecognizer {
  private options: RealTimeOptions = {};

  constructor(private parts: RealTimeParts) {}

  get addListener() {
    return this.parts.hub.addListener;
  }

  get removeAllListeners() {
    return this.parts.hub.removeAllListeners;
  }

  /** Holds for every start that follows. */
  configure = (options: RealTimeOptions) => {
    this.options = { ...this.options, ...options };
  };

  /** Fails without a connection. While anybody records or starts to, it changes nothing. */
  startRealTimeRecognizer = (options: RealTimeOptions = {}): Promise<void> => {
    const { hub, recorder } = this.parts;
    return hub.start(async (signal) => {
      const socket = await this.connect({ ...this.options, ...options }, signal);
      const stream = {
        recorder,
        socket,
        fileName: recordingName('asr_recording'),
        frame: FRAME,
        sendsRest: true,
        onChunk: this.measure(),
        onInterrupted: this.stopRealTimeRecognizer,
      };
      return streamVoice(stream, signal);
    });
  };

  /** Returns at once. "onStopRecord" follows always, also when nothing was recorded. */
  stopRealTimeRecognizer = () => void this.finish();

  private async finish() {
    const { hub } = this.parts;
    const audioFilePath = await hub.stop()?.catch(() => '');
    hub.emit('onStopRecord', undefined);
    if (audioFilePath) hub.emit('onSaveAudioDataAsFile', { audioFilePath });
  }

  private async connect(options: RealTimeOptions, signal: AbortSignal) {
    const { hub, service, getFederationToken } = this.parts;
    const credentials = await getFederationToken();
    signal.throwIfAborted();
    const { url } = buildSignedUrl(credentials, options, service);
    const socket = new SpeechSocket(url, this.parts, {
      onMessage: this.read,
      onUnreadable: (reason) => hub.emit('onError', new Error(`解析消息失败: ${reason}`)),
    });
    signal.addEventListener('abort', socket.close);
    const breakOff = () => hub.emit('onBreakOff', undefined);
    socket.last.then(
      // The service may have enough while the pupil still speaks.
      () => hub.isRecording && breakOff(),
      (error) => {
        breakOff();
        if (!(error instanceof ConnectionLost) || error.event !== 'error') return;
        hub.emit('onError', new Error(`WebSocket 错误: ${JSON.stringify({ type: error.event })}`));
      },
    );
    await socket.opened;
    return socket;
  }

  private read = (message: SpeechMessage) => {
    const { hub } = this.parts;
    hub.emit('onMessage', message);
    const { code, final } = message;
    if (code !== 0) {
      const failure = { code, message: message.message || '识别失败' };
      hub.emit('onErrorRecognize', failure);
      hub.emit('onError', failure);
      return;
    }
    const slice = readFields(message.result, { voice_text_str: 'text', slice_type: 'number' });
    const text = slice.voice_text_str?.trim();
    if (text && slice.slice_type === FINISHED) {
      hub.emit('onSegmentSuccessRecognize', { ...message.result, text });
    }
    if (final === 1) hub.emit('onSuccessRecognize', { final });
  };

  private measure() {
    let last = Number.NEGATIVE_INFINITY;
    return (samples: Uint8Array) => {
      const now = Date.now();
      if (now - last <= VOLUME_PAUSE) return;
      last = now;
      this.parts.hub.emit('onUpdateVolume', { volume: calculateVolumeDb(samples) });
    };
  }
}
