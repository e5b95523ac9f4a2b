import { useRef } from 'react';
import { useUserData } from '@/core/currentFarm';
import { useApiErrorHandler } from '@/core/graphql/useApiErrorHandler';
import { useIntl } from '@/i18n';
import { separateNumber } from '@/lib/numbers';
import { AddButton } from '@/ui/controls/buttons';
import { OptionsHeader } from '@/ui/forms/options/OptionsHeader';
import { AppPicker, type AppPickerProps, type PickerHandle } from '@/ui/forms/pickers/AppPicker';
import { useAppNavigation } from '@/ui/navigation';
import { type Box, useBoxes } from './data';
import { getBoxName, type HarvestBox, sortHarvestBoxes, toHarvestBox, writeBox } from './logic';

type HarvestBoxPickerProps = Omit<AppPickerProps, 'data' | 'value' | 'onChange'> & {
  /** It need not be a box of the farm any more. One that holds nothing is none. */
  value: HarvestBox | undefined;
  onChange: (box: Box) => void;
};

const isSame = (a: HarvestBox, b: HarvestBox | undefined) =>
  a.name === b?.name && a.size === b.size && a.unit === b.unit;

/** Chooses one of the farm's boxes. Where there is none, it leads to a new one. */
export function HarvestBoxPicker({ value, onChange, ...picker }: HarvestBoxPickerProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const handleError = useApiErrorHandler();
  const { isManager } = useUserData();
  const { data, loading, refetch } = useBoxes();
  const handle = useRef<PickerHandle>(null);
  const boxes = [...(data?.boxes ?? [])].sort(sortHarvestBoxes);
  const box = value?.size ? value : undefined;

  const create = () => navigation.navigate('CreateHarvestBox', { onCreated: onChange });
  const addBox = () => {
    handle.current?.hide();
    requestAnimationFrame(create); // a phone shows one dialog at a time
  };
  const open = () => {
    if (loading || boxes.length > 0) return true;
    if (data) create();
    else refetch().catch((error: unknown) => handleError(error, 'errors.api.message'));
    return false;
  };
  return (
    <AppPicker
      ref={handle}
      placeholder={t('harvest.boxPicker.noBox')}
      {...picker}
      loading={loading && !data}
      value={box && (boxes.find((one) => isSame(toHarvestBox(one), box))?.id ?? 'other')}
      formatValue={() => box && writeBox(box, t)}
      data={boxes.map((one) => ({
        id: one.id,
        value: getBoxName(one),
        secondaryText: `${separateNumber(one.size)} ${t(`units.${one.unit as 'kg' | 'lbs'}`)}`,
      }))}
      onChange={(id) => {
        const chosen = boxes.find((one) => one.id === id);
        if (chosen) onChange(chosen);
      }}
      onPress={open}
      header={
        <OptionsHeader title={t('harvest.boxPicker.title')}>
          {isManager && <AddButton onPress={addBox}>{t('harvest.boxPicker.newBox')}</AddButton>}
        </OptionsHeader>
      }
    />
  );
}
