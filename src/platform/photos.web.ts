import { type PhotoOptions, type Photos, type Picked, unreadable } from './photos.types';

/** A phone's browser opens its camera for `capture`; a computer asks for a file. */
function askForFiles({ capture, most }: { capture?: 'user' | 'environment'; most: number }): Promise<File[]> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = 'image/*';
  input.multiple = most > 1;
  if (capture) input.setAttribute('capture', capture);
  return new Promise((resolve) => {
    input.onchange = () => resolve([...(input.files ?? [])].slice(0, most));
    input.oncancel = () => resolve([]);
    input.click();
  });
}

function picked(file: File): Picked {
  const uri = URL.createObjectURL(file);
  return {
    uri,
    async read({ maxSize, quality, area, keepsPng }: PhotoOptions) {
      const picture = await createImageBitmap(file).catch(() => {
        throw unreadable();
      });
      const { left, top, width, height } = area ?? { left: 0, top: 0, width: 1, height: 1 };
      const part = { width: width * picture.width, height: height * picture.height };
      const scale = Math.min(1, maxSize / Math.max(part.width, part.height));
      const canvas = document.createElement('canvas');
      canvas.width = Math.round(part.width * scale);
      canvas.height = Math.round(part.height * scale);
      const context = canvas.getContext('2d');
      if (!context) throw new Error('The browser has no canvas');
      const from = [left * picture.width, top * picture.height, part.width, part.height] as const;
      context.drawImage(picture, ...from, 0, 0, canvas.width, canvas.height);
      picture.close();
      const mimeType = keepsPng && file.type === 'image/png' ? file.type : 'image/jpeg';
      const [, base64 = ''] = canvas.toDataURL(mimeType, quality).split(',');
      return { fileName: mimeType === file.type ? file.name : undefined, mimeType, base64 };
    },
    release: async () => URL.revokeObjectURL(uri),
  };
}

export const photos: Photos = {
  choose: async (most) => (await askForFiles({ most })).map(picked),
  take: async (camera) =>
    (await askForFiles({ most: 1, capture: camera === 'front' ? 'user' : 'environment' })).map(picked),
  recover: async () => [],
};
