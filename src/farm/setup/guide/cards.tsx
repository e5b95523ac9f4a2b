import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import { useLocationQuery } from '@/core/currentFarm';
import { JobTypeEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { useAppNavigation } from '@/ui/navigation';
import { useStartJob } from '../../jobDraft/typeChoice/useStartJob';
import { useInventoryMovementStore } from '../../stock/movement';
import { GuideButtonComponent } from './GuideButtonComponent';
import { type GuideButtonRenderType, useProductCount } from './useRenderButtonType';

function AddFieldGuideButton() {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const drawField = () =>
    navigation.navigate('DrawField', {
      mapRegion: null,
      onDone: () => navigation.navigate('Main', { screen: 'Fields' }),
    });
  return (
    <GuideButtonComponent
      title={t('onboarding.guideButton.addField')}
      description={t('onboarding.guideButton.addFieldDesc')}
      onPress={drawField}
    />
  );
}

function AddSprayJobGuideButton() {
  const { t } = useIntl();
  const { startJob } = useStartJob();
  return (
    <GuideButtonComponent
      title={t('onboarding.guideButton.addJobLabel')}
      description={t('onboarding.guideButton.addJobDescText')}
      onPress={() => startJob({ type: JobTypeEnum.Spraying })}
    />
  );
}

/** Tells how many products have a stock already. Whoever keeps none has put it away for good. */
function TakeProductStockGuideButton() {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const { data } = useLocationQuery();
  const counts = [useProductCount(false), useProductCount(true), useProductCount()];
  const [missing, inStock, all] = counts.map(({ totalElements }) => totalElements);
  if (counts.some(({ loading }) => loading) || missing === 0 || data?.location?.hideProductInventoryPopup) return null;

  const takeStock = () => {
    useInventoryMovementStore.getState().resetStore();
    navigation.navigate('SelectProductMissingStock');
  };
  return (
    <GuideButtonComponent
      title={t('products.guide.takeProductStockComparing', { inStockCount: inStock, allProductsCount: all })}
      description={t('products.guide.registerBalance')}
      onPress={takeStock}
      style={styles.wide}
    />
  );
}

export const GuideButtonSwitcherComponents: Record<GuideButtonRenderType, ComponentType> = {
  AddField: AddFieldGuideButton,
  AddSprayJob: AddSprayJobGuideButton,
  TakeProductStock: TakeProductStockGuideButton,
};

const styles = StyleSheet.create({ wide: { marginHorizontal: 8 } });
