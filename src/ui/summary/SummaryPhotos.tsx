import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useIntl } from '@/i18n';
import { LocationImageGallery } from '../photos/LocationImageGallery';
import { LocationImagePreview } from '../photos/LocationImagePreview';
import { SummaryText } from './SummaryWrapper';

type SummaryPhotosProps = { images: readonly { id: string; path: string }[] | null | undefined };

/** The photos of a record. A press shows one of them large. */
export function SummaryPhotos({ images }: SummaryPhotosProps) {
  const { t } = useIntl();
  const [openedAt, setOpenedAt] = useState<number>();
  if (!images?.length) return <SummaryText>{t('harvest.harvestSummary.noData')}</SummaryText>;
  return (
    <>
      {images.map((image, index) => (
        <LocationImagePreview
          key={image.id}
          image={image}
          currentIndex={index + 1}
          total={images.length}
          onImagePress={() => setOpenedAt(index)}
          style={styles.photo}
        />
      ))}
      <LocationImageGallery
        images={images.map(({ path }) => ({ url: path }))}
        currentImage={openedAt ?? 0}
        isActive={openedAt !== undefined}
        onGalleryClose={() => setOpenedAt(undefined)}
      />
    </>
  );
}

const styles = StyleSheet.create({ photo: { marginTop: 8 } });
