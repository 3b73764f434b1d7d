import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { FlashList } from '@shopify/flash-list';
import { registerRootComponent } from 'expo';
import { Text, View } from 'react-native';

const Stack = createNativeStackNavigator();
const Tabs = createBottomTabNavigator();

/**
 * The least that an app of this stack can do, with the same navigators: the app's figures are read against it, so that a
 * slow machine changes neither, and what is left is the app's own work.
 */
const Bare = () => (
  <NavigationContainer>
    <Stack.Navigator>
      <Stack.Screen name="tabs" component={FiveTabs} options={{ headerShown: false }} />
    </Stack.Navigator>
  </NavigationContainer>
);

const FiveTabs = () => (
  <Tabs.Navigator screenOptions={{ headerShown: false }}>
    {['1', '2', '3', '4', '5'].map((name) => (
      <Tabs.Screen key={name} name={name} component={Page} />
    ))}
  </Tabs.Navigator>
);

function Page() {
  if (!window.location.search.includes('list')) return <Text>First text</Text>;
  const rows = Array.from({ length: 2000 }, (_, row) => row);
  return (
    <View style={{ flex: 1 }}>
      <FlashList
        data={rows}
        renderItem={({ item }) => (
          <View style={{ height: 80, padding: 16 }}>
            <Text>{`Row ${item}`}</Text>
          </View>
        )}
      />
    </View>
  );
}

registerRootComponent(Bare);
