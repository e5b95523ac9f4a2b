import { useIntl } from '@/i18n';
import { EmptyStateScreen } from '@/ui/feedback/EmptyStateScreen';
import { useAppNavigation } from '@/ui/navigation';

/** A farm without any harvest: what it is good for, and the way to the first one */
export function FirstHarvest() {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  return (
    <EmptyStateScreen
      title={t('harvest.emptyState.title')}
      description={t('harvest.emptyState.description')}
      buttonText={t('harvest.emptyState.buttonText')}
      onPressButton={() => navigation.navigate('RegisterHarvest', {})}
    />
  );
}
