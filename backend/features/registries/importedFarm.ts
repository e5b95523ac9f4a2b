import { membershipsOf } from '../../access';
import type { Context } from '../../context';
import { FARMS, type FarmRecord } from '../farms';

/**
 * The farm that the caller has taken over from a register already. Whoever lost the answer may have closed the app since,
 * and takes it over again: it is this one, and not a second farm.
 */
export function findImported(context: Context, isIt: (farm: FarmRecord) => boolean) {
  const own = membershipsOf(context).filter(({ role }) => role === 'FARMER');
  return own.map(({ farmId }) => context.store.get(FARMS, farmId)!).find(isIt);
}
