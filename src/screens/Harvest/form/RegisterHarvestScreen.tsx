import { useNewRecord } from '@/core/graphql/useNewRecord';
import { useNoteEntered } from '@/core/currentFarm';
import { useCropsOfFields } from '@/farm/fields/data';
import { getCountingMode } from '@/farm/harvests/amounts';
import { toHarvestBox } from '@/farm/harvests/boxes/logic';
import { type Harvest, useCreateHarvest, useHarvestPhotos } from '@/farm/harvests/data';
import { useIntl } from '@/i18n';
import { showToast } from '@/ui/feedback/ToastLayer';
import type { ScreenProps } from '@/ui/navigation';
import { useTouchedGuard } from '@/ui/useLeaveGuard';
import { findResown, type HarvestDraft, makeHarvestInput } from './draft';
import { HarvestForm } from './HarvestForm';
import { useLastHarvest } from './lastHarvest';
import { SaveHarvestActions } from './SaveHarvestActions';
import { type Entered, enterValues, getShownValues, type Sources } from './start';
import { useSources } from './useSources';

/** The next harvest begins with what this one was. One that was weighed says nothing of boxes. */
function rememberHarvest({ fields, variety, countingUnit, box }: HarvestDraft, { boxes = [] }: Sources): void {
  const isIt = (one: HarvestDraft['box']) => one.name === box.name && one.size === box.size && one.unit === box.unit;
  const { countInBoxes } = getCountingMode(countingUnit);
  useLastHarvest.setState({
    fieldIds: fields.map(({ id }) => id),
    variety,
    ...(countInBoxes && { boxId: boxes.find((one) => isIt(toHarvestBox(one)))?.id }),
  });
}

/** Where, what, how much: most of it stands there already when the form opens. */
export function RegisterHarvestScreen({ navigation, route }: ScreenProps<'RegisterHarvest'>) {
  const { t } = useIntl();
  const { onDone, attachToJob } = route.params ?? {};
  const sources = useSources(route.params ?? {});
  const { values: entered, setValues: setEntered, save } = useNewRecord<Entered>({});
  const { fields, date } = getShownValues(sources, entered);
  const crops = useCropsOfFields(findResown(fields, date).map(({ id }) => id));
  const values = getShownValues({ ...sources, crops }, entered);
  const photos = useHarvestPhotos();
  useTouchedGuard(photos.images.length > 0);
  const createHarvest = useCreateHarvest();
  const noteEntered = useNoteEntered('Harvest');

  const harvestInput = photos.loading ? null : makeHarvestInput(values, photos.imageIds, attachToJob);
  const submit = (leave: (harvest: Harvest) => void) =>
    harvestInput &&
    void save(
      async (key) => {
        const harvest = await createHarvest({ harvestInput }, key);
        rememberHarvest(values, sources);
        noteEntered(values.date);
        return harvest;
      },
      'errors.createHarvest.message',
      leave,
    );
  /** To whichever tab he came from: most of them show no harvest. */
  const comeBack = () => {
    showToast(t('harvest.registerHarvest.saved'));
    navigation.navigate('Main');
  };
  return (
    <HarvestForm
      title={t(attachToJob ? 'harvest.registerHarvest.addTitle' : 'harvest.registerHarvest.title')}
      form={{ values, change: (changes) => setEntered((held) => enterValues(held, values, changes)) }}
      photos={photos}
      isOfJob={!!attachToJob}
      renderActions={(isReadable, sayWhy) => (
        <SaveHarvestActions
          canSave={isReadable && !!harvestInput}
          sayWhy={sayWhy}
          onSave={() => submit(onDone ?? comeBack)}
          onSaveAndPrint={() => submit((harvest) => navigation.replace('HarvestPrintQRCode', { harvest }))}
        />
      )}
    />
  );
}
