import { useImportSiexLocation } from '@/farm/registries/data';
import { useIntl } from '@/i18n';
import type { ScreenProps } from '@/ui/navigation';
import { FarmNameForm } from '../farmImport/FarmNameForm';

export function EnterReaFarmNameScreen({ route }: ScreenProps<'EnterReaFarmName'>) {
  const { t } = useIntl();
  const importFarm = useImportSiexLocation();
  return (
    <FarmNameForm
      buttonLabel={t('spain.importFarm.importButton')}
      importFarm={(locationName, key) => importFarm({ ...route.params, locationName }, key)}
    />
  );
}
