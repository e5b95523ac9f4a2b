import { addDays } from 'date-fns/addDays';
import { useState } from 'react';
import { View } from 'react-native';
import { AppText } from '../../AppText';
import { Calendar } from './Calendar';
import { toDayKey } from '@/lib/dates';
import type { DateSelection } from './months';

const dayFromNow = (days: number) => toDayKey(addDays(new Date(), days));

function Range() {
  const [dates, setDates] = useState<DateSelection>();
  return (
    <View style={{ height: 640 }}>
      <Calendar
        range
        onDatesChange={setDates}
        initialDates={{ startDate: dayFromNow(-4), endDate: dayFromNow(1) }}
        displayMonthsBefore={3}
        disabledFrom={dayFromNow(6)}
        markedDates={[-9, -4, -2, 3, 8].map(dayFromNow)}
      />
      <AppText>
        {dates?.startDate} to {dates?.endDate}
      </AppText>
    </View>
  );
}

export default {
  range: Range,
  backInTime: () => (
    <View style={{ height: 640 }}>
      <Calendar inverted onDatesChange={() => {}} disabledFrom={dayFromNow(0)} />
    </View>
  ),
};
