import { useIntl } from '@/i18n';
import { dateFromApiFormat } from '@/lib/dates';
import { showToast } from '@/ui/feedback/ToastLayer';
import { getTimeFormat } from '@/ui/timeFormat';

/** Says in passing whose hours were written, after the form has gone: "Clocked in at 07:00 · 30 members" */
export function useTellDone() {
  const { t, format } = useIntl();
  return (what: 'clockedIn' | 'clockedOut' | 'submitted', people: number, time: string) => {
    const text = t(`timesheets.done.${what}`, { time: format(dateFromApiFormat(time), getTimeFormat()) });
    showToast(people > 1 ? `${text} · ${t('countables.members', { count: people })}` : text);
  };
}
