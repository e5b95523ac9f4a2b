import { useIntl } from '@/i18n';
import { getDefaultCircleScheme, type OnboardingComponentSchema } from '@/ui/intro/schema';
import { ScreenIntro } from '@/ui/intro/ScreenIntro';

const CIRCLE = getDefaultCircleScheme({ active: ['fields'], hide: ['sales', 'hours'] });

const ONBOARDING_SCHEMA: OnboardingComponentSchema = {
  ...CIRCLE,
  elements: [
    ...CIRCLE.elements,
    {
      type: 'productInventory',
      active: true,
      degrees: 90,
      textStyle: { top: 1, fontSize: 12 },
      iconStyle: { top: -4 },
    },
  ],
};

/** What the inventory is for, until something was bought */
export function NoDataScreenInfo() {
  const { t } = useIntl();
  return (
    <ScreenIntro
      testID="noDataScreenInfo"
      title={t('productInventory.tabName')}
      description={t('productInventory.intro.description')}
      onboardingComponentSchema={ONBOARDING_SCHEMA}
    />
  );
}
