import { useState } from 'react';
import { View } from 'react-native';
import { AppText } from '../../AppText';
import { InputOutlined, type InputOutlinedProps } from './InputOutlined';
import { InputOutlinedButton } from './InputOutlinedButton';

const LONG_WORD = 'Pflanzenschutzmittelzulassungsnummer';

function Field({ value: start = '', ...rest }: InputOutlinedProps) {
  const [value, setValue] = useState(start);
  return <InputOutlined {...rest} value={value} onChangeText={setValue} />;
}

export default {
  states: () => (
    <>
      <Field label="Name" placeholder="As on the label" />
      <Field label="Name" value="Golden Delicious" hint="Shown in all lists" />
      <Field placeholder="Without a label" />
      <Field label="Area" required keyboardType="numeric" append={<AppText>ha</AppText>} />
      <Field label="Area" value="abc" invalid hint="Enter a number" />
      <Field label="Area" value="" invalid warning />
      <Field label="Area" value="12.5" disabled hint="Calculated" />
      <Field label="Dense" dense />
      <Field label="Dense" dense value="40" />
      <Field label="Comment" multiline value={'First line\nSecond line\nThird line'} />
    </>
  ),
  buttons: () => (
    <>
      <InputOutlinedButton label="Date" placeholder="Choose a day" />
      <InputOutlinedButton label="Date" value="24 December 2026" />
      <InputOutlinedButton label="Date" value="24 December 2026" disabled />
    </>
  ),
  'long German words': () => (
    <>
      <Field label={LONG_WORD} />
      <Field label={LONG_WORD} value="024123-00" />
      <View style={{ flexDirection: 'row', gap: 8 }}>
        <Field label={LONG_WORD} containerStyle={{ flex: 1 }} />
        <Field label={LONG_WORD} value="024123-00" containerStyle={{ flex: 1 }} append={<AppText>kg/ha</AppText>} />
      </View>
    </>
  ),
};
