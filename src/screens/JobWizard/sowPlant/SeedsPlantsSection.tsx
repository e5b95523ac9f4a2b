import { StyleSheet, View } from 'react-native';
import { useLocation } from '@/core/currentFarm';
import { FieldTypeEnum, SowUnitEnum } from '@/core/schema/enums';
import { formatCategoryName, getFieldCategories } from '@/farm/fields/crops';
import { useAllCategories } from '@/farm/fields/data';
import { getDistanceUnits } from '@/farm/fields/editing/units';
import type { VarietyCategory } from '@/farm/fields/types';
import type { DraftField, DraftSowPlant } from '@/farm/jobDraft/types';
import { compareNames, useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { NumberInput } from '@/ui/forms/inputs/NumberInput';
import { AutocompletablePicker } from '@/ui/forms/itemList/AutocompletablePicker';
import { makeSearchableList } from '@/ui/forms/itemList/items';
import { OptionsHeader } from '@/ui/forms/options/OptionsHeader';
import { AppPicker } from '@/ui/forms/pickers/AppPicker';
import { COLOR_ERROR } from '@/ui/theme';
import { StepSection } from '../StepSection';
import { checkIsDuplicateVarietyName } from './logic';

type SeedsPlantsSectionProps = {
  field: DraftField;
  sowPlant: DraftSowPlant;
  onChange: (change: Partial<DraftSowPlant>) => void;
};

/** What the field grows already stands first. */
function useCropList(field: DraftField) {
  const { data } = useAllCategories();
  const own = getFieldCategories(field);
  const sort = (crops: readonly VarietyCategory[]) =>
    [...crops].sort((a, b) => compareNames(a.localizedName, b.localizedName));
  return [...sort(own), ...sort(data.filter(({ id }) => !own.some((crop) => crop.id === id)))];
}

/** What is sown or planted, and how much of it */
export function SeedsPlantsSection({ field, sowPlant, onChange }: SeedsPlantsSectionProps) {
  const { t } = useIntl();
  const crops = useCropList(field);
  const { selectedCategoryId } = sowPlant;
  const items = crops.map((crop) => ({ key: crop.id, value: formatCategoryName(crop) }));
  return (
    <StepSection title={t('jobs.sowPlant.seedsPlants.title')}>
      <View style={styles.inputs}>
        <AutocompletablePicker
          label={t('jobs.sowPlant.cropCategory')}
          value={formatCategoryName(crops.find(({ id }) => id === selectedCategoryId))}
          data={makeSearchableList(items)}
          warning={!selectedCategoryId}
          forceMatch
          preserveOrder
          onExit={({ key }) => onChange({ selectedCategoryId: key })}
          containerStyle={styles.noGap}
        />
        {selectedCategoryId && (
          <>
            <NewVariety field={field} sowPlant={sowPlant} onChange={onChange} />
            <SeedAmount sowPlant={sowPlant} onChange={onChange} />
          </>
        )}
      </View>
    </StepSection>
  );
}

function NewVariety({ field, sowPlant, onChange }: SeedsPlantsSectionProps) {
  const { t } = useIntl();
  const unit = t(`units.${getDistanceUnits(useLocation().isImperialUnitSystem)}`);
  const isBed = sowPlant.newFieldType === FieldTypeEnum.GreenHouse;
  const isDuplicate = checkIsDuplicateVarietyName(field, sowPlant);
  const name = (
    <InputOutlined
      label={t('jobs.sowPlant.variety')}
      placeholder={t('jobs.sowPlant.varietyPlaceholder')}
      value={sowPlant.newVarietyName}
      required
      invalid={isDuplicate}
      onChangeText={(newVarietyName) => onChange({ newVarietyName })}
      containerStyle={isBed ? styles.wide : styles.noGap}
    />
  );
  const warning = isDuplicate && (
    <AppText weight="bold" accessibilityRole="alert" style={styles.warning}>
      {t('jobs.sowPlant.varietyDuplicateWarning')}
    </AppText>
  );
  if (!isBed)
    return (
      <>
        {name}
        {warning}
      </>
    );
  return (
    <>
      <View style={styles.row}>
        <InputOutlined
          label={t('fields.meta.id')}
          value={sowPlant.newVarietyIdentifier}
          onChangeText={(newVarietyIdentifier) => onChange({ newVarietyIdentifier })}
          keyboardType="numbers-and-punctuation" // it may be called "A1"
          containerStyle={styles.short}
        />
        {name}
      </View>
      {warning}
      <View style={styles.row}>
        <NumberInput
          label={t('fields.meta.width', { unit })}
          initialValue={sowPlant.newVarietyWidth}
          onChangeNumber={(width) => onChange({ newVarietyWidth: width > 0 ? width : undefined })}
          containerStyle={styles.wide}
        />
        <NumberInput
          label={t('fields.meta.length', { unit })}
          initialValue={sowPlant.newVarietyLength}
          onChangeNumber={(length) => onChange({ newVarietyLength: length > 0 ? length : undefined })}
          containerStyle={styles.wide}
        />
      </View>
    </>
  );
}

function SeedAmount({ sowPlant: { seed }, onChange }: Omit<SeedsPlantsSectionProps, 'field'>) {
  const { t } = useIntl();
  const weight = useLocation().isImperialUnitSystem ? SowUnitEnum.LbsPerAcre : SowUnitEnum.KgPerHectare;
  return (
    <View style={styles.row}>
      <NumberInput
        label={t('jobs.sowPlant.amount')}
        placeholder="0"
        required
        initialValue={seed.amount}
        onChangeNumber={(amount) => onChange({ seed: { ...seed, amount: Math.max(0, amount) } })}
        containerStyle={styles.wide}
      />
      <AppPicker
        label={t('jobs.sowPlant.unit')}
        header={<OptionsHeader title={t('jobs.sowPlant.unit')} />}
        data={[weight, SowUnitEnum.Plants].map((unit) => ({ id: unit, value: t(`jobs.sowPlant.units.${unit}`) }))}
        value={seed.unit ?? ''}
        required
        onChange={(unit) => onChange({ seed: { ...seed, unit: unit as SowUnitEnum } })}
        keyboardAware
        containerStyle={styles.wide}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  inputs: { gap: 16 },
  noGap: { marginBottom: 0 },
  row: { flexDirection: 'row', gap: 12 },
  wide: { flex: 1, minWidth: 0 },
  short: { width: 88 },
  warning: { fontSize: 12, color: COLOR_ERROR },
});
