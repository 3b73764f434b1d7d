import { RealTimeRecognizer } from '@/speech/recognition/RealTimeRecognizer';
import { RecognizerHub } from '@/speech/recognition/RecognizerHub';
import { scriptedSpeech } from '@/speech/scripted';
import { OneSound } from '@/speech/sound/OneSound';

/** Lets everything happen that is ready, step by step. */
export const settled = async () => {
  for (let step = 0; step < 5; step++) await jest.advanceTimersByTimeAsync(1);
};

/** What a call needs of the phone: the real recogniser, with sounds, microphone and network as the test says. */
export function scriptedPhone() {
  const speech = scriptedSpeech();
  const { player, sockets, parts, device, appState } = speech;
  const hub = new RecognizerHub(parts.recorder);
  const service = { secure: true, host: 'asr.test', path: '/asr/v2/1' };
  const requestRecordAudioPermission = jest.fn(async () => true);
  const recognizer = new RealTimeRecognizer({ ...parts, hub, service });
  const { configure, startRealTimeRecognizer, stopRealTimeRecognizer } = recognizer;
  let listeners = 0;
  const addListener: typeof recognizer.addListener = (...listener) => {
    const { remove } = recognizer.addListener(...listener);
    listeners++;
    return {
      remove() {
        listeners--;
        remove();
      },
    };
  };
  /** No sound, microphone, connection, timer or listener is left. */
  const isSilent = () =>
    player.sounds.every(({ state }) => state === 'released') &&
    sockets.every((one) => one.isForgotten()) &&
    device.open + listeners + jest.getTimerCount() === 0;

  const playing = () => {
    const sound = player.sounds.at(-1);
    return sound?.state === 'released' ? undefined : sound?.source.url;
  };
  /** Lets these sounds load and play to their end, one after another. */
  async function hear(...names: string[]) {
    for (const name of names) {
      expect(playing()).toBe(name);
      const sound = player.sounds.at(-1);
      sound?.loaded();
      await settled();
      sound?.end();
      await settled();
    }
  }
  const socket = () => sockets.at(-1)!;
  /** Rilo says a line, and the recogniser listens. */
  async function listen(line: string) {
    await hear(line, 'start.mp3');
    socket().accept();
    await settled();
    expect(device.open).toBe(1);
  }
  function understand(text: string, slice_type = 2) {
    device.hear(new Uint8Array(640));
    socket().say({ code: 0, result: { slice_type, voice_text_str: text } });
  }
  /** A whole turn of the pupil. */
  async function say(text: string) {
    understand(text);
    await jest.advanceTimersByTimeAsync(3000);
    await settled();
  }

  return {
    ...speech,
    parts: {
      recognizer: { addListener, configure, startRealTimeRecognizer, stopRealTimeRecognizer },
      sound: new OneSound(player, player.restorePlayback),
      file: (path: string) => path.replace(/.*\//, ''),
      requestRecordAudioPermission,
      appState,
    },
    requestRecordAudioPermission,
    isSilent,
    playing,
    hear,
    socket,
    listen,
    understand,
    say,
  };
}
