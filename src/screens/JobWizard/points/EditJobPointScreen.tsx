import { ScrollView, StyleSheet, View } from 'react-native';
import { useEditedRecord } from '@/core/graphql/useEditedRecord';
import { useSave } from '@/core/graphql/useSave';
import { FieldMap } from '@/farm/fieldMap';
import { useFieldsBasedOnRoleQuery } from '@/farm/fields/data';
import { useEditJobPoint } from '@/farm/jobs/changes';
import { useMultiLocationJobName } from '@/farm/jobs/multiLocation';
import { useImageControls, useReadJobPoint } from '@/farm/jobs/points/data';
import type { JobPoint } from '@/farm/jobs/points/inputs';
import { JobPointMarker } from '@/farm/jobs/points/JobPointMarker';
import { useIntl } from '@/i18n';
import { coordsToPoint, getFieldByCoords, getSurroundings, makePointInput } from '@/lib/geometry';
import type { MarkerDragEvent } from '@/map';
import { AppText } from '@/ui/AppText';
import { OutlinedButton } from '@/ui/controls/buttons';
import { Checkbox } from '@/ui/controls/selection';
import { FormFooter } from '@/ui/forms/fields/FormFooter';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { FormScreen } from '@/ui/FormScreen';
import { CameraIcon } from '@/ui/icons';
import type { ScreenProps } from '@/ui/navigation';
import { LocationImage } from '@/ui/photos/LocationImage';
import { COLOR_BLACK_12, COLOR_BLACK_60, COLOR_MAIN } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';
import { COLUMN } from '@/ui/layout';

/** No more than the server answers of it with a place */
const nameField = (field: JobPoint['field'] | undefined) => (field ? { id: field.id, name: field.name } : null);

const toValues = ({ point, field, completed, comment }: JobPoint) => ({
  point,
  field: nameField(field),
  completed,
  comment: comment ?? '',
});

/** One place of a job: where it is, whether the work there is done, and what is to be said of it */
export function EditJobPointScreen({ navigation, route: { params } }: ScreenProps<'EditJobPoint'>) {
  const { job, jobPoint } = params;
  const { t } = useIntl();
  const { fields } = useFieldsBasedOnRoleQuery();
  const readPoint = useReadJobPoint();
  const { values, change, saveLatest } = useEditedRecord(jobPoint, () => readPoint(job.id, jobPoint.id), toValues);
  const { point, field, completed, comment } = values;
  const { images, pickImages, deleteImage, sendAgain, loading } = useImageControls(
    job.id,
    jobPoint.id,
    jobPoint.images,
  );
  const editPoint = useEditJobPoint();
  const { save } = useSave();

  const drop = ({ coordinate }: MarkerDragEvent) =>
    change({ point: coordsToPoint(coordinate), field: nameField(getFieldByCoords(coordinate, fields)) });
  const submit = () =>
    save(
      () =>
        saveLatest((latest) => {
          const input = {
            point: makePointInput(latest.point),
            fieldId: latest.field?.id,
            completed: latest.completed,
            comment: latest.comment,
          };
          return editPoint({ jobId: job.id, jobPointId: jobPoint.id, input });
        }),
      'errors.editJobPoint.message',
      () => navigation.goBack(),
    );
  return (
    <FormScreen
      title={useMultiLocationJobName(job.multiLocationJobType?.name)}
      action={{ label: t('labels.save'), onPress: loading ? undefined : submit }}
      hasOwnScroll
    >
      <ScrollView contentContainerStyle={COLUMN} keyboardShouldPersistTaps="handled">
        <View style={styles.map}>
          <FieldMap fields={fields} initialRegion={getSurroundings(jobPoint.point)} showMonitoringNotes={false}>
            <JobPointMarker point={{ point, completed }} draggable onDragEnd={drop} />
          </FieldMap>
        </View>
        <View style={styles.content}>
          <View>
            <AppText weight="bold">{t('jobs.jobPoint.id', { id: jobPoint.id })}</AppText>
            <AppText style={styles.field}>{field?.name ?? t('jobs.jobPoint.noField')}</AppText>
          </View>
          <Touchable
            accessibilityRole="checkbox"
            aria-checked={completed}
            onPress={() => change({ completed: !completed })}
            style={styles.completed}
          >
            <Checkbox checked={completed} />
            <AppText style={styles.text}>{t('jobs.jobPoint.registerCompleted')}</AppText>
          </Touchable>
          <InputOutlined
            multiline
            placeholder={t('jobs.jobPoint.comment')}
            accessibilityLabel={t('jobs.jobPoint.comment')}
            value={comment}
            onChangeText={(text) => change({ comment: text })}
            containerStyle={styles.noGap}
            style={styles.comment}
          />
          {images.length > 0 && (
            <View style={styles.photos}>
              {images.map((image) => (
                <LocationImage
                  key={image.localId}
                  image={image}
                  removable
                  confirmBeforeRemove
                  onImageRemove={deleteImage}
                  onSendAgain={sendAgain}
                  style={styles.photo}
                />
              ))}
            </View>
          )}
        </View>
      </ScrollView>
      <FormFooter>
        <OutlinedButton prepend={<CameraIcon color={COLOR_MAIN} style={styles.camera} />} onPress={pickImages}>
          {t('labels.photo')}
        </OutlinedButton>
      </FormFooter>
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  map: { height: 212 },
  content: { gap: 16, padding: 16 },
  field: { fontSize: 14, color: COLOR_BLACK_60 },
  completed: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: COLOR_BLACK_12,
    borderRadius: 4,
  },
  text: { flex: 1, fontSize: 16 },
  noGap: { marginBottom: 0 },
  comment: { minHeight: 80 }, // and the frame
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  photo: { flexBasis: '40%', flexGrow: 1, maxWidth: 240, marginVertical: 0 },
  camera: { marginRight: 6 },
});
