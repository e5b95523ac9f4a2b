import { useSave } from '@/core/graphql/useSave';
import { useDeleteJob } from '@/farm/jobs/changes';
import { askToConfirm } from '@/ui/askToConfirm';
import { RecordMenu } from '@/ui/forms/dropdown/RecordMenu';
import { useAppNavigation } from '@/ui/navigation';

export function DraftJobMenu({ job: { id: jobId } }: { job: { id: string } }) {
  const navigation = useAppNavigation();
  const deleteJob = useDeleteJob();
  const { save } = useSave();
  const remove = () =>
    save(
      (key) => deleteJob({ jobId }, key), // with it, a draft whose deletion went unanswered is no error
      'errors.deleteJob.message',
      () => navigation.goBack(),
    );
  return <RecordMenu onDelete={() => askToConfirm('deleteJob', remove)} />;
}
