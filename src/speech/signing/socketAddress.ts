import { cryptography } from '@/platform/cryptography';
import type { TemporaryCredentials } from '../credentials';
import type { RealTimeOptions } from '../recognition/options';
import type { ScoringParams } from '../scoring/params';
import { urlEncode } from './urlEncode';

/** A socket service of the speech cloud. */
export interface SocketService {
  /** The sandbox speaks plain ws; no signature covers the scheme. */
  secure: boolean;
  host: string;
  path: string;
}

type Query = Record<string, string | number>;

/** Seconds for which a signature holds. */
const VALIDITY = 3600;

const newVoiceId = () => `${Date.now()}-${Math.random().toString(36).slice(2)}`;

/** Who asks, when, and a number used once. */
function stamp(secretId: string): Query {
  const timestamp = Math.floor(Date.now() / 1000);
  const nonce = Math.floor(Math.random() * 1e8);
  return { secretid: secretId, timestamp, expired: timestamp + VALIDITY, nonce };
}

/** The signature covers the values as they are; the address carries them encoded. Never log one: it opens the service. */
function sign({ secure, host, path }: SocketService, query: Query, secretKey: string): string {
  const pairs = Object.keys(query)
    .sort()
    .map((key) => [key, String(query[key])] as const);
  const join = (write: (text: string) => string) =>
    `${host}${path}?${pairs.map(([key, value]) => `${key}=${write(value)}`).join('&')}`;
  const plain = join((text) => text);
  const signature = cryptography.toBase64(cryptography.hmacSha1(secretKey, plain));
  return `${secure ? 'wss' : 'ws'}://${join(urlEncode)}&signature=${urlEncode(signature)}`;
}

/** The address of one scoring. */
export function generateWebSocketSign(
  {
    refText,
    evalMode = 0,
    scoreCoeff = 1.5,
    serverEngineType = '16k_zh',
    textMode = 0,
    voiceFormat = 0,
    sentenceInfoEnabled = 1,
    voiceId = newVoiceId(),
    secretId,
    secretKey,
    token = '',
  }: ScoringParams,
  service: SocketService,
) {
  if (!secretId || !secretKey) {
    throw new Error('secretId 和 secretKey 是必需的，请确保已提供或已从 API 获取临时凭证');
  }
  const query = {
    ...stamp(secretId),
    token,
    ref_text: refText,
    eval_mode: evalMode,
    score_coeff: scoreCoeff,
    server_engine_type: serverEngineType,
    text_mode: textMode,
    voice_format: voiceFormat,
    sentence_info_enabled: sentenceInfoEnabled,
    voice_id: voiceId,
  };
  return { url: sign(service, query, secretKey), voiceId };
}

/** The address of one real-time recognition. */
export function buildSignedUrl(
  { secretId, secretKey, token }: Pick<TemporaryCredentials, 'secretId' | 'secretKey' | 'token'>,
  options: RealTimeOptions,
  service: SocketService,
) {
  const generatedVoiceId = newVoiceId();
  const english = { engine_model_type: '16k_en', voice_format: 1 };
  const query: Query = { ...stamp(secretId), ...english, voice_id: generatedVoiceId };
  for (const [name, value] of Object.entries({ token, ...options })) {
    // "filterPunc" travels as "filter_punc".
    const key = name.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`);
    if (value !== undefined && value !== '') query[key] = value;
  }
  return { url: sign(service, query, secretKey), generatedVoiceId };
}
