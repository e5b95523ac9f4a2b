import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { fitContainer, Gallery } from 'react-native-zoom-toolkit';
import { useIntl } from '@/i18n';
import { ArrowLeft } from '../icons';
import { COLOR_BLACK, COLOR_WHITE } from '../theme';
import { Touchable } from '../touch/Touchable';
import { WindowLayer } from '../WindowLayer';

type LocationImageGalleryProps = {
  images: { url: string }[];
  /** Which picture it opens on, from 0. */
  currentImage: number;
  isActive: boolean;
  onGalleryClose: () => void;
};

/** So far must a picture be pulled down to close the gallery. */
const CLOSING_PULL = 80;

/** Photos over the whole screen: swipe between them, pinch or tap twice to look closer, pull down to close. */
export function LocationImageGallery({ images, currentImage, isActive, onGalleryClose }: LocationImageGalleryProps) {
  const { t } = useIntl();
  const insets = useSafeAreaInsets();
  return (
    <WindowLayer visible={isActive} onRequestClose={onGalleryClose}>
      <View style={styles.screen}>
        <Gallery
          data={images}
          initialIndex={currentImage}
          maxScale={4}
          renderItem={({ url }) => <Photo url={url} />}
          onVerticalPull={({ translateY, released }) => {
            if (released && translateY > CLOSING_PULL) onGalleryClose();
          }}
        />
        <Touchable
          onPress={onGalleryClose}
          activeOpacity={1}
          accessibilityLabel={t('labels.back')}
          style={[styles.back, { top: insets.top, left: insets.left }]}
        >
          <ArrowLeft color={COLOR_WHITE} />
        </Touchable>
      </View>
    </WindowLayer>
  );
}

/** As large as the window allows. */
function Photo({ url }: { url: string }) {
  const { width, height } = useWindowDimensions();
  const [aspectRatio, setAspectRatio] = useState(width / height);
  return (
    <Image
      source={url}
      contentFit="contain"
      onLoad={({ source }) => source.height > 0 && setAspectRatio(source.width / source.height)}
      pointerEvents="none"
      style={fitContainer(aspectRatio, { width, height })}
    />
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR_BLACK },
  back: { position: 'absolute', zIndex: 20, width: 48, height: 56, alignItems: 'center', justifyContent: 'center' },
});
