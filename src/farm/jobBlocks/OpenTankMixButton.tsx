import type * as Api from '@/core/graphql/api';
import { useIntl } from '@/i18n';
import { TankMixIcon } from '@/ui/icons';
import { CenterView } from '@/ui/layout';
import { useAppNavigation } from '@/ui/navigation';
import { COLOR_BLACK_87 } from '@/ui/theme';
import { Touchable } from '@/ui/touch/Touchable';

/** A saved job brings its mix and the photos of its products along. For one that is being written the mix is computed. */
export type SprayCalculatorParams = {
  id?: string;
  productsImages?: Api.JobFragment['productsImages'];
  jobConsumption?: Api.JobFragment['jobConsumption'];
  jobInput?: Api.JobInput | null;
  /** What whoever fills the tank should know */
  jobComment?: Api.JobNoteFragment | null;
};

/** In the header of a job: opens its tank mix in full. */
export function OpenTankMixButton(params: SprayCalculatorParams) {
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
