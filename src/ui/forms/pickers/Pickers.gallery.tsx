import { useRef, useState } from 'react';
import { View } from 'react-native';
import { LightButton } from '../../controls/buttons';
import { AppPicker, type AppPickerProps, type PickerHandle } from './AppPicker';
import { FilterPicker } from './FilterPicker';
import { OptionsHeader } from '../options/OptionsHeader';
import { OptionsSearchRow } from '../options/OptionsSearchRow';

const LONG_WORD = 'Pflanzenschutzmittelzulassungsnummernverzeichnis';
const crops = ['Apple', 'Pear', 'Plum', LONG_WORD].map((value) => ({ id: value.toLowerCase(), value }));
const causes = [
  { id: 'scab', value: 'Apple scab', secondaryText: 'Venturia inaequalis' },
  { id: 'moth', value: 'Codling moth', secondaryText: ['Cydia pomonella', 'Larvae in the fruit'] },
  { id: 'mildew', value: 'Powdery mildew', greyBecause: 'Not in this country' },
];
const thousands = Array.from({ length: 2000 }, (_, index) => ({
  id: String(index),
  value: `Entry ${index}`,
  secondaryText: index % 3 === 0 ? 'With a second line' : undefined,
}));

function Picker({ value: start, multipleValue: startIds, ...rest }: AppPickerProps) {
  const [value, setValue] = useState(start);
  const [ids, setIds] = useState(startIds ?? []);
  return (
    <AppPicker
      {...rest}
      value={rest.multiple ? ids[0] && 'value' : value}
      onChange={setValue}
      multipleValue={ids}
      onMultipleChange={setIds}
    />
  );
}

function SearchedPicker() {
  const [value, setValue] = useState('1500');
  const [query, setQuery] = useState('');
  const picker = useRef<PickerHandle>(null);
  return (
    <AppPicker
      ref={picker}
      label="Entry"
      data={thousands.filter((entry) => entry.value.toLowerCase().includes(query.toLowerCase()))}
      value={value}
      formatValue={(id) => `Entry ${id}`}
      onChange={setValue}
      autoScrollToIndex={Number(value)}
      keyboardAware
      onVisibilityChange={() => setQuery('')}
      emptyText="No such entry"
      header={
        <>
          <OptionsHeader title="2,000 entries">
            <LightButton onPress={() => picker.current?.hide()}>Add</LightButton>
          </OptionsHeader>
          <OptionsSearchRow value={query} onChangeText={setQuery} placeholder="Search entries" />
        </>
      }
    />
  );
}

function Filters() {
  const [crop, setCrop] = useState<string>();
  const [ids, setIds] = useState<string[]>([]);
  const [query, setQuery] = useState('');
  return (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8, padding: 16 }}>
      <FilterPicker
        title="Crop"
        placeholder="Crop"
        data={[{ id: '', value: 'All crops' }, ...crops]}
        value={crop}
        onChange={setCrop}
      />
      <FilterPicker
        title="Entries"
        placeholder="Entries"
        data={thousands.filter(({ value }) => value.includes(query))}
        multiple
        multipleValue={ids}
        onMultipleChange={setIds}
        searchValue={query}
        onSearchValue={setQuery}
        searchPlaceHolder="Search entries"
      />
      <FilterPicker title="Crop" placeholder="Crop" data={crops} value="plum" />
      <FilterPicker title="Crop" placeholder="Crop" data={crops} value={crops[3].id} />
    </View>
  );
}

export default {
  fields: () => (
    <View style={{ padding: 16 }}>
      <Picker label="Crop" data={crops} />
      <Picker label="Cause" data={causes} value="scab" header={<OptionsHeader title="Causes" />} />
      <Picker label="Crop" data={crops} placeholder="Choose a crop" required />
      <Picker label="Crop" data={crops} value={crops[3].id} />
      <Picker label="Causes" data={causes} multiple modalCheckBoxHandler={() => {}} modalCheckBoxValue />
      <Picker label="Several" data={crops} multiple multipleValue={crops.map(({ id }) => id)} />
      <Picker label="Loading" data={[]} loading />
      <Picker label="Disabled" data={crops} value="pear" disabled />
      <Picker label="Invalid" data={crops} value="pear" invalid hint="Not grown here" />
    </View>
  ),
  search: () => (
    <View style={{ padding: 16 }}>
      <SearchedPicker />
    </View>
  ),
  filters: Filters,
};
