import { StyleSheet } from 'react-native';
import { useLocationPermissions } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useIrrigationZonesData } from '@/farm/irrigation/data';
import { formatFlowRate } from '@/farm/irrigation/flowRate';
import { useIntl } from '@/i18n';
import { NoDataPressable } from '@/ui/feedback/NoData';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { AppHeader } from '@/ui/headers/AppHeader';
import { SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { IrrigationRow } from '../IrrigationRow';
import { RefreshedList } from '../RefreshedList';

/** The valve of each zone */
export function ValvesSettingsListScreen({ navigation }: ScreenProps<'ValvesSettingsList'>) {
  const { t } = useIntl();
  const { canManageFarm } = useLocationPermissions();
  const { zones, error, refetch } = useIrrigationZonesData();
  useKeepFresh(refetch, { atOnce: true });
  return (
    <SafeScreenContainer top={false}>
      <AppHeader title={t('valve.settingsList.title')} />
      {!zones && <ScreenLoader title={t('irrigation.loadingZones')} error={error} onRetry={refetch} />}
      {zones?.length === 0 && (
        <NoDataPressable
          title={t('valve.settingsList.noData')}
          onPress={() => navigation.navigate('IrrigationZone')}
          style={styles.empty}
        >
          {t('valve.settingsList.createIrrigationZone')}
        </NoDataPressable>
      )}
      {!!zones?.length && (
        <RefreshedList refetch={refetch}>
          {zones.map((irrigationZone) => {
            const { id, valve, name } = irrigationZone;
            const edit = () =>
              navigation.navigate('CreateValve', {
                currentValve: valve!,
                irrigationZone,
                valvePosition: valve!.position ?? undefined,
              });
            return (
              valve && (
                <IrrigationRow
                  key={id}
                  title={valve.name}
                  details={[formatFlowRate(valve, t), `${t('valve.list.zone')}: ${name}`]}
                  onPress={canManageFarm ? edit : undefined}
                />
              )
            );
          })}
        </RefreshedList>
      )}
    </SafeScreenContainer>
  );
}

const styles = StyleSheet.create({ empty: { flex: 1 } });
