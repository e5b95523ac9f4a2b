import { useSwissLocations } from '@/farm/registries/data';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { FarmChoice } from '../farmImport/FarmChoice';
import { RegisterLoader } from '../farmImport/RegisterLoader';
import { ImportFromSwissErrorScreen } from './ImportFromSwissErrorScreen';

/** The farms that the Swiss register has under the grower's address */
export function ImportSwissFarmScreen({ navigation }: ScreenProps<'ImportSwissFarm'>) {
  const { t } = useIntl();
  const { data, error, refetch } = useSwissLocations();
  const headerTitle = t('switzerland.importFarms.headerTitle');
  if (!data)
    return (
      <RegisterLoader title={headerTitle} error={error} refetch={refetch} refusal={<ImportFromSwissErrorScreen />} />
    );
  return (
    <FarmChoice
      headerTitle={headerTitle}
      title={t('switzerland.importFarms.title')}
      farms={data.getSwissLocations.map(({ swissLocationId, address, city }) => ({
        id: swissLocationId,
        label: `${t('switzerland.importFarms.companyId')} ${swissLocationId}`,
        address: [address, city].filter(Boolean).join(', '),
      }))}
      buttonLabel={t('switzerland.importFarms.importButton')}
      onChosen={(swissLocationId) => navigation.navigate('EnterSwissFarmName', { swissLocationId })}
    />
  );
}
