import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useLocation, useLocationCurrency, useNoteEntered } from '@/core/currentFarm';
import { keepPrevious } from '@/core/graphql/keepPrevious';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useNewRecord } from '@/core/graphql/useNewRecord';
import { useCustomers } from '@/farm/customers/data';
import { useFieldVarietiesInStorageQuery } from '@/farm/fields/data';
import { useBoxes } from '@/farm/harvests/boxes/data';
import { sortHarvestBoxes, toHarvestBox } from '@/farm/harvests/boxes/logic';
import { HarvestCountInPicker } from '@/farm/harvests/HarvestCountInPicker';
import { getDisabledUnits } from '@/farm/sales/batches';
import { useCreateSale, useHarvestBatchesFilterForSale, useSalePhotos } from '@/farm/sales/data';
import { getPriceUnit } from '@/farm/sales/price';
import { useAggregatedHarvestBatchesQuery, useHarvestBatchesPaginated, useReadBatch } from '@/farm/storage/data';
import { compareNames, useIntl } from '@/i18n';
import { toDayKey } from '@/lib/dates';
import { getNow } from '@/lib/farmCalendar';
import { noop } from '@/lib/values';
import { device } from '@/platform/device';
import { useAskAgain } from '@/ui/forms/pickers/useAskAgain';
import { useKeptState } from '@/ui/forms/keptForms';
import { VarietyPicker } from '@/ui/forms/pickers/VarietyPicker';
import type { ScreenProps } from '@/ui/navigation';
import { useTouchedGuard } from '@/ui/useLeaveGuard';
import { Amount } from './Amount';
import { BatchAllocationPicker } from './BatchAllocationPicker';
import { checkSale, enterSale, findMissing, makeSaleInput, type SaleDraft, startSale, toggleBatch } from './draft';
import { SaleForm } from './SaleForm';

/** What is known of a new sale by itself. It arrives while the form is open, and fills only what is empty. */
function useStartingValues() {
  const { data } = useBoxes();
  const currency = useLocationCurrency() ?? device.getCurrency() ?? '';
  const [box] = [...(data?.boxes ?? [])].sort(sortHarvestBoxes);
  return (draft: SaleDraft): SaleDraft => ({
    ...draft,
    currency: draft.currency || currency,
    box: draft.box.size || !box ? draft.box : toHarvestBox(box),
  });
}

function useVarietiesInStorage(dateFrom: string) {
  const variables = { locationId: useLocation().id, filterBy: { dateFrom } };
  const query = useFieldVarietiesInStorageQuery({ variables, fetchPolicy: 'cache-and-network' });
  const { loading, error, refetch } = query;
  const data = keepPrevious(query); // the season comes late, and the picker would turn grey again under the finger
  const names = new Set(data?.getVarietiesInStorage.map(({ name }) => name));
  return {
    data: [...names].sort(compareNames),
    loading: loading && !data,
    ...useAskAgain({ loaded: !!data, error, refetch }),
  };
}

