import { useRef } from 'react';
import { useLocationCurrency, useLocationQuery, useNoteEntered } from '@/core/currentFarm';
import { keyOfPart, newRecordKey, type RecordKey } from '@/core/graphql/recordKeys';
import { OvertakenError } from '@/core/graphql/useApiErrorHandler';
import { useSave } from '@/core/graphql/useSave';
import { InventoryMovementTypeEnum } from '@/core/schema/enums';
import {
  useCreateDisposeMutation,
  useCreatePurchaseMutation,
  useCreateRecountMutation,
  useStockProductInventoryByProductId,
} from '@/farm/stock/data';
import {
  createDisposeInput,
  createPurchaseInput,
  createRecountInput,
  type EnteredMovement,
  useInventoryMovementStore,
} from '@/farm/stock/movement';
import { useGetUnitOptions } from '@/farm/stock/units';
import { useIntl, type TextKey } from '@/i18n';
import { inputToNumber } from '@/lib/numbers';
import { noop } from '@/lib/values';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { FormScreen } from '@/ui/FormScreen';
import { useAppNavigation } from '@/ui/navigation';
import { useModalControls } from '@/ui/overlays/useModalControls';
import type { ProductInventoryStatsCardsEnum } from '../params';
import { completeMovement } from './logic';
import { MovementInputs } from './MovementInputs';
import { ProductInventoryForecast } from './ProductInventoryForecast';
import { SetCurrencyOnFarmModal } from './SetCurrencyOnFarmModal';
import { useMovement } from './useMovement';

type Create<Input> = (variables: { productId: string; input: Input }, key: RecordKey) => Promise<unknown>;

type MovementForm<Input> = {
  movementType: Exclude<InventoryMovementTypeEnum, 'CONSUMPTION'>;
  title: TextKey;
  titles: { date: TextKey; amount: TextKey };
  createInput: (entered: EnteredMovement) => Input | null;
  errorMessage: TextKey;
  /** Where the movement is seen afterwards */
  defaultTab: ProductInventoryStatsCardsEnum;
};

const movementScreen = <Input,>(useCreate: () => Create<Input>, form: MovementForm<Input>) =>
  function MovementScreen() {
    return <MovementDetails form={form} create={useCreate()} />;
  };

export const ConfigurePurchaseDetailsScreen = movementScreen(useCreatePurchaseMutation, {
  movementType: InventoryMovementTypeEnum.Purchase,
  title: 'inventoryMovement.purchaseDetails',
  titles: { date: 'inventoryMovement.purchaseDate', amount: 'labels.amount' },
  createInput: createPurchaseInput,
  errorMessage: 'errors.addPurchase.message',
  defaultTab: 'PURCHASED',
});
export const ConfigureRecountDetailsScreen = movementScreen(useCreateRecountMutation, {
  movementType: InventoryMovementTypeEnum.Recount,
  title: 'inventoryMovement.recountDetails',
  titles: { date: 'inventoryMovement.recountDate', amount: 'inventoryMovement.recountAmountText' },
  createInput: createRecountInput,
  errorMessage: 'errors.addRecount.message',
  defaultTab: 'USED',
});
export const ConfigureDisposeDetailsScreen = movementScreen(useCreateDisposeMutation, {
  movementType: InventoryMovementTypeEnum.Dispose,
  title: 'inventoryMovement.disposeDetails',
  titles: { date: 'inventoryMovement.disposeDate', amount: 'labels.amount' },
  createInput: createDisposeInput,
  errorMessage: 'errors.addDispose.message',
  defaultTab: 'USED',
});

/** The last step of a purchase, a recount or a disposal */
function MovementDetails<Input>({ form, create }: { form: MovementForm<Input>; create: Create<Input> }) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { movementType, title, defaultTab } = form;
  const isPurchase = movementType === InventoryMovementTypeEnum.Purchase;

  const movement = useMovement();
  const { product } = movement;
  const { stock, error, refetch } = useStockProductInventoryByProductId(product?.id);
  const farm = useLocationQuery();
  const farmCurrency = farm.data?.location?.currency;
  const countryCurrency = useLocationCurrency();
  const units = useGetUnitOptions(stock?.productUnit);

  const isKnown = stock !== undefined && (!isPurchase || farm.data);
  const entered = completeMovement(movement, {
    stock: stock ?? null,
    units: units.map(({ id }) => id),
    farmCurrency,
    countryCurrency,
  });
  const input = isKnown ? form.createInput(entered) : null;

  const known = useRef<unknown[]>([]);
  /** Who has counted before a colleague bought or used some would count that away. */
  const checkCounted = async () => {
    const now = (await refetch()).data?.getStockProductInventoryByProductId?.productWeight;
    const counted = inputToNumber(entered.amount);
    const isNews = ![stock?.productWeight, ...known.current, counted].includes(now);
    // As a correction of the count before, it would lie before what was bought since, which came on top.
    if (!known.current.includes(now)) useInventoryMovementStore.setState({ recordKey: newRecordKey() });
    known.current = [now, counted]; // the answer to this save may get lost
    if (isNews) throw new OvertakenError();
  };

  const { save } = useSave();
  const noteEntered = useNoteEntered('ProductInventory');
  const currencyDialog = useModalControls();
  const submit = async () => {
    if (!input || !product) return;
    await save(
      async () => {
        if (movementType === InventoryMovementTypeEnum.Recount) await checkCounted();
        const { recordKey } = useInventoryMovementStore.getState();
        await create({ productId: product.id, input }, keyOfPart(recordKey, product.id));
      },
      form.errorMessage,
      () => {
        noteEntered(entered.date);
        navigation.navigate('ProductInventory', { defaultTab });
      },
    );
  };
  const needsCurrency = isPurchase && !farmCurrency;
  return (
    <FormScreen
      title={isPurchase ? (product?.name ?? '') : t(title)}
      subtitle={isPurchase ? t(title) : (product?.name ?? '')}
      action={{ label: t('labels.save'), onPress: input ? (needsCurrency ? currencyDialog.open : submit) : undefined }}
      actionAtFoot
      hasOwnScroll={!isKnown}
    >
      {isKnown ? (
        <>
          <MovementInputs
            movementType={movementType}
            titles={form.titles}
            form={{ values: entered, change: useInventoryMovementStore.setState }}
            units={units}
            isUnitFixed={!!stock}
            isCurrencyFixed={!!farmCurrency}
          />
          {!(isPurchase && !stock) && (
            <>
              <ProductInventoryForecast entered={entered} stock={stock} />
            </>
          )}
        </>
      ) : (
        <ScreenLoader
          title={t('labels.loading')}
          error={error ?? farm.error}
          onRetry={() => Promise.all([refetch(), farm.refetch()]).catch(noop)}
        />
      )}
      <SetCurrencyOnFarmModal
        visible={currencyDialog.visible}
        currency={entered.currency!}
        close={currencyDialog.close}
        onAccept={submit}
      />
    </FormScreen>
  );
}
