import type * as Api from '@/core/graphql/api';
import { FlowRateUnitEnum } from '@/core/schema/enums';
import type { Translate } from '@/i18n';
import { separateNumber } from '@/lib/numbers';

type Flow = Partial<Pick<Api.ValveFragment, 'flowRate' | 'flowRateUnit'>> | null | undefined;

const isInGallons = (flow: Flow) => flow?.flowRateUnit === FlowRateUnitEnum.GALLON_PER_HOUR;

/** "1 200 L/hr" */
export const formatFlowRate = (flow: Flow, t: Translate): string =>
  `${separateNumber(flow?.flowRate ?? 0)} ${t(isInGallons(flow) ? 'units.gallon/hours' : 'units.liters/hours')}`;

/** "L/h" */
export const writeFlowRateUnit = (flow: Flow, t: Translate): string =>
  t(isInGallons(flow) ? 'units.gallon/hoursShort' : 'units.liters/hoursShort');

/** "1 200 L/h" */
export const formatShortFlowRate = (flow: Flow, t: Translate): string =>
  `${separateNumber(flow?.flowRate ?? 0)} ${writeFlowRateUnit(flow, t)}`;

/** A valve goes on in the unit that it was measured in, whatever the farm counts in by now. */
export const getFlowRateUnit = (valve: Flow, isImperial: boolean): FlowRateUnitEnum =>
  valve?.flowRateUnit ?? (isImperial ? FlowRateUnitEnum.GALLON_PER_HOUR : FlowRateUnitEnum.LITER_PER_HOUR);
