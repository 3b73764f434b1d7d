import type { RunningWork } from '@/base/RunningWork';
import type { ApiClient } from '@/net/http/ApiClient';
import type { System } from '@/platform/system.types';

/** Everything outside of itself that a practice talks to. */
export interface PracticeServices {
  client: Pick<ApiClient, 'get' | 'post' | 'getRaw' | 'postRaw'>;
  router: { back(count?: number): void; switchTab(path: string): void };
  toast: { say(text: string, duration?: number): void };
  alert: System['alert'];
  /** Stores a recording in the student's folder and resolves its object key. */
  upload(file: { name: string; path: string }): Promise<string>;
  /** Who is signed in now. */
  studentId(): number | null;
  /** Answers on their way to the back end, those of earlier visits too. A sign-out waits for them. */
  unsent: Pick<RunningWork, 'add' | 'isEmpty' | 'settled'>;
}
