import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { trackPlayer } from '@/platform/scripted/backgroundPlayer';
import { backgroundPlayer, playbackService } from './player';
import { createListening, useListening } from './useListening';

/** A page that a test covers with another one, and uncovers. */
function pageInStack() {
  const listeners = new Map<string, Set<() => void>>([
    ['focus', new Set()],
    ['blur', new Set()],
  ]);
  let isFocused = true;
  const page = {
    isFocused: () => isFocused,
    addListener(event: string, listener: () => void) {
      listeners.get(event)?.add(listener);
      return () => listeners.get(event)?.delete(listener);
    },
  };
  const turnTo = (event: 'focus' | 'blur') =>
    act(async () => {
      isFocused = event === 'focus';
      for (const listener of listeners.get(event) ?? []) listener();
    });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <NavigationContext value={page as never}>{children}</NavigationContext>
  );
  return { wrapper, turnTo };
}

async function open(id: string, wrapper?: ReturnType<typeof pageInStack>['wrapper']) {
  const track = { id, url: `${id}.mp3`, title: id, artist: '' };
  const listening = createListening([{ track, sentences: [4000] }]);
  const { unmount } = await renderHook(() => useListening(listening, '磨耳朵', {}), { wrapper });
  await act(async () => listening.play());
  return unmount;
}

it('plays its own sound again, by the lock screen too, after a page over it has played another', async () => {
  backgroundPlayer.registerPlaybackService(async () => playbackService);
  const { wrapper, turnTo } = pageInStack();
  const close = await open('first', wrapper);
  await turnTo('blur');
  const closeSecond = await open('second');
  expect(trackPlayer.track?.id).toBe('second');
  await closeSecond();
  await turnTo('focus');
  await act(async () => trackPlayer.events.onButton('play'));
  expect(trackPlayer.track?.id).toBe('first');
  await close();
});
