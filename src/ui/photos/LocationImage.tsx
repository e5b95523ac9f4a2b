import { Image } from 'expo-image';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIntl } from '@/i18n';
import { AppText } from '../AppText';
import { askToConfirm } from '../askToConfirm';
import { WarningCircleIcon } from '../icons';
import { CenterView } from '../layout';
import { Spinner } from '../feedback/Spinner';
import { useMarkedInput } from '../forms/inputs/markedInputs';
import { COLOR_BLACK_60, COLOR_WHITE } from '../theme';
import { noteNewFront } from '../touch/newFront';
import { AttachmentContainer, type AttachmentContainerProps } from './AttachmentContainer';
import type { ImageAttachment } from './attachment';

type LocationImageProps = Omit<AttachmentContainerProps, 'children' | 'processing' | 'onRemove'> & {
  image: ImageAttachment;
  /** Answers whether the photo is gone. */
  onImageRemove?: (image: ImageAttachment) => Promise<boolean>;
  /** Follows a press on a photo that could not be sent. */
  onSendAgain?: (image: ImageAttachment) => void;
  confirmBeforeRemove?: boolean;
};

/** A photo of a record that is being edited: uploading, failed, stored, or on its way out. */
export function LocationImage({
  image,
  onImageRemove,
  onSendAgain,
  confirmBeforeRemove = false,
  ...rest
}: LocationImageProps) {
  const { t } = useIntl();
  const [isLoaded, setLoaded] = useState(false);
  const [isRemoving, setRemoving] = useState(false);
  // A photo taken here keeps showing its own file: it need not be fetched again.
  const address = image.localImage?.uri ?? image.remoteImage?.path;
  const { hasFailed = false } = image;
  const isUploading = !image.remoteImage && !hasFailed;
  useMarkedInput(useRef(null), t('labels.photo'), !image.remoteImage); // the form waits for it

  const remove = async () => {
    setRemoving(true);
    const isGone = await onImageRemove?.(image).catch(() => false);
    if (isGone)
      noteNewFront(); // the next photo moves up, with its own cross under the thumb
    else setRemoving(false);
  };
  return (
    <AttachmentContainer
      accessibilityLabel={t('labels.photo')}
      {...rest}
      {...(hasFailed && {
        accessibilityLabel: `${t('labels.photo')}: ${t('labels.retry')}`,
        onImagePress: () => onSendAgain?.(image),
      })}
      processing={isRemoving}
      onRemove={() => (confirmBeforeRemove ? askToConfirm('deleteImage', remove) : void remove())}
    >
      {address && (
        <Image
          source={address}
          accessibilityLabel=""
          contentFit="cover"
          onLoadEnd={() => setLoaded(true)}
          onError={() => setLoaded(true)}
          pointerEvents="none"
          style={[styles.picture, (isRemoving || !image.remoteImage) && styles.dimmed]}
        />
      )}
      {(isUploading || !isLoaded) && (
        <CenterView style={StyleSheet.absoluteFill}>
          <Spinner />
        </CenterView>
      )}
      {hasFailed && (
        <CenterView style={StyleSheet.absoluteFill}>
          <View style={styles.failed}>
            <WarningCircleIcon color={COLOR_WHITE} />
            <AppText weight="bold" style={styles.retry}>
              {t('labels.retry')}
            </AppText>
          </View>
        </CenterView>
      )}
    </AttachmentContainer>
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', height: '100%' },
  dimmed: { opacity: 0.4 },
  failed: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 4,
    backgroundColor: COLOR_BLACK_60,
  },
  retry: { fontSize: 14, color: COLOR_WHITE },
});
