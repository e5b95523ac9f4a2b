import { deleteLatest } from '@/core/graphql/changeLatest';
import { OvertakenError } from '@/core/graphql/useApiErrorHandler';
import { useSave } from '@/core/graphql/useSave';
import { JobStatusEnum } from '@/core/schema/enums';
import { useDeleteJob } from '../jobs/changes';
import type { Job } from '../jobs/data';
import { useIntl } from '@/i18n';
import { askToConfirm } from '@/ui/askToConfirm';
import { RecordMenu } from '@/ui/forms/dropdown/RecordMenu';
import { useAppNavigation } from '@/ui/navigation';

type JobMenuProps = {
  job: Job;
  rights: { canDuplicate: boolean; canDelete: boolean };
  duplicate: () => void;
  readJob: () => Promise<Job | null>;
};

export function JobMenu({ job, rights: { canDuplicate, canDelete }, duplicate, readJob }: JobMenuProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const deleteJob = useDeleteJob();
  const { save } = useSave();
  const remove = () =>
    save(
      () =>
        deleteLatest(readJob, (latest) => {
          // Whoever takes back a plan doesn't mean the record of a spraying, with the days on which its field is closed.
          if (latest.jobStatus === JobStatusEnum.Completed && job.jobStatus !== JobStatusEnum.Completed)
            throw new OvertakenError('errors.jobIsCompleted.message');
          return deleteJob({ jobId: job.id });
        }),
      'errors.deleteJob.message',
      () => navigation.goBack(),
    );
  return (
    <RecordMenu
      editLabel={t('labels.duplicate')}
      onEdit={canDuplicate ? duplicate : undefined}
      onDelete={canDelete ? () => askToConfirm('deleteJob', remove) : undefined}
    />
  );
}
