import { useLocationPermissions } from '@/core/currentFarm';
import { useSave } from '@/core/graphql/useSave';
import { useDeleteTeam } from '@/farm/teams/data';
import type { Team } from '@/farm/teams/people';
import { useIntl } from '@/i18n';
import { askToConfirm } from '@/ui/askToConfirm';
import { useDropdownControls } from '@/ui/forms/dropdown/DropdownProvider';
import { DropdownTrigger } from '@/ui/forms/dropdown/DropdownTrigger';
import type { DropdownOption } from '@/ui/forms/dropdown/state';
import { useAppNavigation } from '@/ui/navigation';

export function TeamMenu({ team }: { team: Team }) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { canManageFarm } = useLocationPermissions();
  const { hideDropdown } = useDropdownControls();
  const { save } = useSave();
  const deleteTeam = useDeleteTeam();
  const run = (action: () => void) => () => {
    hideDropdown();
    action();
  };
  const remove = () => save(() => deleteTeam({ teamId: team.id }), 'errors.deleteTeam.message');
  const options: DropdownOption[] = [
    { label: t('labels.edit'), pressHandler: run(() => navigation.navigate('SaveTeam', { team })) },
  ];
  if (canManageFarm)
    options.push(
      { divider: true },
      { label: t('labels.delete'), style: 'danger', pressHandler: run(() => askToConfirm('deleteTeam', remove)) },
    );
  return <DropdownTrigger options={options} dropdownWidth={120} />;
}
