import { useState } from 'react';
import { changeLatest } from '@/core/graphql/changeLatest';
import { OvertakenError } from '@/core/graphql/useApiErrorHandler';
import { useSave } from '@/core/graphql/useSave';
import { JobTypeEnum } from '@/core/schema/enums';
import {
  useProductInventoryConsumption,
  useProductInventoryDispose,
  useProductInventoryPurchase,
  useProductInventoryRecount,
  useUpdatePurchaseMutation,
} from '@/farm/stock/data';
import { useJobBasedOnRole } from '@/farm/jobs/data';
import { useJobNavigator } from '@/farm/jobs/useJobNavigator';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { useIntl } from '@/i18n';
import { inputToNumber } from '@/lib/numbers';
import { ActionButton } from '@/ui/headers/buttons';
import type { ScreenProps } from '@/ui/navigation';
import { LogMenu } from './LogMenu';
import { MovementDetails } from './MovementDetails';
import { getChangeRows, getPurchaseRows } from './rows';

/** A purchase, whose price can be corrected: bills come later than bags. */
export function ProductInventoryPurchaseScreen({ navigation, route }: ScreenProps<'ProductInventoryPurchase'>) {
  const { t } = useIntl();
  const { movementId } = route.params;
  const { movement, error, refetch, readLatest } = useProductInventoryPurchase(movementId);
  const updatePurchase = useUpdatePurchaseMutation();
  const { saving, save } = useSave();
  const [typed, setTyped] = useState<string>(); // stays there for the next try until it is stored
  const correctPrice = () =>
    navigation.navigate('Input', {
      title: t('labels.edit'),
      buttonText: t('labels.save'),
      value: typed ?? String(movement?.packagePrice ?? ''),
      number: 'decimal',
      appendTextToValue: movement?.currency ?? undefined,
      onDone(price) {
        setTyped(price);
        void save(
          () =>
            changeLatest(readLatest, async (latest) => {
              const packagePrice = inputToNumber(price);
              // Somebody else has corrected it meanwhile: that one is on the page now, and whoever saves again means it.
              if (![movement?.packagePrice, packagePrice].includes(latest.packagePrice)) throw new OvertakenError();
              return updatePurchase({ logId: movementId, packagePrice });
            }),
          'errors.somethingWrong.message',
          () => setTyped(undefined),
        );
      },
    });
  return (
    <MovementDetails
      rows={movement && getPurchaseRows(t, movement)}
      error={error}
      onRetry={refetch}
      headerRight={<LogMenu movementId={movementId} onEdit={correctPrice} disabled={saving} />}
    />
  );
}

/** The page of a movement that can only be taken back */
const changeScreen = (useMovement: typeof useProductInventoryRecount | typeof useProductInventoryDispose) =>
  function ChangeScreen({ route }: ScreenProps<'ProductInventoryRecount' | 'ProductInventoryDispose'>) {
    const { t } = useIntl();
    const { movementId } = route.params;
    const { movement, error, refetch } = useMovement(movementId);
    return (
      <MovementDetails
        rows={movement && getChangeRows(t, movement)}
        error={error}
        onRetry={refetch}
        headerRight={<LogMenu movementId={movementId} />}
      />
    );
  };
export const ProductInventoryRecountScreen = changeScreen(useProductInventoryRecount);
export const ProductInventoryDisposeScreen = changeScreen(useProductInventoryDispose);

/** What a job has used: it is corrected there. */
export function ProductInventoryConsumptionScreen({ navigation, route }: ScreenProps<'ProductInventoryConsumption'>) {
  const { t } = useIntl();
  const { movement, error, refetch } = useProductInventoryConsumption(route.params.movementId);
  const { jobId, jobType } = movement ?? {};
  const hasSummary = jobType && jobType !== JobTypeEnum.Custom;
  const { job } = useJobBasedOnRole(jobId, {
    isIrrigationJob: !!jobType && JOB_TYPES[jobType].hasZones,
    skip: !hasSummary,
  });
  const openJob = useJobNavigator(navigation);
  return (
    <MovementDetails
      rows={movement && getChangeRows(t, movement)}
      error={error}
      onRetry={refetch}
      headerRight={
        job && (
          <ActionButton
            onPress={() => {
              navigation.goBack(); // from the job one comes back to the list
              openJob(job);
            }}
          >
            {t('productInventory.goToJob')}
          </ActionButton>
        )
      }
    />
  );
}
