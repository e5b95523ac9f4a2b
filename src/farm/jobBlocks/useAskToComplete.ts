import { useProfile } from '@/core/profile';
import { JobRunStatusEnum, JobStatusEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { dayFromApiFormat, DISPLAY_DATE_FORMAT, toDayKey } from '@/lib/dates';
import { getDayFormat, getNow } from '@/lib/farmCalendar';
import { showAlert } from '@/platform/alert';
import { formatUserName, type Person } from '@/ui/people/UserPic';
import type { RunStatusEntry } from '../jobs/track';

type Work = {
  dueDate?: string | null;
  jobStatus?: JobStatusEnum;
  assignedAccount?: (Partial<Person> & { assignedAccountId?: string | null }) | null;
};

/** Whether one of its drivers is at work right now */
const isBeingDone = (history: readonly RunStatusEntry[]): boolean =>
  [...new Map(history.map(({ runId, status }) => [runId, status])).values()].includes(JobRunStatusEnum.Running);

/**
 * Gives the function that goes on to complete a job. One press makes a record in the name of whoever does it, and closes its
 * fields: where it is hardly meant so, it says first what will happen. The user's own job of today is completed at once.
 * What was planned for an earlier day was hardly done only now, as its record would have it.
 */
export function useAskToComplete() {
  const { t, format } = useIntl();
  const userId = useProfile().id;

  const write = (day: string) => format(dayFromApiFormat(day), getDayFormat(DISPLAY_DATE_FORMAT));

  const getReason = (
    { dueDate, jobStatus, assignedAccount }: Work,
    history: readonly RunStatusEntry[],
    recordedOn?: string,
  ): string | undefined => {
    const { assignedAccountId, firstName, lastName, email } = assignedAccount ?? {};
    const name = formatUserName(firstName, lastName, email);
    if (isBeingDone(history)) return t('prompts.completeJob.running', { name });
    const today = toDayKey(getNow());
    const due = dueDate?.slice(0, 10) ?? today;
    const date =
      due < today && recordedOn === today ? t('prompts.completeJob.dated', { day: write(today) }) : undefined;
    const isDeclined = jobStatus === JobStatusEnum.Canceled;
    const isOfOther = assignedAccountId && assignedAccountId !== userId;
    if (!isOfOther && !isDeclined && !date && due <= today) return undefined;
    const text = t(isOfOther ? 'prompts.completeJob.ofOther' : 'prompts.completeJob.later', { day: write(due), name });
    return date ? `${text} ${date}` : text;
  };
  /** `recordedOn` is the day that the record of a job without any run will name. */
  return (job: Work, complete: () => void, history: readonly RunStatusEntry[] = [], recordedOn?: string): void => {
    const reason = job.jobStatus === JobStatusEnum.Completed ? undefined : getReason(job, history, recordedOn);
    if (!reason) return complete();
    showAlert(t('prompts.completeJob.title'), reason, [
      { text: t('labels.cancel'), style: 'cancel' },
      { text: t('prompts.completeJob.ok'), style: 'destructive', onPress: complete },
    ]);
  };
}
