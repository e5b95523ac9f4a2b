import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { AppText } from '../../AppText';
import { FieldWrapper } from '../fields/FieldWrapper';
import { FormFooter } from '../fields/FormFooter';
import { makeSearchableList } from '../itemList/items';
import { AutocompletableField } from './AutocompletableField';
import { AutocompletableFieldProvider } from './AutocompletableFieldProvider';
import { AutocompletableOptions } from './AutocompletableOptions';
import { MultiSelectField } from './MultiSelectField';
import { SelectField } from './SelectField';

const LONG_WORD = 'Pflanzenschutzmittelzulassungsnummernverzeichnis';
const crops = makeSearchableList([
  ...['Apple', 'Apricot', 'Pear', LONG_WORD].map((value) => ({ key: value.toUpperCase(), value })),
  ...Array.from({ length: 2000 }, (_, index) => ({ key: `C${index}`, value: `Crop ${index}` })),
]);
const nameOf = (key: string) => crops.find((crop) => crop.key === key)?.value ?? key;

function Form() {
  const scroll = useRef<ScrollView>(null);
  const [name, setName] = useState('');
  const [crop, setCrop] = useState('');
  const [strict, setStrict] = useState('PEAR');
  const [several, setSeveral] = useState(['APPLE', 'Own crop', 'PFLANZENSCHUTZMITTELZULASSUNGSNUMMERNVERZEICHNIS']);
  return (
    <ScrollView ref={scroll} keyboardShouldPersistTaps="handled" style={{ height: 844 }}>
      <FieldWrapper label="Name" helperText="As on the label">
        <AutocompletableField id="name" value={name} onSelect={(key) => setName(nameOf(key))} data={crops} />
      </FieldWrapper>
      <FieldWrapper label="Crop" optional>
        <SelectField id="crop" value={crop} onSelect={setCrop} data={crops} placeholder="Pick or type" />
      </FieldWrapper>
      <FieldWrapper label="Listed crop">
        <SelectField id="strict" value={strict} onSelect={setStrict} data={crops} forceMatch />
      </FieldWrapper>
      <FieldWrapper label="Several">
        <MultiSelectField
          id="several"
          values={several}
          onSelect={(value) => setSeveral([...several, value])}
          onDeselect={(value) => setSeveral(several.filter((held) => held !== value))}
          valueFormatter={nameOf}
          data={crops}
        />
      </FieldWrapper>
      <AppText testID="values">{JSON.stringify({ name, crop, strict, several })}</AppText>
      {['name', 'crop', 'strict', 'several'].map((id) => (
        <AutocompletableOptions key={id} id={id} scrollViewRef={scroll} />
      ))}
      <View style={{ height: 300 }} />
      <FormFooter>
        <AppText>Footer</AppText>
      </FormFooter>
    </ScrollView>
  );
}

export default {
  form: () => (
    <AutocompletableFieldProvider>
      <Form />
    </AutocompletableFieldProvider>
  ),
};
