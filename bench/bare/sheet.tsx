import BottomSheet, { useBottomSheetScrollableCreator } from '@gorhom/bottom-sheet';
import { FlashList } from '@shopify/flash-list';
import { registerRootComponent } from 'expo';
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';

function Rows({ heights }: { heights: number[] }) {
  const renderScrollComponent = useBottomSheetScrollableCreator();
  return (
    <FlashList
      data={heights}
      renderScrollComponent={renderScrollComponent}
      keyExtractor={(_, index) => String(index)}
      renderItem={({ item, index }) => (
        <View style={{ height: item }}>
          <Text>Job {index}</Text>
        </View>
      )}
    />
  );
}

/** What a sheet with a list costs by itself: rows as high as the server says. */
registerRootComponent(() => {
  const [heights, setHeights] = useState<number[]>();
  useEffect(() => void fetch('/data.json').then(async (answer) => setHeights((await answer.json()).heights)), []);
  return (
    <View style={{ position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 }}>
      <BottomSheet
        index={1}
        snapPoints={[72, '65%', '100%']}
        animateOnMount={false}
        enableDynamicSizing={false}
        enableContentPanningGesture={false}
      >
        {heights && <Rows heights={heights} />}
      </BottomSheet>
    </View>
  );
});
