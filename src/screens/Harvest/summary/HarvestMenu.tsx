import { useUserData } from '@/core/currentFarm';
import { changeLatest } from '@/core/graphql/changeLatest';
import { useSave } from '@/core/graphql/useSave';
import { useProfile } from '@/core/profile';
import { type FullHarvest, useDeleteHarvest, useReadHarvest } from '@/farm/harvests/data';
import { useIntl } from '@/i18n';
import { noop } from '@/lib/values';
import { askToConfirm } from '@/ui/askToConfirm';
import { useDropdownControls } from '@/ui/forms/dropdown/DropdownProvider';
import { DropdownTrigger } from '@/ui/forms/dropdown/DropdownTrigger';
import { useAppNavigation } from '@/ui/navigation';
import { COLOR_BLACK_87 } from '@/ui/theme';

/** The crew corrects what it has registered itself. */
export function HarvestMenu({ harvest }: { harvest: FullHarvest }) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { hideDropdown } = useDropdownControls();
  const { isManager } = useUserData();
  const isHis = harvest.author?.id === useProfile().id;
  const readHarvest = useReadHarvest();
  const deleteHarvest = useDeleteHarvest();
  const { save } = useSave();
  if (!isManager && !isHis) return null;

  const { id } = harvest;
  const remove = () =>
    save(
      () =>
        changeLatest(
          () => readHarvest(id),
          async () => void (await deleteHarvest({ harvestId: id })),
          noop, // somebody else was faster, or the answer to an earlier try was lost
        ),
      'errors.deleteHarvest.message',
      () => navigation.goBack(),
    );
  const run = (action: () => void) => () => {
    hideDropdown();
    requestAnimationFrame(action); // a phone shows one dialog at a time
  };
  return (
    <DropdownTrigger
      iconColors={[COLOR_BLACK_87, COLOR_BLACK_87]}
      options={[
        {
          label: t('labels.edit'),
          pressHandler: run(() =>
            navigation.navigate('EditHarvestModal', { harvest, onDone: () => navigation.goBack() }),
          ),
        },
        { divider: true },
        {
          label: t('labels.delete'),
          style: 'danger',
          pressHandler: run(() => askToConfirm('deleteHarvest', () => void remove())),
        },
      ]}
    />
  );
}
