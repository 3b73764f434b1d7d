import { RealTimeRecognizerModule } from './modules';
import type { RealTimeOptions } from './options';
import type { RealTimeRecognizer } from './RealTimeRecognizer';
import type { RecognizerFailure } from './RecognizerHub';

interface RecognitionHandlers {
  onStart?(): void;
  /** Called once without a path, and once more with the path of the saved file. */
  onStop?(path?: string): void;
  onSuccess?(reply: { final: 1 }): void;
  onError?(failure: RecognizerFailure): void;
  onMessage?(message: object): void;
}

/** Real-time recognition for whoever knows the scoring client: the same handlers and operations. */
export class TencentASRWebSocket {
  private subscriptions;

  constructor(
    handlers: RecognitionHandlers,
    private recognizer: RealTimeRecognizer = RealTimeRecognizerModule,
  ) {
    const { addListener } = recognizer;
    this.subscriptions = [
      addListener('onStartRecord', () => handlers.onStart?.()),
      addListener('onStopRecord', () => handlers.onStop?.()),
      addListener('onSaveAudioDataAsFile', ({ audioFilePath }) => handlers.onStop?.(audioFilePath)),
      addListener('onSuccessRecognize', (reply) => handlers.onSuccess?.(reply)),
      addListener('onError', (failure) => handlers.onError?.(failure)),
      addListener('onMessage', (message) => handlers.onMessage?.(message)),
    ];
  }

  startRecording = (options?: RealTimeOptions) => this.recognizer.startRealTimeRecognizer(options);
  stopRecording = () => this.recognizer.stopRealTimeRecognizer();

  destroy = () => {
    for (const subscription of this.subscriptions) subscription.remove();
    this.stopRecording();
  };
}
