import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useIntl } from '@/i18n';
import { Carousel } from '../media/Carousel';
import { ArrowLeft } from '../icons';
import { COLOR_BLACK, COLOR_WHITE } from '../theme';
import { Touchable } from '../touch/Touchable';
import { WindowLayer } from '../overlays/WindowLayer';
import { ZoomablePhoto } from './ZoomablePhoto';

type LocationImageGalleryProps = {
  images: { url: string }[];
  /** Which picture it opens on, from 0. */
  currentImage: number;
  isActive: boolean;
  onGalleryClose: () => void;
};

/** Photos over the whole screen. */
export function LocationImageGallery({ images, currentImage, isActive, onGalleryClose }: LocationImageGalleryProps) {
  const { t } = useIntl();
  const insets = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  const [isZoomed, setZoomed] = useState(false);
  return (
    <WindowLayer visible={isActive} onRequestClose={onGalleryClose} aria-label={t('labels.photo')}>
      <View style={styles.screen}>
        <Carousel
          items={images}
          index={currentImage}
          width={width}
          scrollEnabled={!isZoomed}
          dotsStyle={[styles.dots, { bottom: insets.bottom + 24 }]}
          renderItem={({ url }) => (
            <ZoomablePhoto
              url={url}
              width={width}
              height={height}
              onZoomChange={setZoomed}
              onPullDown={onGalleryClose}
            />
          )}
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

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR_BLACK },
  dots: { position: 'absolute' },
  back: { position: 'absolute', width: 48, height: 56, alignItems: 'center', justifyContent: 'center' },
});
