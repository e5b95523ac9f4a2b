import { useLocationPermissions } from '@/core/currentFarm';
import { useIntl } from '@/i18n';
import { NoData } from '@/ui/feedback/NoData';
import { AppHeader } from '@/ui/headers/AppHeader';
import { SafeScreenContainer } from '@/ui/layout';
import type { NewZone } from '../params';
import { SystemGrid } from './SystemGrid';
import { useDrawZone } from './useDrawZone';

/** A farm that waters nothing yet begins with the system of its first zone, if whoever looks may make one. */
export function FirstZone({ onFirstZoneCreated }: Pick<NewZone, 'onFirstZoneCreated'>) {
  const { t } = useIntl();
  const { canManageFarm } = useLocationPermissions();
  const drawZone = useDrawZone({ onFirstZoneCreated });
  if (!canManageFarm)
    return (
      <SafeScreenContainer top={false}>
        <AppHeader title={t('irrigation.list.title')} />
        <NoData>{t('irrigation.noZones')}</NoData>
      </SafeScreenContainer>
    );
  return (
    <SafeScreenContainer top={false}>
      <AppHeader title={t('irrigation.system.createFirstTitle')} />
      <SystemGrid
        onPress={(type) =>
          drawZone(type, {
            title: t('irrigation.system.heading', { type: t(`irrigation.system.type.${type}`) }),
            subTitle: t('labels.drawZone'),
          })
        }
      />
    </SafeScreenContainer>
  );
}
