import { useIntl } from '@/i18n';
import { TankMixIcon } from '@/ui/icons';
import { CenterView } from '@/ui/layout';
import { type Routes, useAppNavigation } from '@/ui/navigation';
import { COLOR_BLACK_87 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';

/** In the header of a job: opens its tank mix in full. */
export function OpenTankMixButton(params: NonNullable<Routes['SprayCalculator']>) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  return (
    <Touchable
      accessibilityLabel={t('jobs.jobSummary.sprayCalculator.title')}
      onPress={() => navigation.navigate('SprayCalculator', params)}
    >
      <CenterView style={{ width: 40, height: 40 }}>
        <TankMixIcon color={COLOR_BLACK_87} />
      </CenterView>
    </Touchable>
  );
}
