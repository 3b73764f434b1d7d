import { json, type Received, type Reply } from './message.ts';
import { anything, flag, number, optional, readAs, record, string } from './shape.ts';

const MOST_ENTRIES = 2000;
/** Recordings travel inside some texts. */
const LONGEST_TEXT = 20_000;

interface Entry {
  /** Milliseconds since 1970. */
  at: number;
  service: string;
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Received['headers'];
  /** JSON as its value, other text as text, anything else as its number of bytes. */
  body: unknown;
}

const scriptedAnswer = record({
  method: optional(string),
  path: string,
  times: optional(number),
  status: optional(number),
  headers: optional(anything),
  body: anything,
  delay: optional(number),
  drop: optional(flag),
});

interface Script {
  method?: string;
  path: string;
  times: number;
  /** What replaces the service's own reply. */
  reply?: Reply;
  headers: Record<string, string>;
  delay: number;
  drop: boolean;
}

/** What tests read and script: the requests that came, and the answers to the next ones. */
export class Journal {
  private entries: Entry[] = [];
  private scripts: Script[] = [];

  note(service: string, request: Received, at: number): Entry {
    const { method, path, query, headers } = request;
    const entry = { at, service, method, path, query, headers, body: readableBody(request) };
    this.entries.push(entry);
    if (this.entries.length > MOST_ENTRIES) this.entries.shift();
    return entry;
  }

  list = () => this.entries;

  forget(): void {
    this.entries = [];
  }

  forgetScripts(): void {
    this.scripts = [];
  }

  /**
   * Scripts the next answers to a path. With `status`, `body` or `drop` the request never reaches its service
   * and has no effect; with only `headers` or `delay` the service answers as usual.
   */
  script(source: unknown): void {
    const {
      status,
      body,
      times = 1,
      delay = 0,
      drop = false,
      headers,
      ...match
    } = readAs(scriptedAnswer, source);
    this.scripts.push({
      ...match,
      path: match.path.replace(/^\/*/, '/'),
      times,
      delay,
      drop,
      headers: (headers ?? {}) as Record<string, string>,
      reply: status === undefined && body === undefined ? undefined : scriptedReply(status ?? 200, body),
    });
  }

  /** The script for a request, which uses up one of its times. */
  take({ method, path }: Received): Script | undefined {
    const script = this.scripts.find(
      (candidate) => candidate.path === path && (!candidate.method || candidate.method === method),
    );
    if (script && --script.times <= 0) this.scripts.splice(this.scripts.indexOf(script), 1);
    return script;
  }
}

function scriptedReply(status: number, body: unknown): Reply {
  if (typeof body === 'string') {
    return { status, headers: { 'Content-Type': 'application/json; charset=utf-8' }, body };
  }
  return json(body ?? { code: status, errorMsg: 'scripted', data: null }, status);
}

function readableBody({ body, headers }: Received): unknown {
  if (!body.length) return null;
  const type = headers['content-type'] ?? '';
  if (/octet-stream|audio|image/.test(type)) return { bytes: body.length };
  const text = body.toString('utf8');
  try {
    return JSON.parse(text, (_, value) =>
      typeof value === 'string' && value.length > LONGEST_TEXT ? { characters: value.length } : value,
    );
  } catch {
    return text;
  }
}
