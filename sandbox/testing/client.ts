import { spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

interface Envelope {
  code: number;
  errorMsg: string;
  // biome-ignore lint/suspicious/noExplicitAny: each test knows what it asked for
  data: any;
}

/** A sandbox of a test's own, and someone who talks to it. */
export class TestClient {
  readonly url: string;
  token = '';
  private end: () => void;

  private constructor(url: string, end: () => void) {
    this.url = url;
    this.end = end;
  }

  /** The whole program, as it runs for everybody: only Node itself reads its files as they are. */
  static async start(): Promise<TestClient> {
    const data = mkdtempSync(join(tmpdir(), 'sandbox-test-'));
    const env = { ...process.env, SANDBOX_PORT: '0', SANDBOX_DATA: data };
    const program = spawn(process.execPath, [join(__dirname, '../main.ts')], { env });
    const url = await new Promise<string>((resolve, reject) => {
      let said = '';
      const listen = (text: Buffer) => {
        said += text;
        const [address] = /http:\S+/.exec(said) ?? [];
        if (address) resolve(address);
      };
      program.stdout.on('data', listen);
      program.stderr.on('data', listen);
      program.once('exit', () => reject(new Error(`The sandbox ended: ${said}`)));
    });
    return new TestClient(url, () => {
      program.kill();
      rmSync(data, { recursive: true, force: true });
    });
  }

  stop = () => this.end();

  async signIn(code = 'qr-code-test'): Promise<Envelope> {
    const reply = await this.get('/api/user/getSeesionidForApp', { code, usId: -1 });
    this.token = reply.data?.token ?? '';
    return reply;
  }

  get = (path: string, query: object = {}) =>
    this.send(
      `${path}?${new URLSearchParams(Object.entries(query).map(([name, value]) => [name, String(value)]))}`,
    );

  post = (path: string, body: object) => this.send(path, { method: 'POST', body: JSON.stringify(body) });

  put = (path: string, body: object) => this.send(path, { method: 'PUT', body: JSON.stringify(body) });

  delete = (path: string) => this.send(path, { method: 'DELETE' });

  /** The app's base address ends in "/" and its paths begin with one. */
  private async send(path: string, request: RequestInit = {}): Promise<Envelope> {
    const headers = this.token ? { Authorization: `Bearer ${this.token}` } : undefined;
    return (await fetch(`${this.url}/${path}`, { ...request, headers })).json() as Promise<Envelope>;
  }
}
