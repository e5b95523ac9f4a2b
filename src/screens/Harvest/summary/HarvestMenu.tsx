import { useUserData } from '@/core/currentFarm';
import { deleteLatest } from '@/core/graphql/changeLatest';
import { useSave } from '@/core/graphql/useSave';
import { useProfile } from '@/core/profile';
import { type FullHarvest, useDeleteHarvest, useReadHarvest } from '@/farm/harvests/data';
import { askToConfirm } from '@/ui/askToConfirm';
import { RecordMenu } from '@/ui/forms/dropdown/RecordMenu';
import { useAppNavigation } from '@/ui/navigation';

/** The crew corrects what it has registered itself. */
export function HarvestMenu({ harvest }: { harvest: FullHarvest }) {
  const navigation = useAppNavigation();
  const { isManager } = useUserData();
  const isHis = harvest.author?.id === useProfile().id;
  const readHarvest = useReadHarvest();
  const deleteHarvest = useDeleteHarvest();
  const { save } = useSave();
  if (!isManager && !isHis) return null;

  const { id } = harvest;
  const leave = () => navigation.goBack();
  const remove = () =>
    save(
      () =>
        deleteLatest(
          () => readHarvest(id),
          () => deleteHarvest({ harvestId: id }),
        ),
      'errors.deleteHarvest.message',
      leave,
    );
  return (
    <RecordMenu
      onEdit={() => navigation.navigate('EditHarvestModal', { harvest, onDone: leave })}
      onDelete={() => askToConfirm('deleteHarvest', remove)}
    />
  );
}
