import { StyleSheet, View } from 'react-native';
import { ProductUnitPicker } from '@/farm/products/ProductUnitPicker';
import { isLimitFor } from '@/farm/products/units';
import { useIntl, type TextKey } from '@/i18n';
import { choiceField, emptied, isFilled, textField } from '@/ui/forms/record/form';
import { FormSection } from '@/ui/forms/record/FormSection';
import { NumberField } from '@/ui/forms/record/NumberField';
import { sideBySide } from '@/ui/forms/record/sideBySide';
import { CloseIcon } from '@/ui/icons';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable } from '@/ui/touch/Touchable';
import { findMissing } from './logic';
import type { TreatmentSectionProps } from './section';

/** How often, and how much at most */
export function ApplicationRequirements({ form, isOfficial }: TreatmentSectionProps) {
  const { t } = useIntl();
  return (
    <FormSection
      title="treatments.createTreatment.applicationRequirements.title"
      form={form}
      names={[
        'maxApplicationsVegetation',
        // Products of partners bring these two. No input shows them, and yet they warn.
        'maxApplicationsCategory',
        'maxApplicationsCause',
        'maxVolumePerSeason',
        'maxVolumePerSeasonUnit',
        'maxVolume',
        'maxVolumeUnit',
        'applicationInterval',
      ]}
      canRemove={!isOfficial}
    >
      <NumberField
        {...textField(form, 'maxApplicationsVegetation')}
        whole
        disabled={isOfficial}
        label={t('treatments.createTreatment.applicationRequirements.maxApplications')}
        hint={t('treatments.createTreatment.applicationRequirements.maxApplicationsHint')}
      />
      <VolumeLimit
        form={form}
        isOfficial={isOfficial}
        volume="maxVolumePerSeason"
        unit="maxVolumePerSeasonUnit"
        label="treatments.createTreatment.applicationRequirements.maxVolumePerSeason"
        hint="treatments.createTreatment.applicationRequirements.maxVolumePerSeasonHint"
      />
      <VolumeLimit
        form={form}
        isOfficial={isOfficial}
        volume="maxVolume"
        unit="maxVolumeUnit"
        label="treatments.createTreatment.applicationRequirements.maxVolume"
        hint="treatments.createTreatment.applicationRequirements.maxVolumeHint"
      />
      <NumberField
        {...textField(form, 'applicationInterval')}
        whole
        disabled={isOfficial}
        label={t('treatments.createTreatment.applicationRequirements.applicationInterval')}
        hint={t('treatments.createTreatment.applicationRequirements.applicationIntervalHint')}
      />
    </FormSection>
  );
}

type VolumeLimitProps = TreatmentSectionProps & {
  volume: 'maxVolume' | 'maxVolumePerSeason';
  unit: 'maxVolumeUnit' | 'maxVolumePerSeasonUnit';
  label: TextKey;
  hint: TextKey;
};

/** A volume and its unit, at first that of the rate. One without the other is marked, and a unit that no rate is held against. */
function VolumeLimit({ form, isOfficial, volume, unit, label, hint }: VolumeLimitProps) {
  const { t } = useIntl();
  const missing = findMissing(form.values);
  const hasVolume = isFilled(form.values[volume]);
  const hasUnit = isFilled(form.values[unit]);
  const { unit: rateUnit, [unit]: limitUnit } = form.values;
  const isOfNoUse = !!rateUnit && !!limitUnit && !isLimitFor(limitUnit, rateUnit);
  return (
    <View style={sideBySide.row}>
      <NumberField
        {...textField(form, volume)}
        onChangeText={(text) => form.change({ [volume]: text, ...(text && !hasUnit && { [unit]: rateUnit }) })}
        invalid={missing[volume]}
        label={t(label)}
        hint={t(hint)}
        containerStyle={sideBySide.long}
      />
      <ProductUnitPicker
        {...choiceField(form, unit)}
        invalid={missing[unit] || (hasVolume && isOfNoUse)}
        label={t('products.form.unit')}
        containerStyle={sideBySide.long}
      />
      {(hasVolume || hasUnit) && !isOfficial && (
        <Touchable
          accessibilityLabel={`${t('labels.delete')} ${t(label)}`}
          hitSlop={hitSlop(16)}
          onPress={() => form.change(emptied([volume, unit]))}
          style={styles.clear}
        >
          <CloseIcon width={10} height={10} color={COLOR_BLACK_60} />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  clear: { justifyContent: 'center', height: 48 },
});
