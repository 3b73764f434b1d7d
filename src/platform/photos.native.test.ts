import { ImageManipulator } from 'expo-image-manipulator';
import { getPendingResultAsync, launchImageLibraryAsync } from 'expo-image-picker';
import { photos } from './photos';

jest.mock('expo-image-manipulator', () => ({
  ImageManipulator: { manipulate: jest.fn() },
  SaveFormat: { JPEG: 'jpeg', PNG: 'png' },
}));
jest.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: jest.fn(),
  getPendingResultAsync: jest.fn(),
}));
jest.mock('expo-file-system', () => {
  class File {}
  const entries = [
    { uri: 'old.jpeg', size: 9, lastModified: 10 },
    { uri: 'first.jpeg', size: 9, lastModified: 21 },
    { uri: 'last.jpeg', size: 9, lastModified: 22 },
    { uri: 'empty.jpeg', size: 0, lastModified: 23 },
  ].map((entry) => Object.assign(new File(), entry));
  return { File, Paths: {}, Directory: jest.fn(() => ({ exists: true, list: () => entries })) };
});
jest.mock('./files', () => require('./scripted/files'));

interface Size {
  width: number;
  height: number;
}

it('decodes no more of a photo than its wanted part takes, and cuts that out within the picture', async () => {
  jest
    .mocked(launchImageLibraryAsync)
    .mockResolvedValue({ canceled: false, assets: [{ uri: 'a.jpg' }] } as never);
  const made: Size[] = [];
  jest.mocked(ImageManipulator.manipulate).mockImplementation(((
    source: string | Size,
    limit = { maxWidth: 0, maxHeight: 0 },
  ) => {
    const photo = { width: 8000, height: 6001 };
    const scale = Math.min(limit.maxWidth / photo.width, limit.maxHeight / photo.height, 1);
    let size =
      typeof source === 'string'
        ? { width: Math.round(photo.width * scale), height: Math.round(photo.height * scale) }
        : source;
    const context = {
      crop({ originX, originY, ...part }: Size & { originX: number; originY: number }) {
        expect(originX + part.width).toBeLessThanOrEqual(size.width);
        expect(originY + part.height).toBeLessThanOrEqual(size.height);
        size = part;
        return context;
      },
      renderAsync: async () => {
        made.push(size);
        return { ...size, saveAsync: async () => ({ uri: 'small.jpg', base64: 'x' }) };
      },
    };
    return context;
  }) as never);
  const [photo] = await photos.choose(1);
  const read = async (area?: { left: number; top: number; width: number; height: number }) => {
    made.length = 0;
    await photo?.read({ maxSize: 1200, quality: 0.85, area });
    return made;
  };
  expect(await read()).toEqual([{ width: 1200, height: 900 }]);
  const strip = { left: 0, top: 0.505, width: 1, height: 0.1 };
  expect(await read(strip)).toEqual([
    { width: 1200, height: 900 },
    { width: 1200, height: 90 },
  ]);
  const half = { left: 0.5, top: 0, width: 0.5, height: 1 };
  expect(await read(half)).toEqual([
    { width: 1600, height: 1200 },
    { width: 800, height: 1200 },
  ]);
  const word = { left: 0.905, top: 0.9, width: 0.095, height: 0.1 };
  expect(await read(word)).toEqual([
    { width: 4096, height: 3073 },
    { width: 389, height: 307 },
  ]);
});

it('finds the photo that the camera took after Android had ended the app', async () => {
  jest.mocked(getPendingResultAsync).mockResolvedValue(null);
  expect(await photos.recover(20)).toMatchObject([{ uri: 'last.jpeg' }]);
  expect(await photos.recover(30)).toEqual([]);
});
