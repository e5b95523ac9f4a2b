import { StyleSheet, View } from 'react-native';
import { useLocationPermissions, useLocationType, useReadLocation } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { useEditedRecord } from '@/core/graphql/useEditedRecord';
import { useSave } from '@/core/graphql/useSave';
import { AreaUnitEnum, LocationTypeEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { AREA_UNITS } from '@/ui/constants';
import { useTellSaved } from '@/ui/feedback/useTellSaved';
import { FormScreen } from '@/ui/FormScreen';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { OptionsHeader } from '@/ui/forms/options/OptionsHeader';
import { AppPicker } from '@/ui/forms/pickers/AppPicker';
import { CountryPicker } from '@/ui/forms/pickers/CountryPicker';
import { CurrencyPicker } from '@/ui/forms/pickers/CurrencyPicker';
import { choiceField, textField } from '@/ui/forms/record/form';
import { SectionTitle } from '@/ui/forms/record/SectionTitle';
import { useAppNavigation } from '@/ui/navigation';
import { type FarmValues, makeFarmChange, toFarmValues } from './logic';
import { ProductionMethod } from './ProductionMethod';
import { SeasonStart } from './SeasonStart';
import { useSaveFarm } from './useSaveFarm';

type FarmInfoProps = { farm: Api.LocationFragment; readOnly?: boolean };

/** All that is known of the farm itself */
export function FarmInfo({ farm: held, readOnly: isOpenedToRead = false }: FarmInfoProps) {
  const { t } = useIntl();
  const { canManageFarm } = useLocationPermissions();
  const readOnly = isOpenedToRead || !canManageFarm; // he may get another role while this is open
  const navigation = useAppNavigation();
  const readFarm = useReadLocation();
  const saveFarm = useSaveFarm();
  const { save } = useSave();
  const tellSaved = useTellSaved();
  const { item: farm, values, change, saveLatest } = useEditedRecord(held, readFarm, toFarmValues);
  const isRegistryFarm = useLocationType() === LocationTypeEnum.SIEX;

  const submit = () =>
    save(
      () => saveLatest((latest, record) => saveFarm(makeFarmChange(record, latest))),
      'errors.updateLocation.message',
      () => {
        tellSaved();
        navigation.goBack();
      },
    );
  const form = { values, change };
  type TextName = Exclude<keyof FarmValues, 'productionMethods' | 'areaUnit'>;
  const text = (name: TextName) => ({ ...textField(form, name), disabled: readOnly });
  return (
    <FormScreen
      title={t('location.createLocation.editTitle')}
      action={readOnly ? undefined : { label: t('labels.save'), onPress: submit }}
    >
      <InputOutlined required label={t('location.createLocation.fields.farmName')} {...text('name')} />
      {isRegistryFarm && (
        <InputOutlined
          disabled
          label={t('location.farmSettings.reaId')}
          value={farm.spanishSpec?.reaLocationId ?? ''}
        />
      )}
      <InputOutlined
        label={t('location.createLocation.fields.orgNumber')}
        hint={t('labels.optional')}
        keyboardType="numbers-and-punctuation" // Spain's begin with a letter
        {...text('orgNumber')}
      />
      <CountryPicker warning={!readOnly && !values.country} disabled={readOnly} {...choiceField(form, 'country')} />
      <InputOutlined label={t('location.createLocation.fields.businessName')} {...text('businessName')} />
      <InputOutlined label={t('location.createLocation.fields.address')} {...text('address')} />
      <View style={styles.row}>
        <InputOutlined label={t('location.createLocation.fields.zip')} containerStyle={styles.zip} {...text('zip')} />
        <InputOutlined
          label={t('location.createLocation.fields.city')}
          containerStyle={styles.city}
          {...text('city')}
        />
      </View>
      <CurrencyPicker
        label={t('labels.currency')}
        disabled={readOnly || Boolean(farm.currency)} // what was reckoned in it stays in it
        containerStyle={undefined}
        {...choiceField(form, 'currency')}
      />
      <AppPicker
        label={t('profile.accountSettings.areaUnit')}
        hint={t(
          `profile.accountSettings.areaUnitHint.${values.areaUnit === AreaUnitEnum.Acres ? 'imperial' : 'metric'}`,
        )}
        header={<OptionsHeader title={t('profile.accountSettings.areaUnit')} />}
        data={AREA_UNITS.map((id) => ({ id, value: t(`profile.accountSettings.areaUnits.${id}`) }))}
        disabled={readOnly}
        {...choiceField(form, 'areaUnit')}
      />
      <SeasonStart disabled={readOnly} {...choiceField(form, 'seasonCutoffDate')} />
      <ProductionMethod
        value={values.productionMethods}
        setValue={(productionMethods) => change({ productionMethods })}
        readOnly={readOnly}
      />
      <SectionTitle title="location.createLocation.fields.billingDetails" />
      <InputOutlined
        label={t('location.createLocation.fields.vatNumber')}
        hint={t('labels.optional')}
        {...text('vatNumber')}
      />
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, marginBottom: 24 },
  zip: { flex: 2 },
  city: { flex: 3 },
});
