import { useLocation } from '@/core/currentFarm';
import { useEditedRecord } from '@/core/graphql/useEditedRecord';
import { useSave } from '@/core/graphql/useSave';
import { getHarvestUnits } from '@/farm/harvests/amounts';
import { useBoxes } from '@/farm/harvests/boxes/data';
import { useEditHarvest, useHarvestPhotos, useReadHarvest } from '@/farm/harvests/data';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { mergePhotos } from '@/ui/photos/mergePhotos';
import { makeHarvestUpdate, toHarvestDraft } from './draft';
import { HarvestForm } from './HarvestForm';
import { SaveHarvestActions } from './SaveHarvestActions';

/** Corrects a stored harvest: what nobody touches stays as it is, whatever has become of the farm since. */
export function EditHarvestScreen({ navigation, route }: ScreenProps<'EditHarvestModal'>) {
  const { t } = useIntl();
  const { harvest, onDone } = route.params;
  const farmUnit = getHarvestUnits(useLocation().isImperialUnitSystem);
  const { data } = useBoxes();
  const readHarvest = useReadHarvest();
  const { item, values, change, saveLatest } = useEditedRecord(
    harvest,
    () => readHarvest(harvest.id),
    (one) => toHarvestDraft(one, data?.boxes, farmUnit),
  );
  const photos = useHarvestPhotos(item);
  const editHarvest = useEditHarvest();
  const { save } = useSave();

  const submit = () =>
    void save(
      () =>
        saveLatest((draft, latest) => {
          const imageIds = mergePhotos(harvest.images, photos.imageIds, latest.images);
          return editHarvest({ harvestId: harvest.id, input: makeHarvestUpdate(draft, latest, imageIds)! });
        }),
      'errors.updateHarvest.message',
      () => (onDone ? onDone() : navigation.navigate('Main')),
    );
  return (
    <HarvestForm
      modal
      title={t('harvest.registerHarvest.editTitle')}
      form={{ values, change }}
      photos={photos}
      isEditing
      renderActions={(isReadable, sayWhy) => (
        <SaveHarvestActions
          canSave={isReadable && !photos.loading && !!makeHarvestUpdate(values, item, [])}
          sayWhy={sayWhy}
          onSave={submit}
        />
      )}
    />
  );
}
