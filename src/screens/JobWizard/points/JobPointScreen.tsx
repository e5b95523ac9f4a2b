import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { FieldMap } from '@/farm/fieldMap';
import { useFieldsBasedOnRoleQuery } from '@/farm/fields/data';
import { JobPointMarker } from '@/farm/jobs/points/JobPointMarker';
import { useIntl } from '@/i18n';
import { getSurroundings } from '@/lib/geometry';
import { AppText } from '@/ui/AppText';
import { FieldWrapper } from '@/ui/forms/fields/FieldWrapper';
import { AppHeader } from '@/ui/headers/AppHeader';
import { COLUMN, Divider, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { LocationImageGallery } from '@/ui/photos/LocationImageGallery';
import { LocationImagePreview } from '@/ui/photos/LocationImagePreview';
import { COLOR_BLACK_60 } from '@/ui/theme';

/** One place of a job, to be looked at */
export function JobPointScreen({ route: { params } }: ScreenProps<'JobPoint'>) {
  const { id, point, field, comment, images, completed } = params.jobPoint;
  const { t } = useIntl();
  const { fields } = useFieldsBasedOnRoleQuery();
  const [isGalleryOpen, setGalleryOpen] = useState(false);
  const [shownPhoto, setShownPhoto] = useState(0);
  const photos = images ?? [];
  const open = (index: number) => {
    setShownPhoto(index);
    setGalleryOpen(true);
  };
  const nothing = <AppText style={styles.nothing}>{t('jobs.jobPoint.noData')}</AppText>;
  return (
    <SafeScreenContainer top={false}>
      <AppHeader title={t('jobs.jobPoint.id', { id })} subtitle={field?.name} />
      <ScrollView contentContainerStyle={COLUMN}>
        <View style={styles.map}>
          <FieldMap fields={fields} initialRegion={getSurroundings(point)} showMonitoringNotes={false}>
            <JobPointMarker point={{ point, completed }} />
          </FieldMap>
        </View>
        <FieldWrapper label={t('jobs.jobPoint.comment')}>
          {comment ? <AppText style={styles.comment}>{comment}</AppText> : nothing}
        </FieldWrapper>
        <Divider />
        <FieldWrapper label={t('jobs.jobPoint.photo')}>
          {photos.length > 0 ? (
            <View style={styles.photos}>
              {photos.map((image, index) => (
                <LocationImagePreview
                  key={image.id}
                  image={image}
                  currentIndex={index + 1}
                  total={photos.length}
                  onImagePress={() => open(index)}
                />
              ))}
            </View>
          ) : (
            nothing
          )}
        </FieldWrapper>
      </ScrollView>
      {photos.length > 0 && (
        <LocationImageGallery
          images={photos.map(({ path }) => ({ url: path }))}
          currentImage={shownPhoto}
          isActive={isGalleryOpen}
          onGalleryClose={() => setGalleryOpen(false)}
        />
      )}
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({
  map: { width: '100%', aspectRatio: 1.5 },
  comment: { fontSize: 16 },
  nothing: { fontSize: 16, color: COLOR_BLACK_60 },
  photos: { gap: 16 },
});
