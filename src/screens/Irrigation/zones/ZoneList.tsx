import type { IrrigationZone } from '@/farm/irrigation/data';
import { formatFlowRate } from '@/farm/irrigation/flowRate';
import { writeSystem } from '@/farm/irrigation/systems';
import { useIntl } from '@/i18n';
import { useAppNavigation } from '@/ui/navigation';
import { IrrigationRow } from '../IrrigationRow';
import { RefreshedList } from '../RefreshedList';

type ZoneListProps = { zones: readonly IrrigationZone[]; refetch: () => Promise<unknown>; canEdit: boolean };

export function ZoneList({ zones, refetch, canEdit }: ZoneListProps) {
  const { t } = useIntl();
  const navigation = useAppNavigation();
  return (
    <RefreshedList refetch={refetch}>
      {zones.map((zone) => (
        <IrrigationRow
          key={zone.id}
          title={zone.name}
          details={[writeSystem(zone.type, t), formatFlowRate(zone.valve, t)]}
          onPress={canEdit ? () => navigation.navigate('IrrigationSummary', { irrigationZone: zone }) : undefined}
        />
      ))}
    </RefreshedList>
  );
}
