import DateTimePicker from '@react-native-community/datetimepicker';
import type { DateWheelProps } from './DateWheel';

export const DateWheel = ({ date, onDateChange, ...rest }: DateWheelProps) => (
  <DateTimePicker
    display="spinner"
    mode="date"
    themeVariant="light"
    value={date}
    onValueChange={(_, picked) => onDateChange(picked)}
    {...rest}
  />
);
