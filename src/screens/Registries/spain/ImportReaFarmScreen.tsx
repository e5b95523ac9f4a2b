import { useSiexLocations } from '@/farm/registries/data';
import { CASTILLA_Y_LEON } from '@/farm/registries/token';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { FarmChoice } from '../farmImport/FarmChoice';
import { RegisterLoader } from '../farmImport/RegisterLoader';
import { ImportFromReaErrorCastillaLeonScreen, ImportFromReaErrorScreen } from './errorPages';

/** The farms that a region has registered under the grower's personal id */
export function ImportReaFarmScreen({ navigation, route }: ScreenProps<'ImportReaFarm'>) {
  const { t } = useIntl();
  const { region } = route.params;
  const { data, error, refetch } = useSiexLocations(region);
  const headerTitle = t('spain.importFarm.headerTitle');
  if (!data)
    return (
      <RegisterLoader
        title={headerTitle}
        error={error}
        refetch={refetch}
        refusal={region === CASTILLA_Y_LEON ? <ImportFromReaErrorCastillaLeonScreen /> : <ImportFromReaErrorScreen />}
      />
    );
  return (
    <FarmChoice
      headerTitle={headerTitle}
      title={t('spain.importFarm.title')}
      farms={data.getSiexLocations.map(({ reaLocationId, isImported }) => ({
        id: reaLocationId,
        label: `${t('spain.importFarm.reaFarm')} ${reaLocationId}`,
        isTaken: isImported,
      }))}
      buttonLabel={t('spain.importFarm.importButton')}
      onChosen={(reaLocationId) => navigation.navigate('EnterReaFarmName', { reaLocationId, region })}
    />
  );
}
