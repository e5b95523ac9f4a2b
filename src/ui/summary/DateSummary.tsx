import { useIntl } from '@/i18n';
import { parseDateText } from '@/lib/dates';
import { type SummaryProps, SummaryText, SummaryWrapper } from './SummaryWrapper';

type When = Date | string;
const toDate = (when: When) => (typeof when === 'string' ? parseDateText(when) : when);

/** A day */
export function DateSummary({ date, ...rest }: SummaryProps & { date: When }) {
  const { format } = useIntl();
  return (
    <SummaryWrapper {...rest}>
      <SummaryText>{format(toDate(date), 'dd MMMM yyyy')}</SummaryText>
    </SummaryWrapper>
  );
}

type DateTimeSummaryProps = SummaryProps & {
  date?: When | null;
  /** In place of "Not set" */
  placeholder?: string;
};

export function DateTimeSummary({ date, placeholder, ...rest }: DateTimeSummaryProps) {
  const { t, format } = useIntl();
  return (
    <SummaryWrapper {...rest}>
      <SummaryText>
        {date ? format(toDate(date), 'dd MMMM yyyy, HH:mm') : (placeholder ?? t('jobs.jobSummary.notSet'))}
      </SummaryText>
    </SummaryWrapper>
  );
}
