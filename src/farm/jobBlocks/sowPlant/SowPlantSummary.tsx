import { StyleSheet } from 'react-native';
import type { FieldTypeEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { AppText } from '@/ui/AppText';
import { type SummaryProps, SummaryText, SummaryWrapper } from '@/ui/summary/SummaryWrapper';
import { COLOR_BLACK_60 } from '@/ui/theme';
import { ProductsSummary, type Treatments } from '../ProductsSummary';
import { ApplicationRatesTable, type Consumption } from './ApplicationRatesTable';
import { type Seed, type SownVariety, useSowPlantSeedsPlants } from './useSowPlantSeedsPlants';

type SowPlantSummaryProps = SummaryProps & {
  seed: Seed | null | undefined;
  varieties: readonly SownVariety[] | null | undefined;
  treatments: Treatments;
  newFieldType?: FieldTypeEnum | null;
  jobConsumption?: Consumption;
  isImperialUnitSystem?: boolean;
  hideApplicationRates?: boolean;
  hideSeedInfo?: boolean;
  hideTreatments?: boolean;
};

/** All that a job of sowing or planting says of itself. Screens show it in parts, each with a pencil of its own. */
export function SowPlantSummary({
  seed,
  varieties,
  treatments,
  newFieldType,
  jobConsumption,
  isImperialUnitSystem,
  hideApplicationRates = false,
  hideSeedInfo = false,
  hideTreatments = false,
  testID,
  ...rest
}: SowPlantSummaryProps) {
  const { t } = useIntl();
  const rows = useSowPlantSeedsPlants(seed, varieties);
  const frame = { ...rest, testID };
  return (
    <>
      {!hideApplicationRates && (
        <ApplicationRatesTable
          seedsPlants={rows}
          treatments={treatments}
          jobConsumption={jobConsumption}
          isImperialUnitSystem={isImperialUnitSystem}
          testID={testID && `${testID}-applicationRates`}
        />
      )}
      {!hideSeedInfo &&
        rows.map(({ name, varietyName, amount, unit }) => (
          <SummaryWrapper key={name} label={t('jobs.sowPlant.seedsPlants.title')} {...frame}>
            <SummaryText>{[name, varietyName, `${amount} ${unit}`.trim()].filter(Boolean).join(' · ')}</SummaryText>
            <SeedNumber label={t('jobs.sowPlant.registrationNumber')} value={seed?.registrationNumber} />
            <SeedNumber label={t('jobs.sowPlant.batchNumber')} value={seed?.batchNumber} />
          </SummaryWrapper>
        ))}
      {!hideSeedInfo && newFieldType && (
        <SummaryWrapper label={t('jobs.sowPlant.newFieldType')} {...frame}>
          <SummaryText>{t(`fields.meta.types.${newFieldType}`)}</SummaryText>
        </SummaryWrapper>
      )}
      {!hideTreatments && (
        <ProductsSummary treatments={treatments} label={t('jobs.sowPlant.additionalTreatments')} {...frame} />
      )}
    </>
  );
}

const SeedNumber = ({ label, value }: { label: string; value: string | null | undefined }) =>
  value ? (
    <SummaryText>
      <AppText style={styles.label}>{label}: </AppText>
      {value}
    </SummaryText>
  ) : null;

const styles = StyleSheet.create({ label: { fontSize: 12, color: COLOR_BLACK_60 } });
