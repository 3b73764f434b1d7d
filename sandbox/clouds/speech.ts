import type { WebSocket } from 'ws';
import { json, parseJson, type Received, type Reply } from '../http/message.ts';
import { filled, integer, oneOf, optional, Refusal, readAs, record, string } from '../http/shape.ts';
import { recognize, score } from '../speech/listen.ts';
import { answerOnPhone, PhoneSpeech } from '../speech/phone.ts';
import type { SpeechScripts } from '../speech/script.ts';
import { SAMPLE_RATE, samplesOf } from '../speech/voice.ts';
import type { World } from '../world.ts';
import type { Credentials, Keys } from './credentials.ts';
import { matches, sentenceSignature, socketSignature } from './signatures.ts';
import { type AudioRules, receiveAudio, refuse, reply, type Traffic } from './stream.ts';

const SCORING: AudioRules = { frame: 1280, shorterLast: false, idleAfterMs: 10_000 };
const RECOGNITION: AudioRules = { frame: 6400, shorterLast: true, idleAfterMs: 15_000 };
const FREE_SPEECH = 3;
/** A sentence, as opposed to a guess on the way to it. */
const FINISHED = 2;
const BAD_REQUEST = 4001;
const BAD_SIGNATURE = 4002;

const signed = {
  secretid: filled,
  token: optional(string),
  timestamp: integer,
  expired: integer,
  nonce: integer,
};
const scoringQuery = record({
  ...signed,
  voice_id: filled,
  ref_text: string,
  eval_mode: oneOf(0, 1, 2, 3),
  score_coeff: filled,
  server_engine_type: oneOf('16k_en'),
  text_mode: oneOf(0),
  voice_format: oneOf(0),
  sentence_info_enabled: oneOf(0, 1),
});
const recognitionQuery = record({
  ...signed,
  voice_id: filled,
  engine_model_type: oneOf('16k_en'),
  voice_format: oneOf(1),
  needvad: optional(oneOf(0, 1)),
});
const sentenceBody = record({
  EngSerViceType: oneOf('16k_en'),
  VoiceFormat: oneOf('wav'),
  SourceType: oneOf(1),
  Data: filled,
  DataLen: integer,
});

/** Pronunciation scoring and speech recognition. */
export class SpeechClouds {
  private world: World;
  private credentials: Credentials;
  private scripts: SpeechScripts;

  constructor(world: World, credentials: Credentials, scripts: SpeechScripts) {
    this.world = world;
    this.credentials = credentials;
    this.scripts = scripts;
  }

  /** One scoring: greeting, sound up, one result down. */
  score(socket: WebSocket, request: Received, traffic: Traffic): void {
    const opened = this.open(socket, request, scoringQuery);
    if (!opened) return;
    const { ref_text: refText, eval_mode: mode } = opened.query;
    receiveAudio(socket, SCORING, traffic, {
      fail: this.scripts.takeError,
      finish: (audio) => {
        const heard = { audio, script: this.scripts.take(), accId: opened.keys.accId };
        reply(socket, { code: 0, final: 1, result: score(this.world, heard, refText, mode === FREE_SPEECH) });
      },
    });
  }

  /** Real-time recognition: finished sentences and the last message, then the service closes. */
  recognize(socket: WebSocket, request: Received, traffic: Traffic): void {
    const opened = this.open(socket, request, recognitionQuery);
    if (!opened) return;
    const { accId } = opened.keys;
    const fail = this.scripts.takeError;
    const say = (text = '', slice_type = FINISHED) => {
      if (text) reply(socket, { code: 0, result: { slice_type, index: 0, voice_text_str: text } });
    };
    const end = () => {
      reply(socket, { code: 0, final: 1 });
      socket.close(1000);
    };
    if (opened.query.needvad) {
      const call = new PhoneSpeech(() => answerOnPhone(this.world, accId), this.scripts.take, say);
      receiveAudio(socket, RECOGNITION, traffic, {
        fail,
        hear: call.hear,
        finish() {
          call.finish();
          end();
        },
      });
      return;
    }
    receiveAudio(socket, RECOGNITION, traffic, {
      fail,
      finish: (audio) => {
        say(recognize(this.world, { audio, script: this.scripts.take(), accId }));
        end();
      },
    });
  }

  /** The recognition of one recorded sentence. */
  recognizeSentence(request: Received): Reply {
    const keys = this.checkSentence(request);
    const RequestId = crypto.randomUUID();
    const fail = (Code: string, Message: string): Reply => ({
      ...json({ Response: { Error: { Code, Message }, RequestId } }),
      note: `${Code} ${Message}`,
    });
    if (!keys) return fail('AuthFailure.SignatureFailure', 'the signature does not match or has expired');
    const error = this.scripts.takeError();
    if (error) return fail(String(error.code), error.message);
    try {
      const { Data, DataLen } = readAs(sentenceBody, parseJson(request.body));
      const audio = Buffer.from(Data, 'base64');
      if (audio.length !== DataLen)
        return fail('InvalidParameterValue', `DataLen: Data holds ${audio.length} bytes`);
      const Result = recognize(this.world, { audio, script: this.scripts.take(), accId: keys.accId });
      const AudioDuration = Math.round((samplesOf(audio).length * 1000) / SAMPLE_RATE);
      return json({ Response: { Result, RequestId, AudioDuration } });
    } catch (error) {
      if (error instanceof Refusal) return fail('InvalidParameter', error.message);
      throw error;
    }
  }

  /** Checks a socket's query and its signature, and greets. */
  private open<Query extends { secretid: string; token?: string; expired: number }>(
    socket: WebSocket,
    { query: source, path, headers }: Received,
    shape: (source: unknown, inQuery: boolean) => Query,
  ): { query: Query; keys: Keys } | undefined {
    try {
      const query = readAs(shape, source, true);
      const now = this.world.now();
      const keys = this.credentials.find('speech', query.secretid, query.token, now);
      const right = keys && socketSignature(headers.host ?? '', path, source, keys.secretKey);
      if (!right || !matches(source.signature ?? '', right) || query.expired * 1000 <= now) {
        refuse(socket, BAD_SIGNATURE, 'the signature does not match or has expired');
        return undefined;
      }
      reply(socket, { code: 0, message: 'success' });
      return { query, keys };
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      refuse(socket, BAD_REQUEST, error.message);
      return undefined;
    }
  }

  private checkSentence({ headers, body }: Received): Keys | undefined {
    const [, secretId, scope, signature = ''] =
      /^TC3-HMAC-SHA256 Credential=([^/]+)\/(\S+), SignedHeaders=content-type;host, Signature=(\w+)$/.exec(
        headers.authorization ?? '',
      ) ?? [];
    const timestamp = Number(headers['x-tc-timestamp']);
    const now = this.world.now();
    const keys = this.credentials.find('speech', secretId, String(headers['x-tc-token']), now);
    const asked =
      headers['x-tc-action'] === 'SentenceRecognition' &&
      headers['x-tc-version'] === '2019-06-14' &&
      headers['content-type'] === 'application/json; charset=utf-8' &&
      scope?.endsWith('/asr/tc3_request');
    if (!keys || !asked || !(Math.abs(now / 1000 - timestamp) < 300)) return undefined;
    const { secretKey } = keys;
    const right = sentenceSignature({ host: headers.host ?? '', body, timestamp, secretKey });
    return matches(signature, right) ? keys : undefined;
  }
}
