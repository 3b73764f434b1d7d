import { renderHook } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { openMicrophone } from '@/base/openMicrophone';
import { useAnnounce } from './useAnnounce';

it('says each text once, and nothing into an open microphone', async () => {
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockImplementation(() => {});
  const { rerender } = await renderHook((text: string | undefined) => useAnnounce(text), {
    initialProps: undefined,
  });
  await rerender('得分 60');
  await rerender('得分 60');
  openMicrophone.set(true);
  await rerender('识别中');
  openMicrophone.set(false);
  await rerender('得分 97');
  expect(announce.mock.calls).toEqual([['得分 60'], ['得分 97']]);
});
