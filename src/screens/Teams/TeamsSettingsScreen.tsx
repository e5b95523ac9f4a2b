import { RefreshControl, StyleSheet } from 'react-native';
import Animated, { useAnimatedRef } from 'react-native-reanimated';
import { useLocationPermissions } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useTeams } from '@/farm/teams/data';
import { useIntl } from '@/i18n';
import { NoData } from '@/ui/feedback/NoData';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { usePull } from '@/ui/feedback/usePull';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ActionButton } from '@/ui/headers/buttons';
import { COLUMN, SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { TeamItem } from './TeamItem';

/** The farm's teams, with those who lead them and their crews */
export function TeamsSettingsScreen({ navigation }: ScreenProps<'TeamsSettings'>) {
  const { t } = useIntl();
  const { canManageFarm } = useLocationPermissions();
  const { data: teams, error, refetch } = useTeams();
  useKeepFresh(refetch);
  const list = useAnimatedRef<Animated.ScrollView>();
  const pull = usePull(refetch);
  return (
    <SafeScreenContainer top={false}>
      <AppHeader
        title={t('teamsSettings.title')}
        headerRight={
          canManageFarm && (
            <ActionButton onPress={() => navigation.navigate('SaveTeam')}>{t('labels.add')}</ActionButton>
          )
        }
      />
      {!teams ? (
        <ScreenLoader title={t('teamsSettings.loadingText')} error={error} onRetry={refetch} />
      ) : teams.length === 0 ? (
        <NoData style={styles.empty}>
          {canManageFarm ? t('teamsSettings.emptyText', { buttonLabel: t('labels.add') }) : t('labels.noData')}
        </NoData>
      ) : (
        <Animated.ScrollView
          ref={list}
          refreshControl={<RefreshControl {...pull} />}
          contentContainerStyle={[COLUMN, styles.content]}
        >
          {teams.map((team) => (
            <TeamItem key={team.id} team={team} teams={teams} list={list} />
          ))}
        </Animated.ScrollView>
      )}
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({ content: { gap: 16, padding: 16 }, empty: { flex: 1 } });
