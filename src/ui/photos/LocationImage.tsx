import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { askToConfirm } from '../askToConfirm';
import { CenterView } from '../layout';
import { Spinner } from '../feedback/Spinner';
import { AttachmentContainer, type AttachmentContainerProps } from './AttachmentContainer';
import type { ImageAttachment } from './usePhotoList';

type LocationImageProps = Omit<AttachmentContainerProps, 'children' | 'processing' | 'onRemove'> & {
  image: ImageAttachment;
  /** Answers whether the photo is gone. */
  onImageRemove?: (image: ImageAttachment) => Promise<boolean>;
  confirmBeforeRemove?: boolean;
};

/** A photo of a record that is being edited: uploading, stored, or on its way out. */
export function LocationImage({ image, onImageRemove, confirmBeforeRemove = false, ...rest }: LocationImageProps) {
  const { t } = useIntl();
  const [isLoaded, setLoaded] = useState(false);
  const [isRemoving, setRemoving] = useState(false);
  // A photo taken here keeps showing its own file: it need not be fetched again.
  const address = image.localImage?.uri ?? image.remoteImage?.path;
  const isUploading = !image.remoteImage;

  const remove = async () => {
    setRemoving(true);
    const isGone = await onImageRemove?.(image).catch(() => false);
    if (!isGone) setRemoving(false);
  };
  return (
    <AttachmentContainer
      accessibilityLabel={t('labels.photo')}
      {...rest}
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
          style={[styles.picture, (isRemoving || isUploading) && styles.dimmed]}
        />
      )}
      {(isUploading || !isLoaded) && (
        <CenterView style={StyleSheet.absoluteFill}>
          <Spinner />
        </CenterView>
      )}
    </AttachmentContainer>
  );
}

const styles = StyleSheet.create({
  picture: { width: '100%', height: '100%' },
  dimmed: { opacity: 0.4 },
});
