import { format } from 'date-fns/format';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useLocation, useWeightFormatter } from '@/core/currentFarm';
import { getRefusal } from '@/core/graphql/useApiErrorHandler';
import { useNewRecord } from '@/core/graphql/useNewRecord';
import { type HarvestBatch, useReadBatch, useRegisterWastedHarvest } from '@/farm/storage/data';
import { getBatchAvailableVolume, getOfferedWaste, readWaste } from '@/farm/storage/logic';
import { useIntl } from '@/i18n';
import { dayFromApiFormat, DISPLAY_DATE_FORMAT, toDayKey } from '@/lib/dates';
import { getDayFormat, getNow } from '@/lib/farmCalendar';
import { noop } from '@/lib/values';
import { AppText } from '@/ui/AppText';
import { CalendarField } from '@/ui/forms/calendar/CalendarField';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { FormScreen } from '@/ui/FormScreen';
import type { ScreenProps } from '@/ui/navigation';
import { COLOR_BLACK_60 } from '@/ui/theme';

/** Writes off what was thrown away of a batch. All that is left is proposed. */
export function RegisterWasteScreen({ navigation, route }: ScreenProps<'RegisterWaste'>) {
  const { t } = useIntl();
  const [batch, setBatch] = useState(route.params.batch);
  const { isImperialUnitSystem } = useLocation();
  const formatWeight = useWeightFormatter({ limitKg: 10_000 });
  const { values, change, save } = useNewRecord(() => ({
    date: toDayKey(getNow()),
    amount: getOfferedWaste(batch, isImperialUnitSystem),
    comment: '',
  }));
  const { date, amount, comment } = values;
  const wasteVolume = readWaste(amount, batch, isImperialUnitSystem);

  const registerWaste = useRegisterWastedHarvest();
  const readBatch = useReadBatch();
  /** Where a colleague has taken of the batch meanwhile, the form shows what he has left. */
  const showRest = async (error: unknown) => {
    if (getRefusal(error) === 'RECORD_HAS_CHANGED') setBatch((await readBatch(batch).catch(noop)) ?? batch);
    throw error;
  };
  /** Back to the card of the batch, with its new figures, over the list. */
  const showBatch = (wasted: HarvestBatch) => {
    navigation.popToTop();
    navigation.navigate('InventorySummary', { batch: wasted });
  };
  const submit = () =>
    save(
      (key) =>
        registerWaste({ harvestBatchId: batch.id, input: { wasteVolume: wasteVolume!, date, comment } }, key).catch(
          showRest,
        ),
      'errors.somethingWrong.message',
      showBatch,
    );
  const day = format(dayFromApiFormat(batch.date), getDayFormat(DISPLAY_DATE_FORMAT));
  return (
    <FormScreen
      title={t('inventory.registerWaste.title')}
      action={{ label: t('labels.save'), onPress: wasteVolume === null ? undefined : submit }}
    >
      <SectionTitle title="inventory.registerWaste.batch" />
      <AppText style={styles.text}>
        {[day, batch.variety, formatWeight(getBatchAvailableVolume(batch), 1)].join(' · ')}
      </AppText>
      <AppText style={[styles.text, styles.field]}>{batch.field?.name}</AppText>
      <SectionTitle line title="inventory.registerWaste.waste" />
      <CalendarField
        label={t('inventory.registerWaste.date')}
        hint={t('inventory.registerWaste.dateFormat')}
        value={date}
        onChange={(day) => change({ date: day })}
        calendarProps={{ disabledTo: batch.date.slice(0, 10), disabledFrom: undefined }}
      />
      <InputOutlined
        number="decimal"
        label={t('inventory.registerWaste.amount', { unit: t(isImperialUnitSystem ? 'units.lbs' : 'units.kg') })}
        value={amount}
        onChangeText={(typed) => change({ amount: typed })}
        invalid={wasteVolume === null}
      />
      <SectionTitle line title="inventory.registerWaste.comment" />
      <InputOutlined
        multiline
        accessibilityLabel={t('inventory.registerWaste.comment')}
        placeholder={t('inventory.registerWaste.commentPlaceholder')}
        value={comment}
        onChangeText={(typed) => change({ comment: typed })}
        style={styles.comment}
      />
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 16, lineHeight: 24 },
  field: { marginBottom: 24, color: COLOR_BLACK_60 },
  comment: { minHeight: 90 },
});
