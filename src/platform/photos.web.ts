import { type Photo, PhotoError, type PhotoOptions, type Photos } from './photos.types';

/** A phone's browser opens its camera for `capture`; a computer asks for a file. */
function askForFile(capture?: 'user' | 'environment'): Promise<File | undefined> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = 'image/*';
  if (capture) input.setAttribute('capture', capture);
  return new Promise((resolve) => {
    input.onchange = () => resolve(input.files?.[0]);
    input.oncancel = () => resolve(undefined);
    input.click();
  });
}

async function read(file: File | undefined, { maxSize, quality }: PhotoOptions): Promise<Photo | undefined> {
  if (!file) return undefined;
  const picture = await createImageBitmap(file).catch(() => {
    throw new PhotoError('无法读取这张图片，请换一张');
  });
  const scale = Math.min(1, maxSize / Math.max(picture.width, picture.height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(picture.width * scale);
  canvas.height = Math.round(picture.height * scale);
  const context = canvas.getContext('2d');
  if (!context) throw new Error('The browser has no canvas');
  context.drawImage(picture, 0, 0, canvas.width, canvas.height);
  const mimeType = file.type === 'image/png' ? file.type : 'image/jpeg';
  const [, base64 = ''] = canvas.toDataURL(mimeType, quality).split(',');
  return { fileName: mimeType === file.type ? file.name : undefined, mimeType, base64 };
}

export const photos: Photos = {
  choose: async (options) => read(await askForFile(), options),
  take: async ({ camera, ...options }) =>
    read(await askForFile(camera === 'front' ? 'user' : 'environment'), options),
};
