import { getAvatarExt } from './avatarFile';

it.each([
  { photo: { fileName: 'IMG_0001.HEIC', mimeType: 'image/jpeg' }, ext: 'heic' },
  { photo: { mimeType: 'image/png' }, ext: 'png' },
  { photo: { fileName: 'photo', mimeType: 'image/png' }, ext: 'png' },
  { photo: { fileName: 'photo.', mimeType: 'image/png' }, ext: 'png' },
  { photo: { fileName: 'photo.#!', mimeType: 'image/png' }, ext: 'jpg' },
  { photo: {}, ext: 'jpg' },
])('stores $photo with the ending $ext', ({ photo, ext }) => {
  expect(getAvatarExt(photo)).toBe(ext);
});
