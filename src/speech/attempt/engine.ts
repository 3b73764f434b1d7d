/** One recording of the pupil. */
export interface Take<Heard> {
  /** Settles when the recording ends by itself, and still waits for its `stop`; fails when it has come to nothing. */
  ended: Promise<unknown>;
  /** Closes the microphone; gives the path of the recording, or "" when nothing was recorded. */
  stop(): Promise<string>;
  /** What was heard, after the stop; nothing when nobody spoke. Asked once more, it may try once more. */
  listen(signal: AbortSignal): Promise<Heard | undefined>;
}

/** Turns speech into what a task asks for: scores, or text. */
export interface SpeechEngine<Task, Heard> {
  /** Opens ahead what a recording of this task will need. Never asks and never complains. */
  prepare?(task: Task): void;
  /**
   * Resolves once the microphone records; to nothing when the pupil doesn't agree to it. Aborting the signal closes
   * the microphone and every connection, however far the start has come.
   */
  record(task: Task, signal: AbortSignal): Promise<Take<Heard> | undefined>;
  /** Closes what was opened ahead. */
  close?(): void;
}
