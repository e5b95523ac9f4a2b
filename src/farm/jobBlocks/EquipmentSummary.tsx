import type * as Api from '@/core/graphql/api';
import { useIntl } from '@/i18n';
import { inputToNumber, separateNumber } from '@/lib/numbers';
import { type SummaryProps, SummaryText, SummaryWrapper } from '@/ui/summary/SummaryWrapper';
import { normalizeEquipment } from '../equipment/logic';
import type { JobEquipment } from '../jobDraft/equipment';

type Unit = Api.EquipmentTankSizeUnitEnum | Api.EquipmentRateUnitEnum;

type EquipmentSummaryProps = SummaryProps & {
  equipment: JobEquipment | null | undefined;
  /** In place of the machine's own */
  overrideRate?: string | number | null;
};

/** The machine of a job, with what it holds and how much it gives */
export function EquipmentSummary({ equipment, overrideRate, ...rest }: EquipmentSummaryProps) {
  const { t } = useIntl();
  const machine = equipment && normalizeEquipment(equipment);
  const write = (value: string | number | null | undefined, unit: Unit | null | undefined) =>
    inputToNumber(value) && unit
      ? `${separateNumber(inputToNumber(value))} ${t(`equipmentUnitsShort.${unit}`)}`
      : undefined;
  const size = write(machine?.size, machine?.sizeUnits);
  const rate = write(inputToNumber(overrideRate) ? overrideRate : machine?.rate, machine?.rateUnits);
  return (
    <SummaryWrapper label={t('jobs.equipment')} {...rest}>
      {machine ? (
        <>
          <SummaryText>{[machine.name, size && `(${size})`].filter(Boolean).join(' ')}</SummaryText>
          {rate && <SummaryText>{rate}</SummaryText>}
        </>
      ) : (
        <SummaryText>{t('jobs.jobSummary.noData')}</SummaryText>
      )}
    </SummaryWrapper>
  );
}
