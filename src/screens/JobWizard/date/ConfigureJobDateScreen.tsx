import { useState } from 'react';
import { useUserData } from '@/core/currentFarm';
import { JobTypeEnum } from '@/core/schema/enums';
import { MONTHS_BACK } from '@/farm/jobBlocks/dates/calendarLimits';
import { useJobStore } from '@/farm/jobDraft/store';
import { useFieldJobsForSowPlant } from '@/farm/jobs/fieldJobs';
import { isPlannedAhead, JOB_TYPES } from '@/farm/jobs/jobTypes';
import { getMinDateForSowPlant } from '@/farm/jobs/sowPlantDates';
import { useIntl } from '@/i18n';
import { getNow } from '@/lib/farmCalendar';
import { useCurrentDay } from '@/platform/appState/useCurrentDay';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { Calendar } from '@/ui/forms/calendar/Calendar';
import { useCalendarStoreState } from '@/ui/forms/calendar/useCalendarState';
import { useEditor, WizardStep } from '../WizardStep';
import { getStartOfWork } from './logic';

/** The first day that can be chosen: advisors and those who mark places plan ahead, and nobody sows before the last work. */
function useFirstDay(jobType: JobTypeEnum, today: string) {
  const { isAdvisor } = useUserData();
  const isSowing = jobType === JobTypeEnum.SowPlant;
  const [fieldId] = useState(() => useJobStore.getState().fields[0]?.id);
  const { jobs, loading, error } = useFieldJobsForSowPlant(isSowing ? fieldId : undefined);
  if (isSowing)
    return {
      firstDay: error ? undefined : getMinDateForSowPlant(jobs),
      looksBack: true,
      loading: loading && !jobs.length,
    };
  const isAhead = isPlannedAhead(jobType, isAdvisor);
  return { firstDay: isAhead ? today : undefined, looksBack: !isAhead, loading: false };
}

/** The day of the job. One that is past registers work that was done. */
export function ConfigureJobDateScreen() {
  const { t } = useIntl();
  const { isAdvisor } = useUserData();
  const [{ jobType }] = useState(useJobStore.getState);
  const today = useCurrentDay(0);
  const { firstDay, looksBack, loading } = useFirstDay(jobType, today);
  const isRecommended = isAdvisor && JOB_TYPES[jobType].isRecommended;
  return (
    <WizardStep
      title={t(isRecommended ? 'jobs.configureJobDate.recommendTitle' : 'jobs.configureJobDate.newTitle')}
      subtitle={t('jobs.configureJobDate.newSubtitle')}
      editor={NO_EDITOR}
      confirm={loading ? undefined : () => undefined}
      hasOwnScroll
    >
      {loading ? (
        <ScreenLoader />
      ) : (
        <DayCalendar key={today} jobType={jobType} firstDay={firstDay} monthsBack={looksBack ? MONTHS_BACK : 0} />
      )}
    </WizardStep>
  );
}

/** The preview changes dates in a dialog of its own. */
const NO_EDITOR: ReturnType<typeof useEditor> = { isEditing: false, onEdit: undefined };

type DayCalendarProps = { jobType: JobTypeEnum; firstDay: string | undefined; monthsBack: number };

function DayCalendar({ jobType, firstDay, monthsBack }: DayCalendarProps) {
  const setDay = (day: string) => {
    const { dueDate, startDate, setDueDate, setStartDate } = useJobStore.getState();
    setDueDate(day);
    // The calendar tells its first day, too: a start that was chosen in the preview holds as long as the day does.
    if (day !== dueDate || !startDate) setStartDate(getStartOfWork(jobType, day, getNow()));
  };
  const [preselected] = useState(() => {
    const { dueDate } = useJobStore.getState();
    // A field may be ploughed and sown on one day: today stays, though no earlier day can be chosen than tomorrow.
    const isTooEarly = jobType !== JobTypeEnum.SowPlant && firstDay && dueDate < firstDay;
    return isTooEarly ? firstDay : dueDate;
  });
  const [, calendar] = useCalendarStoreState(preselected, setDay);
  return <Calendar {...calendar} disabledTo={firstDay} displayMonthsBefore={monthsBack} />;
}
