import { useProfile } from '@/core/profile';
import { useIntl } from '@/i18n';
import { ChatComment } from '@/ui/people/comments';
import { type SummaryProps, SummaryText, SummaryWrapper } from '@/ui/summary/SummaryWrapper';

/** The comment that the job will begin with */
export function NewNoteSummary({ comment, ...rest }: SummaryProps & { comment: string }) {
  const { t } = useIntl();
  const profile = useProfile();
  return (
    <SummaryWrapper label={t('jobs.comment')} {...rest}>
      {comment ? (
        <ChatComment author={profile} currentUserId={profile.id} text={comment} linkedToNext={false} />
      ) : (
        <SummaryText>{t('jobs.jobSummary.noData')}</SummaryText>
      )}
    </SummaryWrapper>
  );
}
