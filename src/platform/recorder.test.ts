import { deferred } from '@/base/deferred';
import { type Capture, Recorder } from './recorder';
import { ScriptedFiles } from './scripted/files';

class ScriptedCapture implements Capture {
  closed = false;
  opened = deferred();
  hear!: (samples: Uint8Array) => void;

  open(onSamples: (samples: Uint8Array) => void) {
    this.hear = onSamples;
    return this.opened.promise;
  }
  close() {
    this.closed = true;
    this.opened.resolve();
  }
}

function setUp() {
  const files = new ScriptedFiles();
  const captures: ScriptedCapture[] = [];
  const recorder = new Recorder(() => {
    const capture = new ScriptedCapture();
    captures.push(capture);
    return capture;
  }, files);
  return { files, captures, recorder };
}

it('hands chunks on and saves them as a WAV file', async () => {
  const { files, captures, recorder } = setUp();
  const chunks: Uint8Array[] = [];
  const started = recorder.start({ fileName: 'recording_1.wav', onChunk: (samples) => chunks.push(samples) });
  captures[0]!.opened.resolve();
  await started;
  captures[0]!.hear(Uint8Array.of(1, 2));
  captures[0]!.hear(Uint8Array.of(3, 4));
  const path = await recorder.stop();
  captures[0]!.hear(Uint8Array.of(5, 6));

  expect(chunks).toHaveLength(2);
  const file = Buffer.from(await files.readBytes(path!));
  expect(file.toString('latin1', 0, 4) + file.toString('latin1', 8, 12)).toBe('RIFFWAVE');
  expect(file.readUInt32LE(24)).toBe(16_000);
  expect([...file.subarray(40)]).toEqual([4, 0, 0, 0, 1, 2, 3, 4]);
});

it('closes a microphone that is still opening, and can start again', async () => {
  const { captures, recorder } = setUp();
  const early = recorder.start({ fileName: 'early.wav' });
  await expect(recorder.start({})).rejects.toThrow('recording already');
  expect(await recorder.stop()).toBeNull();
  await early;
  expect(captures[0]!.closed).toBe(true);

  const refused = recorder.start({});
  captures[1]!.opened.reject(new Error('refused'));
  await expect(refused).rejects.toThrow('refused');
  expect(captures[1]!.closed).toBe(true);
  expect(await recorder.stop()).toBeNull();
});
