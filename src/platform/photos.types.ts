export interface Photo {
  /** The photo's own name, unless the system tells none or the picture became a JPEG. */
  fileName?: string;
  mimeType?: string;
  /** The whole picture, small enough by then to be sent. */
  base64: string;
}

/** A part of a picture, in fractions of its width and height. */
export interface Area {
  left: number;
  top: number;
  width: number;
  height: number;
}

export interface PhotoOptions {
  /** The longest side in pixels: larger pictures are made smaller. */
  maxSize: number;
  /** 0 to 1. */
  quality: number;
  /** Leaves the rest of the picture out. */
  area?: Area;
  /** Otherwise every picture becomes a JPEG. */
  keepsPng?: boolean;
}

/** A picture as the album or the camera gave it. */
export interface Picked {
  /** Where a screen can show it from, until it is released. */
  uri: string;
  read(options: PhotoOptions): Promise<Photo>;
  /** Gives back what the picture takes. Never fails. */
  release(): Promise<void>;
}

/** Why there is no photo, in words for the user. Other failures have none. */
export class PhotoError extends Error {
  override name = 'PhotoError';
}

/** For a file that is no picture, or one of a kind that this platform doesn't know. */
export const unreadable = () => new PhotoError('无法读取这张图片，请换一张');

/** Album and camera. Both give an empty list when the user turns back. */
export interface Photos {
  choose(most: number): Promise<Picked[]>;
  take(camera: 'front' | 'back'): Promise<Picked[]>;
  /** What was taken since a moment while the phone, short of memory, had ended the app. */
  recover(since: number): Promise<Picked[]>;
}
