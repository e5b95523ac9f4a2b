import { useLocationPermissions } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useIrrigationZonesData } from '@/farm/irrigation/data';
import { useIntl } from '@/i18n';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ActionButton } from '@/ui/headers/buttons';
import { SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { FirstZone } from './FirstZone';
import { ZoneList } from './ZoneList';

/** The irrigation zones of the farm. The first one can be begun right here. */
export function IrrigationScreen({ navigation, route }: ScreenProps<'IrrigationZone'>) {
  const { t } = useIntl();
  const { canManageFarm } = useLocationPermissions();
  const { zones, error, refetch } = useIrrigationZonesData();
  useKeepFresh(refetch, { atOnce: true });
  if (zones?.length === 0) return <FirstZone {...route.params} />;
  return (
    <SafeScreenContainer top={false}>
      <AppHeader
        title={t('irrigation.list.title')}
        headerRight={
          zones &&
          canManageFarm && (
            <ActionButton onPress={() => navigation.navigate('SelectIrrigationSystem', route.params ?? {})}>
              {t('labels.add')}
            </ActionButton>
          )
        }
      />
      {zones ? (
        <ZoneList zones={zones} refetch={refetch} canEdit={canManageFarm} />
      ) : (
        <ScreenLoader title={t('irrigation.loadingZones')} error={error} onRetry={refetch} />
      )}
    </SafeScreenContainer>
  );
}
