import { useLocationPermissions } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useIrrigationZonesData } from '@/farm/irrigation/data';
import { useIntl } from '@/i18n';
import { ScreenLoader } from '@/ui/feedback/ScreenLoader';
import { AppHeader } from '@/ui/headers/AppHeader';
import { ActionButton } from '@/ui/headers/buttons';
import { SafeScreenContainer } from '@/ui/layout';
import type { ScreenProps } from '@/ui/navigation';
import { SystemGrid } from './SystemGrid';
import { useDrawZone } from './useDrawZone';
import { ZoneList } from './ZoneList';

/** The irrigation zones of the farm. The first one can be begun right here. */
export function IrrigationScreen({ navigation, route }: ScreenProps<'IrrigationZone'>) {
  const { t } = useIntl();
  const { canManageFarm } = useLocationPermissions();
  const { zones, error, refetch } = useIrrigationZonesData();
  useKeepFresh(refetch, { atOnce: true });
  const drawZone = useDrawZone(route.params);
  const hasNone = zones?.length === 0;
  return (
    <SafeScreenContainer top={false}>
      <AppHeader
        title={t(hasNone ? 'irrigation.system.createFirstTitle' : 'irrigation.list.title')}
        headerRight={
          !!zones?.length &&
          canManageFarm && (
            <ActionButton onPress={() => navigation.navigate('SelectIrrigationSystem', route.params ?? {})}>
              {t('labels.add')}
            </ActionButton>
          )
        }
      />
      {!zones && <ScreenLoader title={t('irrigation.loadingZones')} error={error} onRetry={refetch} />}
      {hasNone && (
        <SystemGrid
          onPress={(type) =>
            drawZone(type, {
              title: `${t(`irrigation.system.type.${type}`)} ${t('irrigation.title').toLowerCase()}`,
              subTitle: t('labels.drawZone'),
            })
          }
        />
      )}
      {!!zones?.length && <ZoneList zones={zones} refetch={refetch} canEdit={canManageFarm} />}
    </SafeScreenContainer>
  );
}
