import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { Button } from 'react-native';
import { soundPlayer } from '@/platform/scripted/soundPlayer';
import { useSafeSoundPlayer } from './useSafeSoundPlayer';

const Stack = createNativeStackNavigator<{ page: undefined; other: undefined }>();

function Page() {
  const { playing, play } = useSafeSoundPlayer<'model'>();
  return <Button title={playing ?? 'silent'} onPress={() => play({ name: 'model', url: 'a.mp3' })} />;
}

it('falls silent when another page covers the screen', async () => {
  const navigation = createNavigationContainerRef<{ page: undefined; other: undefined }>();
  await render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="page" component={Page} />
        <Stack.Screen name="other">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await userEvent.press(screen.getByRole('button', { name: 'silent' }));
  await act(async () => soundPlayer.sounds[0]?.loaded());
  expect(soundPlayer.sounds[0]?.state).toBe('playing');

  await act(() => navigation.navigate('other'));
  expect(soundPlayer.sounds[0]?.state).toBe('released');
});
