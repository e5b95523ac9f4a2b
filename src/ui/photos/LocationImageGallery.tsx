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
export const LocationImageGallery = ({ isActive, ...content }: LocationImageGalleryProps) => {
  const { t } = useIntl();
  return (
    <WindowLayer visible={isActive} onRequestClose={content.onGalleryClose} aria-label={t('labels.photo')}>
      <Photos {...content} />
    </WindowLayer>
  );
};

/** Made anew at each opening: a photo that was left enlarged holds up no other one. */
function Photos({ images, currentImage, onGalleryClose }: Omit<LocationImageGalleryProps, 'isActive'>) {
  const { t } = useIntl();
  const insets = useSafeAreaInsets();
  const { width, height } = useWindowDimensions();
  const [page, setPage] = useState(currentImage);
  const [isZoomed, setZoomed] = useState(false);
  return (
    <View style={styles.screen}>
      <Carousel
        items={images}
        index={currentImage}
        width={width}
        scrollEnabled={!isZoomed}
        onIndexChange={(next) => {
          setPage(next);
          setZoomed(false);
        }}
        dotsStyle={[styles.dots, { bottom: insets.bottom + 24 }]}
        renderItem={({ url }, index) => (
          <ZoomablePhoto
            url={url}
            width={width}
            height={height}
            isInView={index === page}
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
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLOR_BLACK },
  dots: { position: 'absolute' },
  back: { position: 'absolute', width: 48, height: 56, alignItems: 'center', justifyContent: 'center' },
});
