import { useProfile } from '@/core/profile';
import { useIntl } from '@/i18n';
import { MountainFarmPicture } from '@/ui/brand/illustrations';
import { FormScreen } from '@/ui/FormScreen';
import { InputOutlined } from '@/ui/forms/inputs/InputOutlined';
import type { ScreenProps } from '@/ui/navigation';
import { RegistryHeading } from '../farmImport/RegistryPage';

/** Tells by which address the Swiss register must know the grower. */
export function ImportFromSwissScreen({ navigation }: ScreenProps<'ImportFromSwiss'>) {
  const { t } = useIntl();
  return (
    <FormScreen
      title={t('switzerland.location.headerTitle')}
      action={{
        label: t('switzerland.connectToCH.importFarmButton'),
        onPress: () => navigation.navigate('ImportSwissFarm'),
      }}
      actionAtFoot
    >
      <RegistryHeading
        Picture={MountainFarmPicture}
        title={t('switzerland.connectToCH.title')}
        description={t('switzerland.connectToCH.description')}
      />
      <InputOutlined
        disabled
        label={t('switzerland.connectToCH.emailInputPlaceholder')}
        value={useProfile().email ?? ''}
      />
    </FormScreen>
  );
}
