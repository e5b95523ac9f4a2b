import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { HARVEST_SORT_CREATED_AT, useHarvestPaginated } from '@/farm/harvests/data';
import { HarvestItem } from '@/farm/harvests/HarvestItem';
import { useTeamsData } from '@/farm/teams/data';
import { compareNames, useIntl } from '@/i18n';
import { NoData } from '@/ui/feedback/NoData';
import { PagedList } from '@/ui/feedback/PagedList';
import { ChoiceFilter } from '@/ui/forms/filters/ChoiceFilter';
import { FilterBar } from '@/ui/forms/filters/FilterBar';
import { AppHeader } from '@/ui/headers/AppHeader';
import { SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';

/** What was picked on one job, registered last first */
export function HarvestLogScreen({ navigation, route }: ScreenProps<'HarvestLogs'>) {
  const { t } = useIntl();
  const { jobId } = route.params;
  const [teamId, setTeamId] = useState<string>();
  const list = useHarvestPaginated({ jobId, ...(teamId && { teamId }) }, HARVEST_SORT_CREATED_AT);
  const teams = [...useTeamsData().teams].sort((a, b) => compareNames(a.name, b.name));
  return (
    <SafeScreenContainer top={false}>
      <AppHeader title={t('harvest.log.title')} />
      <PagedList
        list={list}
        loadingText={t('harvest.loadingText')}
        ListHeaderComponent={
          <FilterBar>
            <ChoiceFilter
              placeholder="harvest.teamsFilter.placeholder"
              all="harvest.teamsFilter.allTeams"
              options={teams.map(({ id, name }) => ({ id, value: name }))}
              value={teamId}
              onChange={setTeamId}
            />
          </FilterBar>
        }
        empty={
          <NoData isFiltered title={t('harvest.emptyFilteredList.title')} style={styles.empty}>
            {t('harvest.emptyFilteredList.message')}
          </NoData>
        }
        renderRow={(harvest) => (
          <HarvestItem
            harvest={harvest}
            showTeams
            showAvatar={false}
            onPress={() => navigation.navigate('HarvestSummary', { harvest })}
            style={styles.harvest}
          />
        )}
      />
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({ harvest: { marginHorizontal: 16, marginBottom: 8 }, empty: { marginTop: 24 } });
