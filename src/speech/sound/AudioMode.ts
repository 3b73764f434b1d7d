import type { SoundPlayer } from '@/platform/soundPlayer.types';

/**
 * Decides alone whether the device plays or records. iOS plays through the earpiece, or not at all, until the mode
 * is set back after a recording; set back too late, it would deafen the next one.
 */
export class AudioMode {
  private isRecording = false;
  private settled = Promise.resolve();

  constructor(private player: Pick<SoundPlayer, 'restorePlayback'>) {}

  /** Before a microphone opens. */
  startRecording = () => {
    this.isRecording = true;
    return this.settled;
  };

  endRecording = () => {
    this.isRecording = false;
    return this.prepareSoundPlayback();
  };

  /** Before a sound plays. While somebody records it changes nothing. */
  prepareSoundPlayback = () => {
    if (!this.isRecording) {
      this.settled = this.player.restorePlayback().catch((error) => {
        console.warn('The audio output stays as it is:', error);
      });
    }
    return this.settled;
  };
}
