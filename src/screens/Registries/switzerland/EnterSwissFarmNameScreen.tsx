import { useImportSwissLocation } from '@/farm/registries/data';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { FarmNameForm } from '../farmImport/FarmNameForm';

export function EnterSwissFarmNameScreen({ route }: ScreenProps<'EnterSwissFarmName'>) {
  const { t } = useIntl();
  const importFarm = useImportSwissLocation();
  return (
    <FarmNameForm
      buttonLabel={t('switzerland.importFarms.importButton')}
      importFarm={(locationName, key) => importFarm({ ...route.params, locationName }, key)}
    />
  );
}
