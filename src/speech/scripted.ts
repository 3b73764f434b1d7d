import { type Deferred, deferred } from '@/base/deferred';
import { type Capture, Recorder } from '@/platform/recorder';
import { ScriptedAppState } from '@/platform/scripted/appState';
import { ScriptedFiles } from '@/platform/scripted/files';
import { ScriptedSoundPlayer } from '@/platform/scripted/soundPlayer';
import { ScriptedSystem } from '@/platform/scripted/system';
import type { SpeechEngine } from './attempt/engine';
import { AudioMode } from './sound/AudioMode';
import { VoiceRecorder } from './voice/VoiceRecorder';

/** A service at the other end of a socket, as the test plays it. */
export class ScriptedSocket {
  readyState = 0;
  sent: (Uint8Array | string)[] = [];
  onopen: (() => void) | null = null;
  onmessage: ((event: { data: string }) => void) | null = null;
  onerror: (() => void) | null = null;
  onclose: (() => void) | null = null;

  constructor(readonly address: string) {}

  send(data: Uint8Array | string) {
    this.sent.push(typeof data === 'string' ? data : data.slice());
  }

  close() {
    this.readyState = 3;
  }

  accept() {
    if (this.readyState) return;
    this.readyState = 1;
    this.onopen?.();
  }

  say(message: object | string) {
    this.onmessage?.({ data: typeof message === 'string' ? message : JSON.stringify(message) });
  }

  drop() {
    this.readyState = 3;
    this.onclose?.();
  }

  /** Closed, with nobody listening. */
  isForgotten() {
    return this.readyState === 3 && !this.onopen && !this.onmessage && !this.onerror && !this.onclose;
  }
}

/** An engine that hears what the test puts into `hears`, one entry for each recording. */
export class ScriptedEngine<Heard> implements SpeechEngine<unknown, Heard> {
  hears: (Heard | undefined | Promise<Heard>)[] = [];
  recordings = 0;

  record = async () => {
    const path = `/recordings/recording_${++this.recordings}.wav`;
    return { ended: new Promise(() => {}), stop: async () => path, listen: async () => this.hears.shift() };
  };
}

/** Waits that a test can hold at one step, to see what happens in the middle of it. */
export class Steps<Name extends string> {
  private gates = new Map<Name, Deferred<void>>();

  hold = (step: Name) => void this.gates.set(step, deferred());
  reach = (step: Name) => this.gates.get(step)?.promise ?? Promise.resolve();
  release = (step: Name) => this.gates.get(step)?.resolve();
}

export type SpeechStep = 'consent' | 'question' | 'keys' | 'microphone' | 'file';

/** What all engines share, with a pupil, a phone and services that do as the test says. */
export function scriptedSpeech() {
  const steps = new Steps<SpeechStep>();
  const pupil = { agrees: true, hasAgreed: true, allowsMicrophone: true };
  const system = new ScriptedSystem();
  const player = new ScriptedSoundPlayer();
  const appState = new ScriptedAppState();
  const files = new ScriptedFiles();
  const sockets: ScriptedSocket[] = [];
  const device = { works: true, open: 0, hear: (_samples: Uint8Array) => {}, unplug: () => {} };

  const writeBytes = async (path: string, bytes: Uint8Array) => {
    await steps.reach('file');
    await files.writeBytes(path, bytes);
  };
  const newCapture = (): Capture => {
    let isOpen = false;
    let isClosed = false;
    return {
      async open(onSamples, onLost) {
        await steps.reach('microphone');
        if (isClosed) return;
        isOpen = true;
        device.open++;
        device.hear = onSamples;
        device.unplug = () => onLost(new Error('unplugged'));
      },
      close() {
        isClosed = true;
        if (isOpen) device.open--;
        isOpen = false;
      },
    };
  };
  const { start, stop } = new Recorder(newCapture, { documents: files.documents, writeBytes });
  const requestPermission = async () => {
    await steps.reach('question');
    if (!device.works) throw new Error('There is no microphone');
    return pupil.allowsMicrophone;
  };

  const consent = {
    isGranted: () => pupil.hasAgreed,
    ensure: async () => {
      await steps.reach('consent');
      return pupil.agrees;
    },
  };

  return {
    steps,
    pupil,
    system,
    player,
    appState,
    files,
    sockets,
    device,
    parts: {
      recorder: new VoiceRecorder({
        microphone: { requestPermission, start, stop },
        mode: new AudioMode(player),
        consent,
        alert: system.alert,
        appState,
      }),
      getFederationToken: jest.fn(async () => {
        await steps.reach('keys');
        return { secretId: 'id', secretKey: 'key', token: 'token', expiredTime: 0 };
      }),
      forgetCredentials: jest.fn(),
      consent,
      openSocket: (address: string) => {
        const socket = new ScriptedSocket(address);
        sockets.push(socket);
        return socket as unknown as WebSocket;
      },
    },
  };
}
