import { useState } from 'react';
import type { IrrigationZone } from '@/farm/irrigation/data';
import { writeSystem } from '@/farm/irrigation/systems';
import { useIntl } from '@/i18n';
import type { PlannedZone } from '../plan';
import { filterZones, withGone, type ZoneFilter } from './choice';

/**
 * The zones that a filter leaves. The lists stay the same while zones are chosen: then a press draws outlines anew, and
 * leaves names and valves alone.
 */
export function useShownZones(zones: readonly IrrigationZone[], planned: readonly PlannedZone[]) {
  const { t } = useIntl();
  const [filter, setFilter] = useState<ZoneFilter>({ query: '', types: [] });
  const all = withGone(zones, planned);
  const find = (by: ZoneFilter) => filterZones(all, by, (type) => writeSystem(type, t));
  return { all, shown: find(filter), find, filter, setFilter };
}
