import { Directory, File, Paths } from 'expo-file-system';
import { ImageManipulator, type ImageRef, SaveFormat } from 'expo-image-manipulator';
import {
  CameraType,
  getPendingResultAsync,
  type ImagePickerAsset,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { files } from './files';
import {
  type Area,
  PhotoError,
  type PhotoOptions,
  type Photos,
  type Picked,
  unreadable,
} from './photos.types';

/** Pixels of the longest side that is ever decoded: fifty million would not fit into the memory of a small phone. */
const MOST = 4096;

/** The wanted part of a picture, no larger than it has to be. No more of the picture is decoded than that takes. */
async function decode(uri: string, { maxSize, area }: PhotoOptions): Promise<ImageRef> {
  const most = (share = 1) => Math.min(Math.floor(maxSize / share), MOST);
  const picture = await ImageManipulator.manipulate(uri, {
    maxWidth: most(area?.width),
    maxHeight: most(area?.height),
  })
    .renderAsync()
    .catch(() => {
      throw unreadable();
    });
  return area ? cut(picture, area) : picture;
}

function cut(picture: ImageRef, { left, top, width, height }: Area): Promise<ImageRef> {
  // Android refuses a part that ends a pixel beyond the picture.
  const rectangle = {
    originX: Math.round(left * picture.width),
    originY: Math.round(top * picture.height),
    width: Math.floor(width * picture.width),
    height: Math.floor(height * picture.height),
  };
  return ImageManipulator.manipulate(picture).crop(rectangle).renderAsync();
}

const picked = (asset: Pick<ImagePickerAsset, 'uri' | 'mimeType' | 'fileName'>): Picked => ({
  uri: asset.uri,
  async read(options) {
    const { quality, keepsPng } = options;
    const small = await decode(asset.uri, options);
    const mimeType = keepsPng && asset.mimeType === 'image/png' ? asset.mimeType : 'image/jpeg';
    const format = mimeType === 'image/png' ? SaveFormat.PNG : SaveFormat.JPEG;
    const saved = await small.saveAsync({ base64: true, compress: quality, format });
    // The picture travels as text: its file isn't needed.
    await files.remove(saved.uri).catch(() => {});
    const fileName = (mimeType === asset.mimeType && asset.fileName) || undefined;
    return { fileName, mimeType, base64: saved.base64 ?? '' };
  },
  // This file is the picker's own copy, not the pupil's picture.
  release: () => files.remove(asset.uri).catch(() => {}),
});

const allOf = ({ assets }: ImagePickerResult) => (assets ?? []).map(picked);

/** Where the camera puts a photo, before the picker hands over a copy of it. */
function leftByCamera(since: number): Picked[] {
  const folder = new Directory(Paths.cache, 'ImagePicker');
  const [latest] = (folder.exists ? folder.list() : [])
    .flatMap((entry) => (entry instanceof File ? entry : []))
    .filter(({ size, lastModified }) => size > 0 && Number(lastModified) >= since)
    .sort((a, b) => Number(b.lastModified) - Number(a.lastModified));
  return latest ? [picked({ uri: latest.uri, mimeType: 'image/jpeg' })] : [];
}

export const photos: Photos = {
  async choose(most) {
    const several = { allowsMultipleSelection: most > 1, selectionLimit: most, orderedSelection: most > 1 };
    return allOf(await launchImageLibraryAsync({ mediaTypes: ['images'], ...several })).slice(0, most);
  },
  async take(camera) {
    const { granted } = await requestCameraPermissionsAsync();
    if (!granted) throw new PhotoError('没有相机权限，请在系统设置中允许使用相机');
    const cameraType = camera === 'front' ? CameraType.front : CameraType.back;
    return allOf(await launchCameraAsync({ mediaTypes: ['images'], cameraType }));
  },
  async recover(since) {
    const result = await getPendingResultAsync();
    // When Android has ended the whole program, the camera's answer comes before anybody listens.
    return result && 'assets' in result ? allOf(result) : leftByCamera(since);
  },
};
