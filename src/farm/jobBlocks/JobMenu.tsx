import { changeLatest } from '@/core/graphql/changeLatest';
import { OvertakenError } from '@/core/graphql/useApiErrorHandler';
import { useSave } from '@/core/graphql/useSave';
import { JobStatusEnum } from '@/core/schema/enums';
import { useDeleteJob } from '../jobs/changes';
import type { Job } from '../jobs/data';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { askToConfirm } from '@/ui/askToConfirm';
import { useDropdownControls } from '@/ui/forms/dropdown/DropdownProvider';
import { DropdownTrigger } from '@/ui/forms/dropdown/DropdownTrigger';
import type { DropdownOption } from '@/ui/forms/dropdown/state';
import { useAppNavigation } from '@/ui/navigation';
import { COLOR_BLACK_87 } from '@/ui/theme';

type JobMenuProps = {
  job: Job;
  rights: { canDuplicate: boolean; canDelete: boolean };
  duplicate: () => void;
  readJob: () => Promise<Job | null>;
};

export function JobMenu({ job, rights: { canDuplicate, canDelete }, duplicate, readJob }: JobMenuProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { hideDropdown } = useDropdownControls();
  const deleteJob = useDeleteJob();
  const { save } = useSave();
  if (!canDuplicate && !canDelete) return null;

  const remove = () =>
    save(
      () =>
        changeLatest(
          readJob,
          async (latest) => {
            // Whoever takes back a plan doesn't mean the record of a spraying, with the days on which its field is closed.
            if (latest.jobStatus === JobStatusEnum.Completed && job.jobStatus !== JobStatusEnum.Completed)
              throw new OvertakenError('errors.jobIsCompleted.message');
            await deleteJob({ jobId: job.id });
          },
          noop, // somebody else was faster, or the answer to an earlier try was lost
        ),
      'errors.deleteJob.message',
      () => navigation.goBack(),
    );
  const run = (action: () => void) => () => {
    hideDropdown();
    action();
  };
  const options: DropdownOption[] = [
    ...(canDuplicate ? [{ label: t('labels.duplicate'), pressHandler: run(duplicate) }] : []),
    ...(canDuplicate && canDelete ? [{ divider: true }] : []),
    ...(canDelete
      ? [
          {
            label: t('labels.delete'),
            style: 'danger' as const,
            pressHandler: run(() => askToConfirm('deleteJob', remove)),
          },
        ]
      : []),
  ];
  return <DropdownTrigger options={options} iconColors={[COLOR_BLACK_87, COLOR_BLACK_87]} />;
}
