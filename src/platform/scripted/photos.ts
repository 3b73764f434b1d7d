import type { Photo, PhotoOptions, Photos } from '../photos.types';

/** Gives the photo that the test has put there. */
export class ScriptedPhotos implements Photos {
  photo?: Photo;
  asked: (PhotoOptions & { camera?: 'front' | 'back' })[] = [];
  /** Makes the next photo fail. */
  fault?: Error;

  choose = async (options: PhotoOptions & { camera?: 'front' | 'back' }) => {
    this.asked.push(options);
    if (this.fault) throw this.fault;
    return this.photo;
  };
  take = this.choose;
}

export const photos = new ScriptedPhotos();
