import type { Files } from '@/platform/files.types';
import type { SpeechKeys } from '../credentials';
import { authorizeSentence } from '../signing/sentenceRequest';

export interface SentenceParts {
  cloud: { secure: boolean; host: string };
  keys: Pick<SpeechKeys, 'get'>;
  files: Pick<Files, 'readBase64' | 'size'>;
  fetch: typeof fetch;
}

interface Reply {
  Response?: { Result?: string; Error?: { Message?: string } };
  message?: string;
}

/** Turns a short recording into text, in one request. */
export class SentenceRecognizer {
  constructor(private parts: SentenceParts) {}

  /** The text of a WAV file, empty when nobody spoke. */
  recognize = async (path: string, signal?: AbortSignal): Promise<string> => {
    const { cloud, files, fetch } = this.parts;
    const [keys, Data, DataLen] = await Promise.all([
      this.parts.keys.get(),
      files.readBase64(path),
      files.size(path),
    ]);
    signal?.throwIfAborted();

    const timestamp = Math.floor(Date.now() / 1000);
    const body = JSON.stringify({
      EngSerViceType: '16k_en',
      VoiceFormat: 'wav',
      SourceType: 1,
      Data,
      DataLen,
    });
    const response = await fetch(`${cloud.secure ? 'https' : 'http'}://${cloud.host}/`, {
      method: 'POST',
      headers: {
        Authorization: authorizeSentence({ host: cloud.host, body, timestamp }, keys),
        'Content-Type': 'application/json; charset=utf-8',
        'X-TC-Action': 'SentenceRecognition',
        'X-TC-Version': '2019-06-14',
        'X-TC-Timestamp': String(timestamp),
        'X-TC-Token': keys.token,
      },
      body,
      signal,
    });
    const { Response: result, message }: Reply = await response.json();
    if (!response.ok) {
      throw new Error(result?.Error?.Message ?? message ?? `一句话识别请求失败: HTTP ${response.status}`);
    }
    if (result?.Error) throw new Error(result.Error.Message || '一句话识别失败');
    return result?.Result?.trim() ?? '';
  };
}
