import { NavigationContainer } from '@react-navigation/native';
import { useState } from 'react';
import { noop } from '@/lib/values';
import { TextFilter } from '../search/TextFilter';
import { ChoiceFilter } from './ChoiceFilter';
import { DaysFilter } from './DaysFilter';
import { FilterBar } from './FilterBar';

const varieties = ['Gala', 'Jonagold', 'Rheinischer Krummstiel'].map((name) => ({ id: name, value: name }));

function Filters({ chosen }: { chosen?: string }) {
  const [variety, setVariety] = useState(chosen);
  return (
    <NavigationContainer>
      <FilterBar>
        <ChoiceFilter
          placeholder="filters.variety.placeholder"
          all="filters.variety.allVarieties"
          options={varieties}
          value={variety}
          onChange={setVariety}
        />
        <DaysFilter disabled onChange={noop} />
        <DaysFilter disabled dateFrom="2027-05-03" dateTo="2027-05-09" onChange={noop} />
        <TextFilter placeholder="Name" onChange={noop} />
      </FilterBar>
    </NavigationContainer>
  );
}

export default { all: () => <Filters />, chosen: () => <Filters chosen="Rheinischer Krummstiel" /> };
