import type { ComponentProps, ReactNode } from 'react';
import { FieldsPicker } from '@/farm/fieldPicker/FieldsPicker';
import { useFieldsData } from '@/farm/fields/data';
import type { Timesheet } from '@/farm/timesheets/data';
import { getNow } from '@/lib/farmCalendar';
import { toggleWorkLog, type WorkLogChoice } from '@/farm/timesheets/workLogs';
import { useIntl } from '@/i18n';
import { toDayKey } from '@/lib/dates';
import { FormScreen } from '@/ui/FormScreen';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import { type Form, textField } from '@/ui/forms/record/form';
import { ClockNotice } from '../ClockNotice';
import { DayPicker } from './DayPicker';
import type { WorkDraft } from './inputs';
import { moveTimes } from './times';
import type { useWorkLogs } from './useWorkLogs';
import { WorkDuration } from './WorkDuration';
import { WorkLogPicker } from './WorkLogPicker';

type TimesheetFormProps = Pick<ComponentProps<typeof FormScreen>, 'title' | 'action' | 'modal'> & {
  day: string;
  /** Without it the day is as it is. */
  setDay?: (day: string) => void;
  form: Form<WorkDraft>;
  work: ReturnType<typeof useWorkLogs>;
  setWorkLogs: (choice: WorkLogChoice | undefined) => void;
  edited?: Timesheet;
  /** Somebody has begun after the end. */
  isEndTooEarly?: boolean;
  /** Whose hours they are */
  people: ReactNode;
};

/** The one form for hours: new ones, those of whoever clocks out, and corrected ones */
export function TimesheetForm({
  day,
  setDay,
  form,
  work,
  setWorkLogs,
  edited,
  isEndTooEarly,
  people,
  ...frame
}: TimesheetFormProps) {
  const { t } = useIntl();
  const { values, change } = form;
  const { fieldIds, areFieldsGone } = values;
  const { fieldMap } = useFieldsData();
  const unnamed = fieldIds.filter((id) => !fieldMap[id]); // deleted ones are charged all the same
  const moveTo = (picked: string) => {
    if (picked === day) return;
    change(moveTimes(values, picked, getNow()));
    setWorkLogs(undefined); // other jobs were done that day
    setDay?.(toDayKey(picked));
  };
  return (
    <FormScreen {...frame}>
      <ClockNotice />
      <DayPicker day={day} onChange={moveTo} disabled={!setDay} edited={edited} />
      <WorkDuration day={day} times={values} onChange={change} allowNextDay={!edited} invalid={isEndTooEarly} />
      {people}
      <WorkLogPicker {...work} onToggle={(id) => setWorkLogs(toggleWorkLog(work.options, work.chosen, id))} />
      <FieldsPicker
        label={t('timesheets.submitTimesheet.fieldPicker.title')}
        hint={fieldIds.length > 1 ? t('timesheets.submitTimesheet.fieldPicker.hint') : undefined}
        fields={fieldIds.map((id) => fieldMap[id] ?? { id })}
        optional={areFieldsGone}
        onChange={(fields) => change({ fieldIds: [...fields.map(({ id }) => id), ...unnamed] })}
      />
      <InputOutlined multiline label={t('timesheets.clockIn.comment')} {...textField(form, 'comment')} />
    </FormScreen>
  );
}
