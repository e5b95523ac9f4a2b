import DateTimePicker from '@react-native-community/datetimepicker';
import { getFarmZone, onFarm } from '@/lib/farmCalendar';
import type { DateWheelProps } from './DateWheel';

export const DateWheel = ({ date, onDateChange, ...rest }: DateWheelProps) => (
  <DateTimePicker
    display="spinner"
    mode="date"
    themeVariant="light"
    value={date}
    timeZoneName={getFarmZone()}
    onValueChange={(_, picked) => onDateChange(onFarm(picked))}
    {...rest}
  />
);
