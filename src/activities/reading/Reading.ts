import { createContext } from 'react';
import { Store } from '@/base/Store';
import { SecondsCounter } from '@/practice/activity/SecondsCounter';

/** What a passage and its questions share. */
export class Reading {
  /** Seconds on the passage. */
  readonly study = new SecondsCounter();
  readonly listen = new SecondsCounter();
  /** While the pupil's answer is recorded, the passage can't be heard. */
  readonly isRecording = new Store(false);
  private stopSound = () => {};

  /** The part of each of so many questions. */
  share = (questions: number) => ({
    studyTime: Math.round(this.study.seconds / Math.max(questions, 1)),
    listenTime: Math.round(this.listen.seconds / Math.max(questions, 1)),
  });

  /** Where the passage can be heard while the pupil answers. */
  soundsUntil = (stop: () => void) => {
    this.stopSound = stop;
  };
  /** The microphone would hear the passage. */
  silence = () => this.stopSound();
}

export const ReadingContext = createContext(new Reading());
