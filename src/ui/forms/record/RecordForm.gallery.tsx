import { useState } from 'react';
import { View } from 'react-native';
import { InputOutlined } from '../inputs/InputOutlined';
import { ChoiceChip } from './ChoiceChip';
import { DayField } from './DayField';
import { choiceField, textField } from './form';
import { FormSection } from './FormSection';
import { NumberField } from './NumberField';
import { OptionalDetails } from './OptionalDetails';
import { SectionTitle } from './SectionTitle';
import { sideBySide } from './sideBySide';

type Values = { name?: string; isOrganic?: boolean; amount?: string; price?: string; boughtAt?: string };

/** The parts of a form, and how they share its values */
function RecordForm({ filled = false }: { filled?: boolean }) {
  const [values, setValues] = useState<Values>(
    filled ? { name: 'Compost', amount: '2,5', boughtAt: '2027-05-03' } : {},
  );
  const change = (changes: Partial<Values>) => setValues({ ...values, ...changes });
  const form = { values, change };
  return (
    <View style={{ padding: 16 }}>
      <InputOutlined label="Name" {...textField(form, 'name')} />
      <SectionTitle title="labels.details" note="filters.date.placeholder" line />
      <View style={sideBySide.row}>
        {[true, false].map((isOrganic) => (
          <ChoiceChip
            key={String(isOrganic)}
            label={isOrganic ? 'Organic' : 'Conventional'}
            isSelected={values.isOrganic === isOrganic}
            onPress={() => change({ isOrganic })}
          />
        ))}
      </View>
      <FormSection title="filters.date.placeholder" form={form} names={['amount', 'price', 'boughtAt']}>
        <View style={sideBySide.row}>
          <NumberField label="Amount" {...textField(form, 'amount')} containerStyle={sideBySide.short} />
          <NumberField label="Price" {...textField(form, 'price')} containerStyle={sideBySide.long} />
        </View>
        <DayField label="Bought" {...choiceField(form, 'boughtAt')} />
      </FormSection>
      <OptionalDetails>
        <InputOutlined label="Comment" />
      </OptionalDetails>
    </View>
  );
}

export default { empty: () => <RecordForm />, filled: () => <RecordForm filled /> };
