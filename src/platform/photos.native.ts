import { ImageManipulator, type ImageRef, SaveFormat } from 'expo-image-manipulator';
import {
  CameraType,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { files } from './files';
import { type Photo, PhotoError, type PhotoOptions, type Photos } from './photos.types';

async function shrink(uri: string, maxSize: number): Promise<ImageRef> {
  const whole = await ImageManipulator.manipulate(uri).renderAsync();
  const { width, height } = whole;
  if (Math.max(width, height) <= maxSize) return whole;
  const size = width > height ? { width: maxSize } : { height: maxSize };
  return ImageManipulator.manipulate(whole).resize(size).renderAsync();
}

/** The picker and the manipulator leave copies behind, of which only the text is needed. */
async function read(
  { assets }: ImagePickerResult,
  { maxSize, quality }: PhotoOptions,
): Promise<Photo | undefined> {
  const [asset] = assets ?? [];
  if (!asset) return undefined;
  const small = await shrink(asset.uri, maxSize);
  const mimeType = asset.mimeType === 'image/png' ? asset.mimeType : 'image/jpeg';
  const format = mimeType === 'image/png' ? SaveFormat.PNG : SaveFormat.JPEG;
  const saved = await small.saveAsync({ base64: true, compress: quality, format });
  await Promise.allSettled([asset.uri, saved.uri].map((uri) => files.remove(uri)));
  const fileName = (mimeType === asset.mimeType && asset.fileName) || undefined;
  return { fileName, mimeType, base64: saved.base64 ?? '' };
}

export const photos: Photos = {
  choose: async (options) => read(await launchImageLibraryAsync({ mediaTypes: ['images'] }), options),
  async take({ camera, ...options }) {
    const { granted } = await requestCameraPermissionsAsync();
    if (!granted) throw new PhotoError('没有相机权限，请在系统设置中允许使用相机');
    const cameraType = camera === 'front' ? CameraType.front : CameraType.back;
    return read(await launchCameraAsync({ mediaTypes: ['images'], cameraType }), options);
  },
};
