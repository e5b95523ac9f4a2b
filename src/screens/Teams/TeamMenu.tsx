import { useLocationPermissions } from '@/core/currentFarm';
import { useSave } from '@/core/graphql/useSave';
import { useDeleteTeam } from '@/farm/teams/data';
import type { Team } from '@/farm/teams/people';
import { askToConfirm } from '@/ui/askToConfirm';
import { RecordMenu } from '@/ui/forms/dropdown/RecordMenu';
import { useAppNavigation } from '@/ui/navigation';

/** Whoever leads a team keeps its crew; only those who run the farm give it up. */
export function TeamMenu({ team }: { team: Team }) {
  const navigation = useAppNavigation();
  const { canManageFarm } = useLocationPermissions();
  const { save } = useSave();
  const deleteTeam = useDeleteTeam();
  const remove = () => save(() => deleteTeam({ teamId: team.id }), 'errors.deleteTeam.message');
  return (
    <RecordMenu
      record={team.name}
      onEdit={() => navigation.navigate('SaveTeam', { team })}
      onDelete={canManageFarm ? () => askToConfirm('deleteTeam', remove) : undefined}
    />
  );
}
