import { View } from 'react-native';
import { HarvestUnitEnum } from '@/core/schema/enums';
import { getCountingMode } from '@/farm/harvests/amounts';
import { HarvestBoxPicker } from '@/farm/harvests/boxes/HarvestBoxPicker';
import { toHarvestBox } from '@/farm/harvests/boxes/logic';
import { useIntl } from '@/i18n';
import { dropZeros } from '@/lib/numbers';
import type { InputHelper } from '@/ui/forms/inputs/InputHelper';
import { type Form, textField } from '@/ui/forms/record/form';
import { NumberField } from '@/ui/forms/record/NumberField';
import { sideBySide } from '@/ui/forms/record/sideBySide';
import { findMissing, type HarvestDraft } from './draft';

type AmountProps = { form: Form<HarvestDraft>; inputProps: ReturnType<InputHelper['getInputProps']> };

/** How much was picked, as the counting unit asks for it */
export function Amount({ form, inputProps }: AmountProps) {
  const { t } = useIntl();
  const { values, change } = form;
  const { box, pieces, weight } = values;
  const missing = findMissing(values);
  const { countInBoxes, countInPieces } = getCountingMode(values.countingUnit);
  if (countInBoxes)
    return (
      <View style={sideBySide.row}>
        <HarvestBoxPicker
          label={t('harvest.registerHarvest.box')}
          value={box}
          warning={missing.box}
          onChange={(chosen) => change({ box: toHarvestBox(chosen) })}
          containerStyle={sideBySide.unit}
        />
        <NumberField
          {...inputProps}
          label={t('harvest.registerHarvest.amount')}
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
        label={t('harvest.registerHarvest.piecesCount')}
        hint={t('harvest.registerHarvest.piecesHint')}
        value={pieces}
        onChangeText={(text) => change({ pieces: dropZeros(text, pieces) })}
        warning={missing.amount}
      />
    );
  return (
    <NumberField
      {...inputProps}
      label={t('harvest.registerHarvest.amount')}
      hint={t(weight.unit === HarvestUnitEnum.Pound ? 'units.lbsFull' : 'units.kgFull')}
      value={weight.text}
      warning={missing.amount}
      onChangeText={(text) => change({ weight: { ...weight, text } })}
    />
  );
}
