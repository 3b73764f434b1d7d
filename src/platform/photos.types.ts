export interface Photo {
  /** The photo's own name, unless the system tells none or the picture became a JPEG or PNG. */
  fileName?: string;
  mimeType?: string;
  /** The whole picture, small enough by then to be sent. */
  base64: string;
}

export interface PhotoOptions {
  /** The longest side in pixels: larger pictures are made smaller. */
  maxSize: number;
  /** 0 to 1. */
  quality: number;
}

/** Why there is no photo, in words for the user. Other failures have none. */
export class PhotoError extends Error {
  override name = 'PhotoError';
}

/** Album and camera. Both give nothing when the user turns back. */
export interface Photos {
  choose(options: PhotoOptions): Promise<Photo | undefined>;
  take(options: PhotoOptions & { camera: 'front' | 'back' }): Promise<Photo | undefined>;
}
