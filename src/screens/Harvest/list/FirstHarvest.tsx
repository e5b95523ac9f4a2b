import { useIntl } from '@/i18n';
import { EmptyStateScreen } from '@/ui/feedback/EmptyStateScreen';
import { useAppNavigation } from '@/ui/navigation';
import counted from '../../../../assets/images/harvest-counted.png';
import labelled from '../../../../assets/images/harvest-labelled.png';

/** They have no words: one pair does for every language. */
const HARVEST_EMPTY_STATE_IMAGES = [{ image: counted }, { image: labelled }];

/** A farm without any harvest: what it is good for, and the way to the first one */
export function FirstHarvest() {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  return (
    <EmptyStateScreen
      title={t('harvest.emptyState.title')}
      images={HARVEST_EMPTY_STATE_IMAGES}
      description={t('harvest.emptyState.description')}
      buttonText={t('harvest.emptyState.buttonText')}
      onPressButton={() => navigation.navigate('RegisterHarvest', {})}
    />
  );
}
