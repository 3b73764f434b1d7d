import { ScriptedFiles } from '@/platform/scripted/files';
import { type SpeechStep, scriptedSpeech } from '../scripted';
import { loudness } from './loudness';
import { RealTimeRecognizer } from './RealTimeRecognizer';
import { SentenceRecognizer } from './SentenceRecognizer';

const service = { secure: true, host: 'asr.test', path: '/asr/v2/1' };
const settled = () => jest.advanceTimersByTimeAsync(0);
const samples = (...values: number[]) => new Uint8Array(Int16Array.from(values).buffer);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe('listening in real time', () => {
  async function listening() {
    const speech = scriptedSpeech();
    const recognizer = new RealTimeRecognizer({ ...speech.parts, service });
    const run = new AbortController();
    const options = { signal: run.signal, onBreak: jest.fn() };
    const task = { onSentence: jest.fn(), onLoudness: jest.fn() };
    const start = recognizer.record(task, options);
    await settled();
    const socket = speech.sockets[0]!;
    return { ...speech, recognizer, run, options, task, start, socket };
  }

  it('gives each finished sentence, and sends the last sound after the stop', async () => {
    const { start, socket, task, device } = await listening();
    socket.accept();
    const take = await start;
    device.hear(new Uint8Array(10_000));
    expect(socket.sent.map(({ length }) => length)).toEqual([6400]);

    socket.say({ code: 0, result: { slice_type: 1, voice_text_str: 'I li' } });
    socket.say({ code: 0, result: { slice_type: 2, voice_text_str: ' I like it. ' } });
    expect(task.onSentence.mock.calls).toEqual([['I like it.']]);

    await expect(take?.stop()).resolves.toMatch(/recording_\w+\.wav$/);
    expect(socket.sent.slice(1)).toEqual([new Uint8Array(3600), '{"type":"end"}']);
    socket.say({ code: 0, result: { slice_type: 2, voice_text_str: 'Thanks.' } });
    socket.say({ code: 0, final: 1 });
    await expect(take?.listen()).resolves.toBe('I like it. Thanks.');
    expect(socket.isForgotten()).toBe(true);
  });

  it('ignores a second start while it connects or listens, and is free after the end', async () => {
    const { recognizer, start, socket, sockets, task, options, run } = await listening();
    await expect(recognizer.record(task, options)).resolves.toBeUndefined();
    socket.accept();
    await start;
    await expect(recognizer.record(task, options)).resolves.toBeUndefined();
    run.abort();
    void recognizer.record(task, { ...options, signal: new AbortController().signal });
    await settled();
    expect(sockets).toHaveLength(2);
  });

  it.each<SpeechStep | 'connection'>(['consent', 'question', 'keys', 'connection', 'microphone'])(
    'leaves nothing open when it is given up at the %s',
    async (step) => {
      const { steps, sockets, device, parts } = scriptedSpeech();
      if (step !== 'connection') steps.hold(step);
      const run = new AbortController();
      const recognizer = new RealTimeRecognizer({ ...parts, service });
      const start = recognizer.record({}, { signal: run.signal, onBreak: jest.fn() });
      await settled();
      if (step !== 'connection') sockets[0]?.accept();
      await settled();
      run.abort();
      if (step !== 'connection') steps.release(step);
      await expect(start).rejects.toThrow();
      expect([device.open, sockets.every((socket) => socket.isForgotten())]).toEqual([0, true]);
    },
  );

  it('tells the loudness at most every 120 ms', async () => {
    const { start, socket, task, device } = await listening();
    socket.accept();
    await start;
    for (let i = 0; i < 5; i++) {
      device.hear(samples(0, 0));
      jest.advanceTimersByTime(100);
    }
    expect(task.onLoudness.mock.calls).toEqual([[-100], [-100], [-100]]);
  });
});

it.each([
  { name: 'silence', sound: samples(0, 0, 0), level: -100 },
  { name: 'half a sample', sound: new Uint8Array(1), level: -100 },
  { name: 'the loudest sound', sound: samples(32767, -32768), level: 0 },
  { name: 'a tenth of it', sound: samples(3277, -3277), level: -20 },
])('measures $name', ({ sound, level }) => {
  expect(loudness(sound)).toBeCloseTo(level, 1);
});

describe('a recorded sentence', () => {
  const path = '/Documents/recording_1.wav';

  async function recognize(reply: object, status = 200) {
    const files = new ScriptedFiles();
    await files.writeBytes(path, Uint8Array.of(1, 2, 3));
    const { keys } = scriptedSpeech().parts;
    const fetch = jest.fn(async (_address: string, _request: RequestInit) =>
      Response.json(reply, { status }),
    );
    const cloud = { secure: true, host: 'asrapi.test' };
    const recognizer = new SentenceRecognizer({ cloud, keys, files, fetch: fetch as never });
    return { fetch, text: recognizer.recognize(path) };
  }

  it('is sent whole and comes back as text', async () => {
    const { fetch, text } = await recognize({ Response: { Result: ' Hello. ' } });
    await expect(text).resolves.toBe('Hello.');
    const { body } = fetch.mock.calls[0]![1];
    expect(body).toBe(
      '{"EngSerViceType":"16k_en","VoiceFormat":"wav","SourceType":1,"Data":"AQID","DataLen":3}',
    );
  });

  it.each([
    {
      name: 'an error in the reply',
      reply: { Response: { Error: { Message: 'too long' } } },
      message: 'too long',
    },
    { name: 'a failed request', reply: {}, status: 500, message: '一句话识别请求失败: HTTP 500' },
  ])('fails with $name', async ({ reply, status, message }) => {
    await expect((await recognize(reply, status)).text).rejects.toThrow(message);
  });
});
