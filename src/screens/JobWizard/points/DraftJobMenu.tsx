import { useSave } from '@/core/graphql/useSave';
import { useDeleteJob } from '@/farm/jobs/changes';
import { useIntl } from '@/i18n';
import { askToConfirm } from '@/ui/askToConfirm';
import { useDropdownControls } from '@/ui/forms/dropdown/DropdownProvider';
import { DropdownTrigger } from '@/ui/forms/dropdown/DropdownTrigger';
import { useAppNavigation } from '@/ui/navigation';
import { COLOR_BLACK_87 } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';

export function DraftJobMenu({ job: { id: jobId } }: { job: { id: string } }) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { hideDropdown } = useDropdownControls();
  const deleteJob = useDeleteJob();
  const { save } = useSave();
  const remove = () => {
    hideDropdown();
    void save(
      (key) => deleteJob({ jobId }, key), // with it, a draft whose deletion went unanswered is no error
      'errors.deleteJob.message',
      () => navigation.goBack(),
    );
  };
  return (
    <DropdownTrigger
      hitSlop={hitSlop(12)}
      iconColors={[COLOR_BLACK_87, COLOR_BLACK_87]}
      options={[{ label: t('labels.delete'), style: 'danger', pressHandler: () => askToConfirm('deleteJob', remove) }]}
    />
  );
}
