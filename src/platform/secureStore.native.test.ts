import { getItemAsync } from 'expo-secure-store';
import { secureStore } from './secureStore';

jest.mock('expo-secure-store', () => ({ getItemAsync: jest.fn() }));

it('reads on while the key store is busy, and fails with one that never answers', async () => {
  jest.useFakeTimers({ advanceTimers: 100 });
  const busy = new Error('busy');
  const store = jest.mocked(getItemAsync);
  store.mockRejectedValueOnce(busy).mockRejectedValueOnce(busy).mockRejectedValueOnce(busy);
  store.mockResolvedValueOnce('token');
  expect(await secureStore.get('session')).toBe('token');
  store.mockRejectedValue(busy);
  await expect(secureStore.get('session')).rejects.toBe(busy);
  jest.useRealTimers();
});
