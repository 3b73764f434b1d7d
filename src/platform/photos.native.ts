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

async function cut(uri: string, area?: Area): Promise<ImageRef> {
  const whole = await ImageManipulator.manipulate(uri)
    .renderAsync()
    .catch(() => {
      throw unreadable();
    });
  if (!area) return whole;
  const rectangle = {
    originX: Math.round(area.left * whole.width),
    originY: Math.round(area.top * whole.height),
    width: Math.round(area.width * whole.width),
    height: Math.round(area.height * whole.height),
  };
  return ImageManipulator.manipulate(whole).crop(rectangle).renderAsync();
}

async function shrink(picture: ImageRef, maxSize: number): Promise<ImageRef> {
  const { width, height } = picture;
  if (Math.max(width, height) <= maxSize) return picture;
  const size = width > height ? { width: maxSize } : { height: maxSize };
  return ImageManipulator.manipulate(picture).resize(size).renderAsync();
}

const picked = (asset: ImagePickerAsset): Picked => ({
  uri: asset.uri,
  async read({ maxSize, quality, area, keepsPng }: PhotoOptions) {
    const small = await shrink(await cut(asset.uri, area), maxSize);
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
