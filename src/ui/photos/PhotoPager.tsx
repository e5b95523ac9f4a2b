import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../AppText';
import { useColumnWidth } from '../layout';
import { Carousel } from '../media/Carousel';
import { COLOR_BLACK_40, COLOR_WHITE } from '../theme';

type PhotoPagerProps<Photo> = {
  photos: Photo[];
  renderPhoto: (photo: Photo, index: number) => ReactElement;
  keyExtractor: (photo: Photo) => string;
};

/** A record's photos, one at a time and as wide as the content of a page, with "2/5" in the corner. */
export function PhotoPager<Photo>({ photos, renderPhoto, keyExtractor }: PhotoPagerProps<Photo>) {
  const width = useColumnWidth() - 32;
  const [index, setIndex] = useState(0);
  return (
    <View style={[styles.pager, { width }]}>
      <Carousel
        items={photos}
        renderItem={renderPhoto}
        keyExtractor={keyExtractor}
        width={width}
        onIndexChange={setIndex}
        dotsStyle={styles.dots}
      />
      <View style={styles.counter}>
        <AppText weight="bold" style={styles.count}>
          {Math.min(index + 1, photos.length)}/{photos.length}
        </AppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  pager: { alignSelf: 'center' },
  dots: { position: 'absolute', bottom: 16 },
  counter: {
    position: 'absolute',
    top: 16,
    left: 8,
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: COLOR_BLACK_40,
    pointerEvents: 'none',
  },
  count: { fontSize: 14, color: COLOR_WHITE },
});
