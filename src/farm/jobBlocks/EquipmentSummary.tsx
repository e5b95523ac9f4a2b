import type * as Api from '@/core/graphql/api';
import { EquipmentTypeEnum } from '@/core/schema/enums';
import { useIntl } from '@/i18n';
import { inputToNumber } from '@/lib/numbers';
import type { JobEquipment } from '../jobDraft/equipment';
import { type SummaryProps, SummaryText, SummaryWrapper } from './SummaryWrapper';

type Unit = Api.EquipmentTankSizeUnitEnum | Api.EquipmentRateUnitEnum;

type EquipmentSummaryProps = SummaryProps & {
  equipment: JobEquipment | null | undefined;
  /** In place of the machine's own */
  overrideRate?: string | number | null;
};

/** The machine of a job, with what it holds and how much it gives */
export function EquipmentSummary({ equipment, overrideRate, ...rest }: EquipmentSummaryProps) {
  const { t } = useIntl();
  const isPlain = (equipment?.equipmentType ?? EquipmentTypeEnum.Other) === EquipmentTypeEnum.Other;
  const { tankSize, rate } = isPlain ? {} : (equipment ?? {});
  const write = (value: string | number | null | undefined, unit: Unit | null | undefined) =>
    inputToNumber(value) && unit ? `${value} ${t(`equipmentUnitsShort.${unit}`)}` : undefined;
  const size = write(tankSize?.value, tankSize?.unit);
  const rateText = write(inputToNumber(overrideRate) ? overrideRate : rate?.value, rate?.unit);
  return (
    <SummaryWrapper label={t('jobs.equipment')} {...rest}>
      {equipment ? (
        <>
          <SummaryText>{[equipment.name, size && `(${size})`].filter(Boolean).join(' ')}</SummaryText>
          {rateText && <SummaryText>{rateText}</SummaryText>}
        </>
      ) : (
        <SummaryText>{t('jobs.jobSummary.noData')}</SummaryText>
      )}
    </SummaryWrapper>
  );
}
