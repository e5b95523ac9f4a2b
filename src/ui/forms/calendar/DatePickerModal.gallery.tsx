import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';
import { AppText } from '../../AppText';
import { AppButton } from '../../controls/buttons';
import { BottomDatePickerModal } from '../dateWheel/BottomDatePickerModal';
import { DateTimePickerModal } from '../dateWheel/DateTimePickerModal';
import { CalendarField } from './CalendarField';
import { DatePickerModal } from './DatePickerModal';
import { toDayKey } from '@/lib/dates';

type Controls = { visible: boolean; onRequestClose: () => void; onSubmit: (date: Date | string) => void };

function Picker({ children }: { children: (controls: Controls) => ReactNode }) {
  const [visible, setVisible] = useState(false);
  const [picked, setPicked] = useState('');
  useEffect(() => void setTimeout(() => setVisible(true)), []);
  const onRequestClose = () => setVisible(false);
  const onSubmit = (date: Date | string) => {
    setPicked(toDayKey(date));
    setVisible(false);
  };
  return (
    <View>
      <AppButton onPress={() => setVisible(true)}>Open</AppButton>
      <AppText testID="picked">{picked}</AppText>
      {children({ visible, onRequestClose, onSubmit })}
    </View>
  );
}

function Field() {
  const [day, setDay] = useState('2024-05-03');
  return <CalendarField label="Date" hint="dd/mm/yyyy" value={day} onChange={setDay} />;
}

export default {
  field: Field,
  calendar: () => (
    <Picker>
      {(controls) => (
        <DatePickerModal
          {...controls}
          calendarProps={{ inverted: true, disabledFrom: toDayKey(new Date()) }}
          renderFooter={(submit) => (
            <View style={{ padding: 16 }}>
              <AppButton onPress={submit}>Select</AppButton>
            </View>
          )}
        />
      )}
    </Picker>
  ),
  wheel: () => (
    <Picker>
      {(controls) => (
        <BottomDatePickerModal
          {...controls}
          datePickerProps={{ date: new Date(2024, 0, 31), maximumDate: new Date(2026, 4, 3) }}
        />
      )}
    </Picker>
  ),
  dateAndTime: () => (
    <Picker>
      {(controls) => (
        <DateTimePickerModal
          {...controls}
          title="Select start date & time"
          is24Hour={false}
          datePickerProps={{ date: new Date(2024, 0, 31, 14, 5), mode: 'datetime' }}
        />
      )}
    </Picker>
  ),
};
