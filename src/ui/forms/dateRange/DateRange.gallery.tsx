import { useState } from 'react';
import { View } from 'react-native';
import { DateRangeInput } from './DateRangeInput';
import { DateRangePicker } from './DateRangePicker';
import { FilterDateRange } from './FilterDateRange';

const seasons = {
  '2024/2025': { dateFrom: '2024-08-01', dateTo: '2025-07-31' },
  '2025/2026': { dateFrom: '2025-08-01', dateTo: '2026-07-31' },
};

function Input({ from = '2024-03-05', hint = '' }) {
  const [[dateFrom, dateTo], setDates] = useState([from, '2024-03-31']);
  return <DateRangeInput dateFrom={dateFrom} dateTo={dateTo} hint={hint} onChange={(...dates) => setDates(dates)} />;
}

export default {
  input: () => <Input hint="Date will only filter completed jobs at the moment" />,
  wrongOrder: () => <Input from="2024-04-01" />,
  chips: () => (
    <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 8 }}>
      <FilterDateRange />
      <FilterDateRange dateFrom="2024-03-05" dateTo="2024-03-31" />
      <FilterDateRange dateFrom="2024-03-05" dateTo="2024-03-31" disabled />
    </View>
  ),
  screen: () => (
    <DateRangePicker
      seasons={seasons}
      minimumDate="2024-03-05"
      onSave={(...range) => alert(range.join())}
      onClose={() => {}}
    />
  ),
};
