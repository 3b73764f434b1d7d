import { fireEvent, render, screen } from '@testing-library/react-native';
import { keyValueStore, type ScriptedKeyValueStore } from '@/platform/scripted/keyValueStore';
import { useShowZhSubtitle } from './useShowZhSubtitle';
import { ZhSubtitleSwitch } from './ZhSubtitleSwitch';

const { entries }: ScriptedKeyValueStore = keyValueStore;

function Page() {
  const [isShown, show] = useShowZhSubtitle();
  return <ZhSubtitleSwitch value={isShown} onValueChange={show} />;
}

it('remembers whether the Chinese captions are shown', async () => {
  const first = await render(<Page />);
  expect(screen.getByRole('switch', { name: '中文' })).not.toBeChecked();
  await fireEvent(screen.getByRole('switch'), 'valueChange', true);
  expect(screen.getByRole('switch')).toBeChecked();
  expect(entries.get('qz-listen-show-zh')).toBe('1');
  await first.unmount();
  await render(<Page />);
  expect(screen.getByRole('switch')).toBeChecked();
});
