import { renderHook, waitFor } from '@testing-library/react-native';
import { router } from '@/base/router';
import { keyValueStore } from '@/platform/keyValueStore';
import { photos } from '@/platform/scripted/photos';
import { AI_CONSENT_KEY, AI_CONSENT_VERSION } from '@/ui/aiConsent';
import { pickPhotos, takeOver } from './pickPhotos';
import { useUnfinished } from './useDraft';

it('brings a photo back to the book that it was taken for, when the phone ended the app behind the camera', async () => {
  const navigate = jest.spyOn(router, 'navigate').mockImplementation(() => {});
  await keyValueStore.set(AI_CONSENT_KEY, JSON.stringify({ v: AI_CONSENT_VERSION }));
  jest.spyOn(photos, 'take').mockReturnValue(new Promise(() => {}));
  void pickPhotos('photobook', 'camera', 5);
  await waitFor(async () => expect(await keyValueStore.get('qz-photo-open-for')).toBeTruthy());

  photos.lost = [{ base64: 'taken' }];
  await renderHook(() => useUnfinished('photoarticle'));
  await renderHook(() => useUnfinished('photobook'));
  await waitFor(() => expect(navigate).toHaveBeenCalled());
  expect(navigate.mock.calls).toEqual([['/photobook/edit', { id: 5 }]]);
  expect(takeOver()).toMatchObject([{ uri: expect.stringContaining('taken') }]);
});
