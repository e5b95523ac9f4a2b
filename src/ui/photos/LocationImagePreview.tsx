import { Image } from 'expo-image';
import { type ComponentProps, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '../AppText';
import { CenterView } from '../layout';
import { Spinner } from '../feedback/Spinner';
import { COLOR_BLACK_60 } from '../theme';
import type { StoredImage } from './attachment';

type LocationImagePreviewProps = ComponentProps<typeof View> & {
  image: StoredImage;
  onImagePress?: () => void;
  /** Counted from 1. */
  currentIndex?: number;
  /** Without it there is no label. */
  total?: number;
  onlyTopBorderRadius?: boolean;
};

/** A stored photo, to be looked at. */
export function LocationImagePreview({
  image,
  onImagePress,
  currentIndex,
  total,
  onlyTopBorderRadius = false,
  ...rest
}: LocationImagePreviewProps) {
  const { t } = useIntl();
  const [isLoaded, setLoaded] = useState(false);
  const label = total ? t('attachments.image.label', { number: currentIndex ?? 1, total }) : undefined;
  return (
    <View {...rest}>
      <Pressable
        accessibilityRole={onImagePress && 'button'}
        accessibilityLabel={label}
        disabled={!onImagePress}
        onPress={onImagePress}
        style={[styles.frame, onlyTopBorderRadius && styles.topRound]}
      >
        <Image
          source={image.path}
          accessibilityLabel=""
          contentFit="cover"
          onLoadEnd={() => setLoaded(true)}
          onError={() => setLoaded(true)}
          pointerEvents="none"
          style={styles.picture}
        />
      </Pressable>
      {label && <AppText style={styles.label}>{label}</AppText>}
      {!isLoaded && (
        <CenterView style={[StyleSheet.absoluteFill, styles.untouchable]}>
          <Spinner />
        </CenterView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { width: '100%', aspectRatio: 1.5, overflow: 'hidden' },
  topRound: { borderTopLeftRadius: 4, borderTopRightRadius: 4 },
  picture: { width: '100%', height: '100%' },
  label: { marginTop: 16, paddingHorizontal: 16, fontSize: 12, color: COLOR_BLACK_60 },
  untouchable: { pointerEvents: 'none' },
});
