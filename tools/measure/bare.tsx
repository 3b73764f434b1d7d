import { FlashList } from '@shopify/flash-list';
import { registerRootComponent } from 'expo';
import { Text, View } from 'react-native';

/** The least that this stack can do: the app's figures are read against it, so that a slow machine changes neither. */
function Bare() {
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
