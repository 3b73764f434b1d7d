import { as } from '@/base/reading';
import type { Files } from '@/platform/files.types';
import type { TemporaryCredentials } from '../credentials';
import { buildTC3Authorization } from '../signing/recognitionRequest';
import type { SocketParts } from '../voice/SpeechSocket';
import { recordingName, type VoiceRecorder } from '../voice/VoiceRecorder';
import type { OneSentenceConfig } from './options';
import type { RecognizedSentence, RecognizerFailure, RecognizerHub } from './RecognizerHub';

interface OneSentenceParts extends Pick<SocketParts, 'forgetCredentials'> {
  hub: RecognizerHub;
  cloud: { secure: boolean; host: string };
  getFederationToken(): Promise<TemporaryCredentials>;
  recorder: Pick<VoiceRecorder, 'open'>;
  consent: { ensure(): Promise<boolean> };
  files: Pick<Files, 'readBase64' | 'size'>;
  fetch: typeof fetch;
}

/** A file on the phone, or an address that the service can reach. */
interface Sentence extends OneSentenceConfig {
  audioFilePath?: string;
  filePath?: string;
  url?: string;
}

interface Reply {
  Response?: {
    Result?: string;
    RequestId?: string;
    AudioDuration?: number;
    Error?: { Code?: string; Message?: string };
  };
  message?: string;
}

/** Turns a short recording into text, in one request. */
export class OneSentenceRecognizer {
  private config: OneSentenceConfig = {};

  constructor(private parts: OneSentenceParts) {}

  get addListener() {
    return this.parts.hub.addListener;
  }

  get removeAllListeners() {
    return this.parts.hub.removeAllListeners;
  }

  /** Holds for every sentence that follows. */
  configure = (config: OneSentenceConfig) => {
    this.config = { ...this.config, ...config };
  };

  /** Tells of the result, or of its failure, by an event too. Resolves to nothing when the pupil doesn't agree. */
  recognizeWithUrl = async (
    sentence: Sentence,
    signal?: AbortSignal,
  ): Promise<RecognizedSentence | undefined> => {
    const { hub, consent, getFederationToken } = this.parts;
    if (!(await consent.ensure())) {
      hub.emit('onError', { code: 'AiConsentDenied', message: '未同意 AI 学习功能授权' });
      return undefined;
    }
    try {
      const [credentials, body] = await Promise.all([getFederationToken(), this.write(sentence)]);
      signal?.throwIfAborted();
      const { Result, ...response } = await this.send(body, credentials, signal);
      const text = (as.text(Result) ?? '').trim();
      const recognized = { ...response, text, result: text, resultText: text, result_text: text };
      hub.emit('onRecognize', recognized);
      return recognized;
    } catch (error) {
      const { code = 'RecognizeError', message } = error as RecognizerFailure;
      // Whoever gave it up wants to hear nothing more.
      if (!signal?.aborted) hub.emit('onError', { code: String(code), message: message || '一句话识别失败' });
      throw error;
    }
  };

  recognizeWithParams = this.recognizeWithUrl;

  /** Records a sentence; its stop has it recognised. */
  startRecognizeWithRecorder = (): Promise<void> => {
    const { hub, recorder } = this.parts;
    const onInterrupted = () => void this.stopRecognizeWithRecorder().catch(() => {});
    return hub.start((signal) =>
      recorder.open({ fileName: recordingName('asr_one_sentence'), onInterrupted }, signal),
    );
  };

  stopRecognizeWithRecorder = async (): Promise<void> => {
    const { hub } = this.parts;
    const saving = hub.stop();
    if (!saving) return;
    const audioFilePath = await saving;
    hub.emit('onStopRecord', { audioFilePath });
    if (audioFilePath) await this.recognizeWithParams({ audioFilePath });
  };

  private async write({ url, audioFilePath, filePath, ...changes }: Sentence): Promise<string> {
    const config = { ...this.config, ...changes };
    const path = url ? undefined : audioFilePath || filePath;
    if (!url && !path) throw new Error('缺少音频参数，请传 url 或 audioFilePath/filePath');
    return JSON.stringify({
      EngSerViceType: config.engineModelType || '16k_en',
      VoiceFormat: config.voiceFormat || 'wav',
      SourceType: path ? 1 : 0,
      ProjectId: config.projectId,
      FilterDirty: config.filterDirty,
      FilterModal: config.filterModal,
      FilterPunc: config.filterPunc,
      ConvertNumMode: config.convertNumMode,
      SpeakerDiarization: config.speakerDiarization,
      FirstChannelOnly: config.firstChannelOnly,
      WordInfo: config.wordInfo,
      CustomizationId: config.customizationID || config.customizationId || undefined,
      HotwordId: config.hotwordId || undefined,
      ...(path ? await this.read(path) : { Url: url }),
    });
  }

  private async read(path: string) {
    const { files } = this.parts;
    try {
      const [Data, DataLen] = await Promise.all([files.readBase64(path), files.size(path)]);
      return { Data, DataLen };
    } catch (cause) {
      throw new Error(`音频文件不存在: ${path}`, { cause });
    }
  }

  private async send(
    payload: string,
    { secretId, secretKey, token }: TemporaryCredentials,
    signal?: AbortSignal,
  ) {
    const { cloud, fetch, forgetCredentials } = this.parts;
    const timestamp = Math.floor(Date.now() / 1000);
    const request = { secretId, secretKey, timestamp, service: 'asr', host: cloud.host, payload };
    const response = await fetch(`${cloud.secure ? 'https' : 'http'}://${cloud.host}/`, {
      method: 'POST',
      headers: {
        Authorization: buildTC3Authorization(request),
        'Content-Type': 'application/json; charset=utf-8',
        'X-TC-Action': 'SentenceRecognition',
        'X-TC-Version': '2019-06-14',
        'X-TC-Timestamp': String(timestamp),
        'X-TC-Token': token,
      },
      body: payload,
      signal,
    });
    const { Response: result = {}, message }: Reply = await response.json();
    const { Error: fault } = result;
    if (fault) forgetCredentials();
    if (!response.ok) {
      throw new Error(fault?.Message ?? message ?? `一句话识别请求失败: HTTP ${response.status}`);
    }
    if (fault) throw Object.assign(new Error(fault.Message || '一句话识别失败'), { code: fault.Code });
    return result;
  }
}
