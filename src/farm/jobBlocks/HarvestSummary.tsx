import { StyleSheet } from 'react-native';
import { useWeightFormatter } from '@/core/currentFarm';
import type * as Api from '@/core/graphql/api';
import { HarvestCountingUnitEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { useAppNavigation } from '@/ui/navigation';
import { type SummaryProps, SummaryText, SummaryWrapper } from '@/ui/summary/SummaryWrapper';
import { COLOR_MAIN } from '@/ui/theme';
import { hitSlop } from '@/ui/touch/hitSlop';
import { Touchable } from '@/ui/touch/Touchable';

export function HarvestCountInSummary({
  countingUnit,
  ...rest
}: SummaryProps & { countingUnit: HarvestCountingUnitEnum }) {
  const { t } = useIntl();
  return (
    <SummaryWrapper label={t('labels.countIn')} {...rest}>
      <SummaryText>{t(`harvest.countingUnit.${countingUnit}`)}</SummaryText>
    </SummaryWrapper>
  );
}

/** From here on a harvest is told in tonnes. */
const TONS_FROM_KG = 10_000;

type HarvestLogSummaryProps = SummaryProps & {
  jobId: string;
  harvestJobParam: Omit<NonNullable<Api.JobFragment['harvestJobType']>, '__typename'>;
};

/** What was picked on a harvest job so far */
export function HarvestLogSummary({ jobId, harvestJobParam, ...rest }: HarvestLogSummaryProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  const formatWeight = useWeightFormatter({ limitKg: TONS_FROM_KG });
  const { totalHarvestItems, totalWeight, totalBoxes, countingUnit } = harvestJobParam;
  const count = totalHarvestItems ?? 0;
  const isCounted = countingUnit === HarvestCountingUnitEnum.Pieces && !totalWeight;
  const amount = isCounted ? t('countables.pieces', { count: totalBoxes ?? 0 }) : formatWeight(totalWeight ?? 0);
  return (
    <SummaryWrapper label={t('jobs.jobSummary.harvestLog.title')} {...rest}>
      <SummaryText>
        {`${t('countables.logs', { count })} · ${t('jobs.jobSummary.harvestLog.totalWeight', { amount })}`}
      </SummaryText>
      {count > 0 && (
        <Touchable
          hitSlop={hitSlop(8)}
          onPress={() => navigation.navigate('HarvestLogs', { jobId })}
          style={styles.link}
        >
          <AppText weight="bold" style={styles.linkText}>
            {t('jobs.jobSummary.harvestLog.viewLog')}
          </AppText>
        </Touchable>
      )}
    </SummaryWrapper>
  );
}

const styles = StyleSheet.create({
  link: { alignSelf: 'flex-start', marginTop: 8 },
  linkText: { fontSize: 16, lineHeight: 22, color: COLOR_MAIN },
});
