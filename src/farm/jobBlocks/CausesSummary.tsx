import { useIntl } from '@/i18n';
import { type SummaryProps, SummaryText, SummaryWrapper } from '@/ui/summary/SummaryWrapper';

/** What the job is done against */
export function CausesSummary({ causes, ...rest }: SummaryProps & { causes: readonly string[] }) {
  const { t } = useIntl();
  return (
    <SummaryWrapper label={t('jobs.cause')} {...rest}>
      <SummaryText>{causes.join(' + ')}</SummaryText>
    </SummaryWrapper>
  );
}
