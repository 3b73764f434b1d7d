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

/**
 * The wanted part of a picture, no larger than it has to be. No more of it is decoded than that takes: a photo of fifty
 * million pixels would not fit into the memory that a small phone has left.
 */
async function decode(uri: string, { maxSize, area }: PhotoOptions): Promise<ImageRef> {
  const most = Math.ceil(maxSize / Math.min(area?.width ?? 1, area?.height ?? 1));
  const picture = await ImageManipulator.manipulate(uri, { maxWidth: most, maxHeight: most })
    .renderAsync()
    .catch(() => {
      throw unreadable();
    });
  return area ? shrink(await cut(picture, area), maxSize) : picture;
}

function cut(picture: ImageRef, { left, top, width, height }: Area): Promise<ImageRef> {
  const [originX, originY] = [Math.round(left * picture.width), Math.round(top * picture.height)];
  const rectangle = {
    originX,
    originY,
    // Android refuses a part that ends a pixel beyond the picture.
    width: Math.round((left + width) * picture.width) - originX,
    height: Math.round((top + height) * picture.height) - originY,
  };
  return ImageManipulator.manipulate(picture).crop(rectangle).renderAsync();
}

async function shrink(picture: ImageRef, maxSize: number): Promise<ImageRef> {
  const { width, height } = picture;
  if (Math.max(width, height) <= maxSize) return picture;
  const size = width > height ? { width: maxSize } : { height: maxSize };
  return ImageManipulator.manipulate(picture).resize(size).renderAsync();
}

const picked = (asset: ImagePickerAsset): Picked => ({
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
  async recover() {
    const result = await getPendingResultAsync();
    return result && 'assets' in result ? allOf(result) : [];
  },
};
