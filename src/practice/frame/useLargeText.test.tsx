import { act, renderHook } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { useLargeText } from './useLargeText';

it('draws a long word no wider on a phone that is set to large text', async () => {
  const { result } = await renderHook(useLargeText);
  const sizeAt = async (fontScale: number) => {
    const window = { ...Dimensions.get('window'), fontScale };
    await act(() => Dimensions.set({ window, screen: window }));
    return result.current(48, 'responsibilities').fontSize;
  };
  // Texts grow to 1.3 times their size, and no further.
  expect((await sizeAt(2)) * 1.3).toBeCloseTo(await sizeAt(1));
});
