import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render } from '@testing-library/react-native';
import { navigationRef, router } from './router';

const Stack = createNativeStackNavigator();
const Tab = createBottomTabNavigator();
const Blank = () => null;

function Tabs() {
  return (
    <Tab.Navigator>
      <Tab.Screen name="/discover" component={Blank} />
      <Tab.Screen name="/word" component={Blank} />
    </Tab.Navigator>
  );
}

const pages = ['/wordPlan/1', '/wordPlan/2', '/wordPlan/3', '/practice'];

beforeEach(async () => {
  router.navigate('/wordPlan/1');
  expect(router.getCurrentRoute()).toBeUndefined();
  await render(
    <NavigationContainer ref={navigationRef} onUnhandledAction={() => {}}>
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="/tabs" component={Tabs} />
        {pages.map((name) => (
          <Stack.Screen key={name} name={name} component={Blank} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
});

const open = () => navigationRef.getRootState()?.routes.map(({ name }) => name);

it.each([
  { name: 'nothing opened before the pages stood', steps: [], left: ['/tabs'] },
  {
    name: 'a page lower in the stack is not gone back to',
    steps: [
      () => router.navigate('/wordPlan/1'),
      () => router.navigate('/wordPlan/2'),
      () => router.navigate('/wordPlan/3'),
      () => router.navigate('/wordPlan/2'),
    ],
    left: ['/tabs', '/wordPlan/1', '/wordPlan/2', '/wordPlan/3', '/wordPlan/2'],
  },
  {
    name: 'the page on top is used again, unless it is pushed',
    steps: [
      () => router.navigate('/practice', { a: 1 }),
      () => router.navigate('/practice', { a: 2 }),
      () => router.push('/practice', { a: 3 }),
    ],
    left: ['/tabs', '/practice', '/practice'],
  },
  {
    name: 'replacing leaves what is beneath',
    steps: [() => router.navigate('/wordPlan/1'), () => router.replace('/wordPlan/2')],
    left: ['/tabs', '/wordPlan/2'],
  },
  {
    name: 'going back stops at the tabs',
    steps: [() => router.navigate('/wordPlan/1'), () => router.navigate('/wordPlan/2'), () => router.back(5)],
    left: ['/tabs'],
  },
  {
    name: 'one page back is the usual step',
    steps: [() => router.navigate('/wordPlan/1'), () => router.navigate('/wordPlan/2'), () => router.back(0)],
    left: ['/tabs', '/wordPlan/1'],
  },
  {
    name: 'unknown pages change nothing',
    steps: [
      () => router.navigate('/login'),
      () => router.replace('/login'),
      () => router.follow('/nowhere'),
      () => router.back(),
    ],
    left: ['/tabs'],
  },
])('$name', async ({ steps, left }) => {
  for (const step of steps) await act(step);
  expect(open()).toEqual(left);
});

it('shows a tab from any depth and hands it its parameters', async () => {
  await act(() => router.navigate('/wordPlan/1'));
  await act(() => router.navigate('/wordPlan/2'));
  await act(() => router.switchTab('/word', { level: 3 }));
  expect(open()).toEqual(['/tabs']);
  expect(router.getCurrentRoute()).toMatchObject({ name: '/word', params: { level: 3 } });
  await act(() => router.switchTab('/discover'));
  expect(router.getCurrentRoute()?.name).toBe('/discover');
});

it('looks up what a text from outside names', async () => {
  await act(() => router.follow('/wordPlan/1', { a: 1 }));
  expect(router.getCurrentRoute()).toMatchObject({ name: '/wordPlan/1', params: { a: 1 } });
  await act(() => router.follow('/word'));
  expect(router.getCurrentRoute()?.name).toBe('/word');
  expect(open()).toEqual(['/tabs']);
  await act(() => router.follow('/tabs', { screen: '/discover' }));
  expect(router.getCurrentRoute()?.name).toBe('/word');
});
