import { endOfDay } from 'date-fns/endOfDay';
import { useLocation } from '@/core/currentFarm';
import { ConfigureJobDateModal } from '@/farm/jobBlocks/dates/ConfigureJobDateModal';
import { useJobStore } from '@/farm/jobDraft/store';
import type { JobDraft } from '@/farm/jobDraft/types';
import { JOB_TYPES } from '@/farm/jobs/jobTypes';
import { useIntl } from '@/i18n';
import { dateFromApiFormat, dateToApiFormat, dayFromApiFormat } from '@/lib/dates';
import { getNow } from '@/lib/farmCalendar';
import { DateTimePickerModal } from '@/ui/forms/dateWheel/DateTimePickerModal';
import { useModalControls } from '@/ui/overlays/useModalControls';
import { DateSummary, DateTimeSummary } from '@/ui/summary/DateSummary';
import { getStartOfWork } from '../date/logic';
import type { PreviewFacts } from './facts';

type PreviewDatesProps = Pick<PreviewFacts, 'isPastJob' | 'isFutureJob'> & {
  draft: JobDraft;
  today: string;
};

/** The day of the job and, unless it lies ahead, when the work began */
export function PreviewDates({ draft, today, isPastJob, isFutureJob }: PreviewDatesProps) {
  const { t, format } = useIntl();
  const { isImperialUnitSystem } = useLocation();
  const dayPicker = useModalControls();
  const startPicker = useModalControls();
  const { jobType, dueDate, startDate, movedFrom } = draft;
  const { hasStartTime } = JOB_TYPES[jobType];
  const start = startDate ? dateFromApiFormat(startDate) : undefined;

  const setDay = (day: string) => {
    if (day === dueDate) return;
    useJobStore.getState().setDueDate(day);
    useJobStore.getState().setStartDate(getStartOfWork(jobType, day, getNow()));
  };
  const setStart = (moment: Date) => {
    useJobStore.getState().setStartDate(dateToApiFormat(moment), true);
    startPicker.close();
  };
  return (
    <>
      <DateSummary
        label={t(!hasStartTime && isPastJob ? 'jobs.jobSummary.completed' : 'jobs.jobSummary.scheduled')}
        date={dueDate}
        helperText={movedFrom && t('jobs.preview.movedFrom', { day: format(dayFromApiFormat(movedFrom), 'd MMMM') })}
        onEdit={dayPicker.open}
        testID="dueDateSummary"
      />
      <ConfigureJobDateModal
        visible={dayPicker.visible}
        onRequestClose={dayPicker.close}
        date={dueDate}
        jobType={jobType}
        onSave={setDay}
      />
      {hasStartTime && !isFutureJob && (
        <>
          <DateTimeSummary
            label={t('jobs.jobSummary.startDate')}
            date={start}
            onEdit={startPicker.open}
            testID="startDateSummary"
          />
          <DateTimePickerModal
            visible={startPicker.visible}
            onRequestClose={startPicker.close}
            title={t('jobs.jobSummary.selectStartDate')}
            is24Hour={!isImperialUnitSystem}
            datePickerProps={{ date: start, mode: 'datetime', maximumDate: endOfDay(dayFromApiFormat(today)) }}
            onSubmit={setStart}
          />
        </>
      )}
    </>
  );
}
