import { ImageManipulator } from 'expo-image-manipulator';
import { launchImageLibraryAsync } from 'expo-image-picker';
import { photos } from './photos';

jest.mock('expo-image-manipulator', () => ({
  ImageManipulator: { manipulate: jest.fn() },
  SaveFormat: { JPEG: 'jpeg', PNG: 'png' },
}));
jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn() }));
jest.mock('./files', () => require('./scripted/files'));

interface Size {
  width: number;
  height: number;
}

/** A picture as the phone decodes, cuts and resizes it. */
const pictureOf = (size: Size) => ({ ...size, saveAsync: async () => ({ uri: 'small.jpg', base64: 'x' }) });

it('decodes no more of a photo than its wanted part takes, and cuts that out within the picture', async () => {
  jest
    .mocked(launchImageLibraryAsync)
    .mockResolvedValue({ canceled: false, assets: [{ uri: 'a.jpg' }] } as never);
  const made: Size[] = [];
  jest.mocked(ImageManipulator.manipulate).mockImplementation(((
    source: string | Size,
    limit?: { maxWidth: number },
  ) => {
    let size = typeof source === 'string' ? { width: limit?.maxWidth ?? 9000, height: 1001 } : source;
    const context = {
      crop({ originX, originY, ...part }: Size & { originX: number; originY: number }) {
        expect(originX + part.width).toBeLessThanOrEqual(size.width);
        expect(originY + part.height).toBeLessThanOrEqual(size.height);
        size = part;
        return context;
      },
      resize: ({ width = 0 }: Partial<Size>) => {
        size = { width, height: Math.round((width * size.height) / size.width) };
        return context;
      },
      renderAsync: async () => {
        made.push(size);
        return pictureOf(size);
      },
    };
    return context;
  }) as never);
  const [photo] = await photos.choose(1);
  await photo?.read({ maxSize: 1200, quality: 0.85 });
  await photo?.read({ maxSize: 1200, quality: 0.85, area: { left: 0, top: 0.5, width: 1, height: 0.5 } });
  expect(made).toEqual([
    { width: 1200, height: 1001 },
    { width: 2400, height: 1001 },
    { width: 2400, height: 500 },
    { width: 1200, height: 250 },
  ]);
});