/** Sells what lies in storage: to whom, out of which harvests, how much, and for what */
export function RegisterSaleScreen({ navigation, route }: ScreenProps<'RegisterSale'>) {
  const { t } = useIntl();
  const { batchPreselected, onDone } = route.params ?? {};
  const { isImperialUnitSystem } = useLocation();
  const fill = useStartingValues();
  const {
    values: draft,
    setValues: setDraft,
    save,
  } = useNewRecord(() => startSale(toDayKey(getNow()), batchPreselected, isImperialUnitSystem));
  const { variety } = draft;
  const { onlySoldBatches, ...ofVariety } = useHarvestBatchesFilterForSale(variety);
  const listed = useHarvestBatchesPaginated({ filterBy: { ...ofVariety, onlySoldBatches }, skip: !variety });
  const { current: stored, refetch } = useAggregatedHarvestBatchesQuery(ofVariety, !variety);
  useKeepFresh(async () => variety && refetch()); // a colleague may sell of it, too
  const list = {
    ...listed,
    rows: listed.rows.filter((batch) => batch.variety === variety), // not those of the one before
    refresh: () => Promise.all([listed.refresh(), refetch()]),
  };
  const varieties = useVarietiesInStorage(ofVariety.dateFrom);

  const filled = fill(draft);
  // A sale whose answer was lost may have left the storage already: its next try is held against what there was before.
  type Tried = { variety: string; rows: typeof list.rows; totals: typeof stored };
  const [tried, setTried] = useKeptState<Tried | undefined>('tried', undefined);
  const available = tried?.variety === variety ? tried : { variety, rows: list.rows, totals: stored };
  const batches = filled.batches.map((batch) => available.rows.find(({ id }) => id === batch.id) ?? batch);
  const values = { ...filled, batches };
  const change = (changes: Partial<SaleDraft>) =>
    // The currency stays open until somebody chooses it: that of the country is only a guess until the farm's is there.
    setDraft((held) => enterSale({ ...fill(held), currency: held.currency }, changes, isImperialUnitSystem));

  const photos = useSalePhotos();
  useTouchedGuard(photos.images.length > 0);
  const missing = findMissing(values);
  const check = checkSale(values, available.totals?.[0], isImperialUnitSystem);
  const input = makeSaleInput(values, photos.imageIds, { dateFrom: ofVariety.dateFrom, isImperialUnitSystem });
  const createSale = useCreateSale();
  const noteEntered = useNoteEntered('Sales');
  const readBatch = useReadBatch();
  const { refetch: readCustomers } = useCustomers();
  /** Where a colleague has taken of the storage meanwhile, or deleted the customer, the form shows what is left. */
  const showRest = async () => {
    const [latest, { data }] = await Promise.all([
      Promise.all(batches.map(readBatch)),
      readCustomers(),
      list.refresh(),
    ]);
    const isThere = data?.getCustomers.some(({ id }) => id === draft.customerId);
    change({ batches: latest.filter((batch) => batch !== undefined), ...(!isThere && { customerId: undefined }) });
  };
  const submit = () =>
    void save(
      (key) =>
        createSale({ input: input! }, key).catch(async (error: unknown) => {
          const isRefused = CombinedGraphQLErrors.is(error);
          setTried(isRefused ? undefined : available);
          if (isRefused) await showRest().catch(noop);
          throw error;
        }),
      'errors.createSale.message',
      () => {
        noteEntered(values.date);
        if (onDone) onDone();
        else navigation.navigate('Sales');
      },
    );
  return (
    <SaleForm
      title={t('sales.registerSale.title')}
      form={{ values, change }}
      photos={photos}
      priceUnit={getPriceUnit({ ...values, isImperialUnitSystem }, values.box)}
      onSave={input && !check.problem && !photos.loading ? submit : undefined}
      renderVariety={() => (
        <VarietyPicker
          warning={missing.variety}
          label={t('sales.registerSale.variety')}
          value={variety}
          onChange={(name) => change({ variety: name })}
          {...varieties}
        />
      )}
      renderAmount={(inputProps) => (
        <>
          <BatchAllocationPicker
            value={values.allocation}
            isMissing={missing.allocation}
            onChange={(allocation) => change({ allocation })}
            list={list}
            variety={variety}
            countingUnit={values.countingUnit}
            selectedBatches={batches.map(({ id }) => id)}
            onChangeHarvestBatch={(batch) => change({ batches: toggleBatch(batches, batch) })}
          />
          <HarvestCountInPicker
            warning={missing.countingUnit}
            label={t('labels.countIn')}
            value={values.countingUnit}
            onChange={(countingUnit) => change({ countingUnit })}
            getGreyReason={(unit) =>
              getDisabledUnits(batches, values.allocation).includes(unit)
                ? t('sales.registerSale.otherBatches')
                : undefined
            }
          />
          <Amount form={{ values, change }} inputProps={inputProps} check={check} />
        </>
      )}
    />
  );
}
