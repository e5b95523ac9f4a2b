import type { AnimatedRef } from 'react-native-reanimated';
import Sortable from 'react-native-sortables';
import { StyleSheet, View } from 'react-native';
import { useLocationPermissions } from '@/core/currentFarm';
import { useApiErrorHandler } from '@/core/graphql/useApiErrorHandler';
import { useProfile } from '@/core/profile';
import { useReorderCrew } from '@/farm/teams/changes';
import type { Team } from '@/farm/teams/people';
import { AppText } from '@/ui/AppText';
import { DRAGGED_ROWS } from '@/ui/forms/draggedRows';
import { COLOR_BLACK_12 } from '@/ui/theme';
import { TeamMemberItem } from './TeamMemberItem';
import { TeamMemberMenu } from './TeamMemberMenu';
import { TeamMenu } from './TeamMenu';

type TeamItemProps = {
  team: Team;
  /** All of the farm, for somebody who changes his team */
  teams: readonly Team[];
  /** Scrolls while somebody is dragged to its edge. */
  list: AnimatedRef<any>;
};

/** A team. A long press on one of the crew lets him be dragged to another place. */
export function TeamItem({ team, teams, list }: TeamItemProps) {
  const { canManageFarm } = useLocationPermissions();
  const isOwn = team.teamLead.id === useProfile().id;
  const handleError = useApiErrorHandler();
  const reorder = useReorderCrew();
  const saveOrder = (ids: string[]) => {
    if (ids.join() === team.teamMembers.map(({ id }) => id).join()) return;
    reorder(team.id, ids).catch((error: unknown) => handleError(error, 'errors.updateTeamMemberPosition.message'));
  };
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <AppText weight="bold" accessibilityRole="header" style={styles.name}>
          {team.name}
        </AppText>
        {(canManageFarm || isOwn) && <TeamMenu team={team} />}
      </View>
      <TeamMemberItem worker={team.teamLead} isClockedIn={team.hasTeamLeadUnclosedTimesheets} />
      <Sortable.Grid
        {...DRAGGED_ROWS}
        data={team.teamMembers}
        keyExtractor={({ id }) => id}
        sortEnabled={canManageFarm || isOwn}
        scrollableRef={list}
        renderItem={({ item }) => (
          <TeamMemberItem
            worker={item}
            isClockedIn={item.hasUnclosedTimesheets}
            menu={canManageFarm && <TeamMemberMenu member={item} teams={teams.filter(({ id }) => id !== team.id)} />}
          />
        )}
        onDragEnd={({ data }) => saveOrder(data.map(({ id }) => id))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, paddingVertical: 8, borderWidth: 1, borderColor: COLOR_BLACK_12, borderRadius: 8 },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 48 },
  name: { flex: 1, fontSize: 18 },
});
