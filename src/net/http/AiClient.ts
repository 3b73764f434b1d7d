import type { RequestOptions } from './ApiClient';
import { encodeQuery } from './query';

interface AiClientParts {
  baseUrl: string;
  fetch: typeof fetch;
  getSessionToken(): string | null;
  /** Asks the pupil once whether an AI service may read what they say and write. */
  ensureConsent(): Promise<boolean>;
}

// Grading a long answer takes the service most of a minute.
const DEFAULT_TIMEOUT = 60_000;
/** A word alone says nothing about the pupil. */
const WITHOUT_CONSENT = 'api/other/word_meaning';

/** The AI service: answers its bare object, or null for every failure. */
export class AiClient {
  constructor(private parts: AiClientParts) {}

  get = <Reply = unknown>(path: string, params?: object, options?: RequestOptions) =>
    this.send<Reply>('GET', path, params, options);

  post = <Reply = unknown>(path: string, body?: object, options?: RequestOptions) =>
    this.send<Reply>('POST', path, body, options);

  private async send<Reply>(
    method: 'GET' | 'POST',
    path: string,
    payload?: object,
    options: RequestOptions = {},
  ): Promise<Reply | null> {
    const { baseUrl, fetch, getSessionToken, ensureConsent } = this.parts;
    const plainPath = path.replace(/^\//, '');
    if (plainPath !== WITHOUT_CONSENT && !(await ensureConsent())) return null;

    const isGet = method === 'GET';
    const query = isGet && payload ? `?${encodeQuery(payload)}` : '';
    const token = getSessionToken();
    const abort = new AbortController();
    // Starts only now: the pupil may take minutes over the question above.
    const timer = setTimeout(() => abort.abort(), options.timeout || DEFAULT_TIMEOUT);
    try {
      const response = await fetch(baseUrl + plainPath + query, {
        method,
        headers: {
          'Content-Type': 'application/json',
          'X-WX-SERVICE': 'sorvane-ai',
          ...(token && { Authorization: `Bearer ${token}` }),
          ...options.headers,
        },
        body: isGet || !payload ? undefined : JSON.stringify(payload),
        signal: abort.signal,
      });
      if (response.status !== 200) return null;
      return parseJson<Reply>(await response.text());
    } catch (error) {
      console.warn('SorvaneAi request failed', error);
      return null;
    } finally {
      clearTimeout(timer);
    }
  }
}

function parseJson<Value>(text: string): Value | null {
  try {
    return JSON.parse(text) as Value;
  } catch {
    return null;
  }
}
