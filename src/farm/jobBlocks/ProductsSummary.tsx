import { useIntl } from '@/i18n';
import { ALL_DIGITS, inputToNumber } from '@/lib/numbers';
import { type SummaryProps, SummaryText, SummaryWrapper } from '@/ui/summary/SummaryWrapper';
import type { TreatmentListItemType } from '../jobDraft/treatments';
import type { DraftBbchStage } from '../jobDraft/types';

export type Treatments = readonly TreatmentListItemType[];

/** The products of a job, each for its crop and at its rate */
export function ProductsSummary({ treatments, ...rest }: SummaryProps & { treatments?: Treatments | null }) {
  const { t, toNumber } = useIntl();
  if (!treatments?.length) return null;
  return (
    <SummaryWrapper label={t('jobs.products')} {...rest}>
      {treatments.map(({ id, name, amount, unit, originalTreatment }) => (
        <SummaryText key={id}>
          {`${name} / ${originalTreatment.varietyCategory?.localizedName ?? ''} · ${toNumber(inputToNumber(amount), ALL_DIGITS)} `}
          {unit && t(`apiConstants.productUnits.${unit}`)}
        </SummaryText>
      ))}
    </SummaryWrapper>
  );
}

type Stage = Pick<DraftBbchStage, 'categoryName' | 'bbchCode' | 'stageName'>;

/** How far the crops are that are treated */
export function BbchStagesSummary({ bbchStages, ...rest }: SummaryProps & { bbchStages: readonly Stage[] }) {
  const { t } = useIntl();
  if (bbchStages.length === 0) return null;
  return (
    <SummaryWrapper label={t('jobs.configureTreatment.growthStage')} {...rest}>
      {bbchStages.map(({ categoryName, bbchCode, stageName }) => (
        <SummaryText key={categoryName}>{`${categoryName}: ${bbchCode} - ${stageName}`}</SummaryText>
      ))}
    </SummaryWrapper>
  );
}
