import { type SpeechStep, scriptedSpeech } from '../scripted';
import { OneSentenceRecognizer } from './OneSentenceRecognizer';
import { RealTimeRecognizer } from './RealTimeRecognizer';
import { type RecognizerEvent, RecognizerHub } from './RecognizerHub';
import { TencentASRWebSocket } from './TencentASRWebSocket';
import { calculateVolumeDb } from './volume';

jest.mock('../services', () => ({}));

const EVENTS: (keyof RecognizerEvent)[] = [
  'onStartRecord',
  'onStopRecord',
  'onSaveAudioDataAsFile',
  'onUpdateVolume',
  'onSegmentSuccessRecognize',
  'onSuccessRecognize',
  'onErrorRecognize',
  'onError',
  'onRecognize',
];
const settled = () => jest.advanceTimersByTimeAsync(0);
const samples = (...values: number[]) => new Uint8Array(Int16Array.from(values).buffer);

/** Makes both recognisers, and lists all that they tell. */
function scripted(reply: () => Response = () => Response.json({ Response: { Result: ' Hello. ' } })) {
  const speech = scriptedSpeech();
  const { files, parts } = speech;
  const hub = new RecognizerHub(parts.recorder);
  const fetch = jest.fn(async (_address: string, _request: RequestInit) => reply());
  const service = { secure: true, host: 'asr.test', path: '/asr/v2/1' };
  const cloud = { secure: true, host: 'asrapi.test' };
  const realTime = new RealTimeRecognizer({ ...parts, hub, service });
  const oneSentence = new OneSentenceRecognizer({ ...parts, hub, cloud, files, fetch: fetch as never });
  const told: [string, unknown?][] = [];
  for (const name of EVENTS) {
    oneSentence.addListener(name, (payload) => told.push(payload ? [name, payload] : [name]));
  }
  const names = () => told.map(([name]) => name);
  async function record() {
    const start = realTime.startRealTimeRecognizer();
    await settled();
    speech.sockets.at(-1)?.accept();
    await start;
    return speech.sockets.at(-1)!;
  }
  return { ...speech, hub, realTime, oneSentence, fetch, told, names, record };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe('listening in real time', () => {
  it('tells each finished sentence, then the stop and the file, and sends the last sound', async () => {
    const { realTime, record, told, device } = scripted();
    realTime.configure({ engineModelType: '16k_en', filterPunc: 0 });
    const socket = await record();
    expect(socket.address).toContain('filter_punc=0');
    device.hear(new Uint8Array(10_000));
    expect(socket.sent.map(({ length }) => length)).toEqual([6400]);
    socket.say({ code: 0, result: { slice_type: 1, voice_text_str: 'I li' } });
    socket.say({ code: 0, result: { slice_type: 2, voice_text_str: ' I like it. ' } });

    realTime.stopRealTimeRecognizer();
    await settled();
    expect(socket.sent.slice(1)).toEqual([new Uint8Array(3600), '{"type":"end"}']);
    socket.say({ code: 0, final: 1, result: { slice_type: 2, voice_text_str: '  ' } });
    expect(told).toEqual([
      ['onStartRecord'],
      ['onUpdateVolume', { volume: -100 }],
      ['onSegmentSuccessRecognize', { slice_type: 2, voice_text_str: ' I like it. ', text: 'I like it.' }],
      ['onStopRecord'],
      ['onSaveAudioDataAsFile', { audioFilePath: expect.stringMatching(/\/asr_recording_\w+\.wav$/) }],
      ['onSuccessRecognize', { final: 1 }],
    ]);
    expect(socket.isForgotten()).toBe(true);
  });

  it('goes on recording after an error of the service, and tells it under both names', async () => {
    const { record, told, device } = scripted();
    const socket = await record();
    socket.say('{');
    socket.say({ code: 4007 });
    const failure = { code: 4007, message: '识别失败' };
    expect(told.slice(1)).toEqual([
      ['onError', expect.objectContaining({ message: expect.stringContaining('解析消息失败: ') })],
      ['onErrorRecognize', failure],
      ['onError', failure],
    ]);
    expect(device.open).toBe(1);
  });

  it('ignores a second start of either recogniser while one connects or listens', async () => {
    const { realTime, oneSentence, names, record, sockets } = scripted();
    void realTime.startRealTimeRecognizer();
    await settled();
    await record();
    await settled();
    await realTime.startRealTimeRecognizer();
    await oneSentence.startRecognizeWithRecorder();
    expect([sockets.length, names()]).toEqual([1, ['onStartRecord']]);
  });

  it.each<SpeechStep | 'connection'>(['consent', 'question', 'keys', 'connection', 'microphone'])(
    'leaves nothing open when it is stopped at the %s, and still tells of the stop',
    async (step) => {
      const { realTime, steps, sockets, device, names, record } = scripted();
      if (step !== 'connection') steps.hold(step);
      const start = realTime.startRealTimeRecognizer();
      await settled();
      if (step !== 'connection') sockets[0]?.accept();
      await settled();
      realTime.stopRealTimeRecognizer();
      if (step !== 'connection') steps.release(step);
      await start;
      await settled();
      expect([device.open, sockets.every((socket) => socket.isForgotten())]).toEqual([0, true]);
      expect(names()).toEqual(['onStopRecord']);
      await record();
      expect(device.open).toBe(1);
    },
  );

  it('fails without a connection, and explains a refused microphone', async () => {
    const { realTime, sockets, told, pupil } = scripted();
    const start = realTime.startRealTimeRecognizer();
    const failing = expect(start).rejects.toThrow('WebSocket 连接关闭');
    await settled();
    sockets[0]?.drop();
    await failing;
    pupil.allowsMicrophone = false;
    await realTime.startRealTimeRecognizer();
    expect(told).toEqual([['onError', expect.objectContaining({ message: '需要麦克风权限才能录音' })]]);
  });

  it('speaks to those who know the scoring client, until they leave', async () => {
    const { realTime, sockets, device } = scripted();
    const handlers = { onStart: jest.fn(), onStop: jest.fn(), onError: jest.fn() };
    const client = new TencentASRWebSocket(handlers, realTime);
    const start = client.startRecording({ needvad: 1 });
    await settled();
    sockets[0]?.accept();
    await start;
    device.hear(samples(1));
    client.stopRecording();
    await settled();
    expect(handlers.onStop.mock.calls).toEqual([[], [expect.stringMatching(/\.wav$/)]]);
    client.destroy();
    sockets[0]?.say({ code: 1 });
    expect([handlers.onStart.mock.calls.length, handlers.onError.mock.calls.length]).toEqual([1, 0]);
  });

  it('tells the volume at most every 120 ms', async () => {
    const { record, names, device } = scripted();
    await record();
    for (let i = 0; i < 5; i++) {
      device.hear(samples(0, 0));
      jest.advanceTimersByTime(100);
    }
    expect(names().filter((name) => name === 'onUpdateVolume')).toHaveLength(3);
  });
});

it.each([
  { name: 'silence', sound: samples(0, 0, 0), volume: -100 },
  { name: 'half a sample', sound: new Uint8Array(1), volume: 0 },
  { name: 'the loudest sound', sound: samples(32767, -32768), volume: 0 },
  { name: 'a tenth of it', sound: samples(3277, -3277), volume: -20 },
])('measures $name', ({ sound, volume }) => {
  expect(calculateVolumeDb(sound)).toBeCloseTo(volume, 1);
});

describe('a recorded sentence', () => {
  const audioFilePath = '/Documents/recording_1.wav';
  const saved = async (all: ReturnType<typeof scripted>) => {
    await all.files.writeBytes(audioFilePath, Uint8Array.of(1, 2, 3));
    return all;
  };

  it('is sent whole and comes back as text, under each of its names', async () => {
    const { oneSentence, fetch, told } = await saved(scripted());
    oneSentence.configure({ filterModal: 1 });
    await oneSentence.recognizeWithParams({ audioFilePath });
    const { body } = fetch.mock.calls[0]![1];
    expect(body).toBe(
      '{"EngSerViceType":"16k_en","VoiceFormat":"wav","SourceType":1,"FilterModal":1,"Data":"AQID","DataLen":3}',
    );
    const text = 'Hello.';
    expect(told).toEqual([['onRecognize', { text, result: text, resultText: text, result_text: text }]]);
  });

  it.each([
    { name: 'neither a file nor an address', message: '缺少音频参数，请传 url 或 audioFilePath/filePath' },
    {
      name: 'a file that is gone',
      sentence: { filePath: '/gone.wav' },
      message: '音频文件不存在: /gone.wav',
    },
    {
      name: 'an error in the reply',
      sentence: { audioFilePath },
      reply: { Response: { Error: { Code: 'TooLong', Message: 'too long' } } },
      code: 'TooLong',
      message: 'too long',
    },
    {
      name: 'a failed request',
      sentence: { url: 'https://files.test/a.wav' },
      reply: {},
      status: 500,
      message: '一句话识别请求失败: HTTP 500',
    },
  ])('fails with $name, and tells so', async ({ sentence = {}, reply, status, code, message }) => {
    const { oneSentence, told } = await saved(scripted(() => Response.json(reply, { status })));
    await expect(oneSentence.recognizeWithUrl(sentence)).rejects.toThrow(message);
    expect(told).toEqual([['onError', { code: code ?? 'RecognizeError', message }]]);
  });

  it('stays on the phone when the pupil does not agree', async () => {
    const { oneSentence, told, pupil, fetch } = scripted();
    pupil.agrees = false;
    await oneSentence.recognizeWithParams({ audioFilePath });
    expect(told).toEqual([['onError', { code: 'AiConsentDenied', message: '未同意 AI 学习功能授权' }]]);
    expect(fetch).not.toHaveBeenCalled();
  });

  it('is recorded and recognised in one go', async () => {
    const { oneSentence, names, device } = scripted();
    await oneSentence.startRecognizeWithRecorder();
    device.hear(samples(1, 2));
    await oneSentence.stopRecognizeWithRecorder();
    await oneSentence.stopRecognizeWithRecorder();
    expect(names()).toEqual(['onStartRecord', 'onStopRecord', 'onRecognize']);
    expect(device.open).toBe(0);
  });
});

it('lets a listener fail or leave without the others', () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { hub, told } = scripted();
  const { remove } = hub.addListener('onStopRecord', () => told.push(['late']));
  hub.removeAllListeners('onStartRecord');
  hub.addListener('onStartRecord', () => {
    throw new Error('gone');
  });
  hub.addListener('onStartRecord', () => told.push(['second']));
  remove();
  hub.emit('onStartRecord', undefined);
  hub.emit('onStopRecord', undefined);
  expect(told).toEqual([['second'], ['onStopRecord']]);
});
