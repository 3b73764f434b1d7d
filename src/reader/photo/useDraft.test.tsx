import { renderHook, waitFor } from '@testing-library/react-native';
import { router } from '@/base/router';
import { keyValueStore } from '@/platform/keyValueStore';
import { photos } from '@/platform/scripted/photos';
import { AI_CONSENT_KEY, AI_CONSENT_VERSION } from '@/ui/aiConsent';
import { pickPhotos, takeOver } from './pickPhotos';
import { useUnfinished } from './useDraft';

const noList = async () => null;

it('brings a photo back to the book that it was taken for, when the phone ended the app behind the camera', async () => {
  const navigate = jest.spyOn(router, 'navigate').mockImplementation(() => {});
  await keyValueStore.set(AI_CONSENT_KEY, JSON.stringify({ v: AI_CONSENT_VERSION }));
  jest.spyOn(photos, 'take').mockReturnValue(new Promise(() => {}));
  void pickPhotos('photobook', 'camera', 5);
  await waitFor(async () => expect(await keyValueStore.get('qz-photo-open-for')).toBeTruthy());

  photos.lost = [{ base64: 'taken' }];
  await renderHook(() => useUnfinished('photoarticle', noList));
  await renderHook(() => useUnfinished('photobook', noList));
  await waitFor(() => expect(navigate).toHaveBeenCalled());
  expect(navigate.mock.calls).toEqual([['/photobook/edit', { id: 5 }]]);
  expect(takeOver()).toMatchObject([{ uri: expect.stringContaining('taken') }]);
});

it.each([
  { name: 'is on the list already', titles: ['Unit 1', 'Unit 2'], opened: 0 },
  { name: 'is not', titles: ['Unit 1'], opened: 1 },
  { name: 'has changed since', titles: ['Unit 1', 'Unit 2'], isOutdated: true, opened: 1 },
])('goes on with a book that the app was closed on, if what was sent $name', async (given) => {
  const navigate = jest.spyOn(router, 'navigate').mockReset().mockImplementation();
  const key = 'qz-photobook-draft-null';
  const sent = { titles: ['Unit 2'], others: [1], isOutdated: given.isOutdated };
  await keyValueStore.set(key, JSON.stringify({ content: { title: 'Unit 2' }, sent }));
  const load = async () => given.titles.map((title, at) => ({ id: at + 1, title }));
  await renderHook(() => useUnfinished('photobook', load));
  await waitFor(async () =>
    expect([navigate.mock.calls.length, (await keyValueStore.get(key)) !== null]).toEqual([
      given.opened,
      !!given.opened,
    ]),
  );
});
