import type { FlowRateUnitEnum } from '../../schema/types';
import { GALLON_IN_LITERS } from '../../../src/lib/units';
import type { ValveRecord } from './records';

/** Litres in one of each. */
const SIZES: Record<FlowRateUnitEnum, number> = { LITER_PER_HOUR: 1, GALLON_PER_HOUR: GALLON_IN_LITERS };

/** What runs through a valve in so many seconds; null where nobody knows. */
export const litersOf = (valve: Pick<ValveRecord, 'flowRate' | 'flowRateUnit'> | null, seconds: number) =>
  valve && (valve.flowRate * SIZES[valve.flowRateUnit] * seconds) / 3600;
