import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { Pressable } from 'react-native';
import { Text } from '@/ui/Text';
import { navigationRef, router } from './router';
import { useLoaded } from './useLoaded';

const Stack = createNativeStackNavigator();
const Blank = () => null;

let waiting: { resolve(answer: string | null): void; reject(error: Error): void }[];

function Page({ about }: { about?: string }) {
  const { answer, failed, retry, change } = useLoaded<string>(
    () => new Promise((resolve, reject) => waiting.push({ resolve, reject })),
    about,
    (text) => (text.endsWith('…') ? 2000 : 0),
  );
  return (
    <>
      <Text role="status">{answer ?? (failed ? 'failed' : 'waiting')}</Text>
      <Pressable role="button" aria-label="retry" onPress={retry} />
      <Pressable role="button" aria-label="change" onPress={() => change('changed')} />
    </>
  );
}

const expectShown = (text: string) => expect(screen.getByRole('status')).toHaveTextContent(text);
const answer = (request: number, text: string | null) => act(async () => waiting[request]?.resolve(text));
const press = (name: string) => userEvent.press(screen.getByRole('button', { name }));

beforeEach(() => {
  waiting = [];
});

it('keeps the last answer while the page loads anew at each return, and when that fails', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="/account" component={Page} />
        <Stack.Screen name="/help" component={Blank} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  expectShown('waiting');
  await answer(0, 'first');
  expectShown('first');
  for (const [at, answered] of ['second', null].entries()) {
    await act(() => router.navigate('/help'));
    expect(waiting).toHaveLength(at + 1);
    await act(() => router.back());
    expectShown(at ? 'second' : 'first');
    await answer(at + 1, answered);
    expectShown('second');
  }
  await act(() => router.navigate('/help'));
  await act(() => router.back());
  await act(async () => waiting[3]?.reject(new Error('offline')));
  expectShown('second');
});

it('offers another try when nothing came, and ignores what comes late', async () => {
  const { rerender } = await render(<Page about="one" />);
  await answer(0, null);
  expectShown('failed');
  await press('retry');
  expectShown('waiting');
  await rerender(<Page about="two" />);
  await answer(1, 'one');
  expectShown('waiting');
  await answer(2, 'two');
  expectShown('two');
  await press('retry');
  await press('change');
  await answer(3, 'two');
  expectShown('changed');
});

it('looks again at what is not done yet, however slowly the answers come', async () => {
  jest.useFakeTimers();
  await render(<Page />);
  const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  await pass(9000);
  await answer(0, 'making…');
  await pass(2000);
  expect(waiting).toHaveLength(2);
  await answer(1, null);
  await pass(2000);
  await answer(2, 'made');
  await pass(9000);
  expect(waiting).toHaveLength(3);
  expectShown('made');
});
