import { StyleSheet, View } from 'react-native';
import { useLocation, useLocationPermissions } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { useProfile } from '@/core/profile';
import { JobTypeEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { firstLetterToUpperCase } from '@/lib/text';
import { useCurrentDate } from '@/lib/useCurrentDate';
import { useDayPattern } from '@/lib/useDayPattern';
import { CardEnd, CardLine, CardStatus, CardTitle, ListCard, type ListCardProps } from '@/ui/controls/ListCard';
import { UserPic } from '@/ui/people/UserPic';
import { COLOR_BLACK_60, COLOR_GREEN, COLOR_RED } from '@/ui/theme';
import { useIsNarrow } from '@/ui/windowSize';
import { getCardLines } from './cardLines';
import { useConsumptionValueFormatter } from './consumption';
import { JOB_TYPES } from './jobTypes';
import { JobTypeIcon } from './JobTypeIcon';
import { useAsLeft } from './presses';
import { ReviewStatusPick } from './ReviewStatusPick';
import { getJobDueDate, getRenderedJobStatus, jobStatusTranslates, RenderJobStatusEnum } from './status';

const STATUS_COLORS: Record<RenderJobStatusEnum, string> = {
  [RenderJobStatusEnum.Completed]: COLOR_GREEN,
  [RenderJobStatusEnum.InProgress]: '#1557bd',
  [RenderJobStatusEnum.Recommended]: '#7E57C2',
  [RenderJobStatusEnum.Overdue]: COLOR_RED,
  [RenderJobStatusEnum.Accepted]: COLOR_RED,
  [RenderJobStatusEnum.Declined]: COLOR_BLACK_60,
  [RenderJobStatusEnum.Draft]: COLOR_BLACK_60,
  [RenderJobStatusEnum.Todo]: COLOR_BLACK_60,
};

type ListedJob = Api.JobListFragment;

type JobItemProps = Omit<ListCardProps, 'onPress'> & {
  job: ListedJob;
  onSelect: (job: ListedJob) => void;
  /** For the list of one field, which says whose jobs these are */
  skipFields?: boolean;
};

/** One job in a list: when, what, with what, and how it stands */
export function JobItem({ job: held, onSelect, skipFields, style, ...rest }: JobItemProps) {
  const { t, format } = useIntl();
  const { id: userId } = useProfile();
  const { relation } = useLocation();
  const now = useCurrentDate();
  const { formatValue } = useConsumptionValueFormatter();

  const job = useAsLeft(held);
  const day = getJobDueDate(job);
  const pattern = useDayPattern(day, useIsNarrow() ? 'EEE, LLL d' : 'EEEE, LLL d');
  const status = getRenderedJobStatus(job, userId, relation, now);
  return (
    <ListCard testID="jobItem" {...rest} onPress={() => onSelect(job)} style={[styles.card, style]}>
      {job.jobType !== JobTypeEnum.Custom && <JobTypeIcon type={job.jobType} size={32} />}
      <View style={styles.lines}>
        <CardTitle>{format(day, pattern).split(' ').map(firstLetterToUpperCase).join(' ')}</CardTitle>
        {getCardLines(job, { t, formatValue, skipFields }).map((line, index) => (
          <CardLine key={index} numberOfLines={2}>
            {line}
          </CardLine>
        ))}
      </View>
      <CardEnd>
        <CardStatus color={STATUS_COLORS[status]}>{t(jobStatusTranslates[status])}</CardStatus>
        <People job={job} />
      </CardEnd>
    </ListCard>
  );
}

/** Who does it, and whether his advisor agrees. Crew and advisors know without it. */
function People({ job: { jobType, review, assignedAccount } }: Pick<JobItemProps, 'job'>) {
  const { canManageFarm } = useLocationPermissions();
  const isReviewer = review?.reviewer?.id === useProfile().id;
  const reviewStatus = JOB_TYPES[jobType].hasReview && (canManageFarm || isReviewer) ? review?.status : null;
  const assignee = canManageFarm ? assignedAccount : null;
  return (
    (reviewStatus || assignee) && (
      <View style={styles.people}>
        {reviewStatus && <ReviewStatusPick status={reviewStatus} isCircleIcon />}
        {assignee && <UserPic user={assignee} assignedAccountId={assignee.assignedAccountId} />}
      </View>
    )
  );
}

const styles = StyleSheet.create({
  card: { minHeight: 64 },
  lines: { flex: 1, gap: 2 },
  people: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
