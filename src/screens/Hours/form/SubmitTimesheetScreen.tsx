import type { ScreenProps } from '@/ui/navigation';
import { ClockOutForm } from './ClockOutForm';
import { NewTimesheetForm } from './NewTimesheetForm';

export function SubmitTimesheetScreen({ route }: ScreenProps<'SubmitTimesheet'>) {
  const { clockOutTimesheet, clockIns } = route.params ?? {};
  if (clockOutTimesheet) return <ClockOutForm clockIns={[clockOutTimesheet]} timesheet={clockOutTimesheet} />;
  return clockIns?.length ? <ClockOutForm clockIns={clockIns} /> : <NewTimesheetForm />;
}
