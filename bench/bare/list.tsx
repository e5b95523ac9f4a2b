import { FlashList } from '@shopify/flash-list';
import { registerRootComponent } from 'expo';
import { useState } from 'react';
import { Text, View } from 'react-native';

/** What a list costs by itself: rows as high as the server says, each with its number. */
registerRootComponent(() => {
  const [heights, setHeights] = useState<number[]>();
  const load = async () => setHeights((await (await fetch('/data.json')).json()).heights);
  return (
    <View style={{ position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 }}>
      <Text role="tab" onPress={load}>
        Jobs
      </Text>
      {heights && (
        <FlashList
          data={heights}
          keyExtractor={(_, index) => String(index)}
          renderItem={({ item, index }) => (
            <View style={{ height: item }}>
              <Text>Job {index}</Text>
            </View>
          )}
        />
      )}
    </View>
  );
});
