import { StyleSheet, View } from 'react-native';
import { useLocation, useWeightFormatter } from '@/core/currentFarm';
import { getCountingMode } from '@/farm/harvests/amounts';
import { HarvestBoxPicker } from '@/farm/harvests/boxes/HarvestBoxPicker';
import { getBoxSizeUnits, toHarvestBox } from '@/farm/harvests/boxes/logic';
import type { AmountCheck } from '@/farm/sales/amounts';
import { useIntl } from '@/i18n';
import { dropZeros } from '@/lib/numbers';
import type { InputHelper } from '@/ui/forms/inputs/InputHelper';
import { type Form, textField } from '@/ui/forms/record/form';
import { NumberField } from '@/ui/forms/record/NumberField';
import { sideBySide } from '@/ui/forms/record/sideBySide';
import { findMissing, type SaleDraft } from './draft';

/** Weights from here on are written in tons. */
const TONS_FROM_KG = 1100;

/** What is wrong with the amount, or what is left after the sale */
function useCheckHint({ problem, left }: AmountCheck, countInPieces: boolean): string | undefined {
  const { t } = useIntl();
  const formatWeight = useWeightFormatter({ limitKg: TONS_FROM_KG });
  if (problem) return t(`sales.registerSale.${problem}`);
  if (left === undefined) return undefined;
  const amount = countInPieces ? t('countables.pieces', { count: left }) : formatWeight(left);
  return t('sales.registerSale.remainingAmountHint', { amount });
}

type AmountProps = {
  form: Form<SaleDraft>;
  inputProps: ReturnType<InputHelper['getInputProps']>;
  check: AmountCheck;
};

/** How much is sold, as the counting unit asks for it */
export function Amount({ form, inputProps, check }: AmountProps) {
  const { t } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const { values, change } = form;
  const { countInBoxes, countInPieces } = getCountingMode(values.countingUnit);
  const hint = useCheckHint(check, countInPieces);
  const invalid = !!check.problem;
  const missing = findMissing(values);
  if (countInBoxes)
    return (
      <View style={sideBySide.row}>
        <HarvestBoxPicker
          label={t('harvest.registerHarvest.box')}
          value={values.box}
          warning={missing.box}
          onChange={(box) => change({ box: toHarvestBox(box) })}
          containerStyle={styles.box}
        />
        <NumberField
          {...inputProps}
          label={t('harvest.registerHarvest.amount')}
          hint={hint}
          invalid={invalid}
          {...textField(form, 'boxCount')}
          warning={missing.amount}
          containerStyle={sideBySide.short}
        />
      </View>
    );
  if (countInPieces)
    return (
      <NumberField
        {...inputProps}
        whole
        label={t('sales.registerSale.piecesCount')}
        hint={hint ?? t('sales.registerSale.piecesHint')}
        invalid={invalid}
        value={values.pieces}
        onChangeText={(text) => change({ pieces: dropZeros(text, values.pieces) })}
        warning={missing.amount}
      />
    );
  return (
    <NumberField
      {...inputProps}
      label={t('sales.registerSale.amount', { unit: t(`units.${getBoxSizeUnits(isImperialUnitSystem)}`) })}
      hint={hint}
      invalid={invalid}
      {...textField(form, 'weight')}
      warning={missing.amount}
    />
  );
}

/** Room for the name of a box and what it holds: cut off, "Crate (12" could be anything. */
const styles = StyleSheet.create({ box: { flexGrow: 4, flexBasis: 200 } });
