import type { Photo, PhotoOptions, Photos, Picked } from '../photos.types';

/** Gives the photos that the test has put there. */
export class ScriptedPhotos implements Photos {
  /** What the user chooses or takes next. */
  next: Photo[] = [];
  /** What was taken while the phone had ended the app. */
  lost: Photo[] = [];
  /** How the photos were read. */
  read: PhotoOptions[] = [];
  /** Makes the next choice fail. */
  fault?: Error;

  choose = async (most: number) => {
    if (this.fault) throw this.fault;
    return this.next.slice(0, most).map(this.picked);
  };
  take = () => this.choose(1);
  recover = async () => this.lost.splice(0).map(this.picked);

  private picked = (photo: Photo): Picked => ({
    uri: `data:image/jpeg;base64,${photo.base64}`,
    read: async (options) => {
      this.read.push(options);
      return photo;
    },
    release: async () => {},
  });
}

export const photos = new ScriptedPhotos();
