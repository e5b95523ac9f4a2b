import { useIntl } from '@/i18n';
import { getDefaultCircleScheme, type OnboardingComponentSchema, ScreenIntro } from './index';

const sales = getDefaultCircleScheme({ active: ['fields', 'sales'], hide: ['hours'] });
const hours = getDefaultCircleScheme({ active: ['fields', 'hours'], hide: ['sales'] });
const products: OnboardingComponentSchema = {
  type: 'circle',
  elements: [
    ...getDefaultCircleScheme({ active: ['fields'], hide: ['sales', 'hours'] }).elements,
    {
      type: 'productInventory',
      active: true,
      degrees: 90,
      textStyle: { marginTop: 1, fontSize: 12 },
      iconStyle: { marginTop: -4 },
    },
  ],
};
const storage: OnboardingComponentSchema = {
  type: 'line',
  elements: [{ type: 'harvest' }, { type: 'storage', active: true }, { type: 'sales' }],
};

export default {
  Sales: () => {
    const { t } = useIntl();
    return (
      <ScreenIntro
        title={t('sales.intro.title')}
        description={t('sales.intro.description')}
        onboardingComponentSchema={sales}
      />
    );
  },
  Hours: () => {
    const { t } = useIntl();
    return (
      <ScreenIntro
        title={t('timesheets.intro.title')}
        description={t('timesheets.intro.description')}
        onboardingComponentSchema={hours}
      />
    );
  },
  Products: () => {
    const { t } = useIntl();
    return (
      <ScreenIntro
        title={t('productInventory.tabName')}
        description={t('productInventory.intro.description')}
        onboardingComponentSchema={products}
        style={{ borderWidth: 1, paddingVertical: 26 }}
      />
    );
  },
  Storage: () => {
    const { t } = useIntl();
    return (
      <ScreenIntro
        title={t('inventory.intro.title')}
        description={t('inventory.intro.description')}
        onboardingComponentSchema={storage}
      />
    );
  },
};
