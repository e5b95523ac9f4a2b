import { useSave } from '@/core/graphql/useSave';
import { useDeleteJob } from '@/farm/jobs/changes';
import { useIntl } from '@/i18n';
import { askToConfirm } from '@/ui/askToConfirm';
import { useDropdownControls } from '@/ui/forms/dropdown/DropdownProvider';
import { DropdownTrigger } from '@/ui/forms/dropdown/DropdownTrigger';
import type { DropdownOption } from '@/ui/forms/dropdown/state';
import { useAppNavigation } from '@/ui/navigation';
import { COLOR_BLACK_87 } from '@/ui/theme';
import type { Rights } from './rights';

type JobMenuProps = {
  jobId: string;
  rights: Pick<Rights, 'canDuplicate' | 'canDelete'>;
  duplicate: () => void;
  /** Tells whether the job is still there. */
  readJob: () => Promise<object | null>;
};

export function JobMenu({ jobId, rights: { canDuplicate, canDelete }, duplicate, readJob }: JobMenuProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { hideDropdown } = useDropdownControls();
  const deleteJob = useDeleteJob();
  const { save } = useSave();
  if (!canDuplicate && !canDelete) return null;

  const remove = () =>
    save(
      () =>
        deleteJob({ jobId }).catch(async (error: unknown) => {
          // The answer to an earlier try may have been lost.
          if (await readJob()) throw error;
        }),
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
