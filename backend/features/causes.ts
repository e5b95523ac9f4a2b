import { matchesQuery } from '../../src/lib/matchesQuery';
import type { Context } from '../context';
import { badInput, notFound } from '../errors';
import type { CauseFilterInput, CauseInput, PageInput, Resolvers } from '../schema/types';
import { page } from '../store/page';
import { kind, type Store, type Stored } from '../store/store';
import { OFFICIAL_CAUSES, type OfficialCause } from './officialCauses';
import { callerOf } from './people/accounts';

/** A reason for a treatment: a farm's own, an advisor's own, or one that a partner company's library brings along. */
interface CauseRecord extends CauseInput {
  farmId?: string;
  accountId?: string;
  companyId?: string;
  /** No list offers it any more. The treatments, jobs and notes that name it still do. */
  deleted?: boolean;
}

type Owner = { farmId: string } | { accountId: string };

export const CAUSES = kind<CauseRecord>('cause');

/** The causes that a treatment, job or note names, in its order. */
export const causesOf = (store: Store, ids: string[] | null | undefined): (Stored<CauseRecord> | OfficialCause)[] =>
  (ids ?? []).flatMap((id) => OFFICIAL_CAUSES.get(id) ?? store.get(CAUSES, id) ?? []);

/**
 * Refuses causes that are neither official, a partner's, the farm's nor the caller's own. Those that the record names
 * already may stay, whoever wrote them.
 */
export function checkCauses(
  { store, callerId }: Context,
  farmId: string | undefined,
  ids: string[] | null | undefined,
  heldIds?: string[] | null,
): void {
  for (const id of ids ?? []) {
    if (OFFICIAL_CAUSES.has(id) || heldIds?.includes(id)) continue;
    const cause = store.get(CAUSES, id);
    if (!cause || !(cause.companyId || cause.accountId === callerId || (farmId && cause.farmId === farmId)))
      throw notFound(CAUSES.name);
  }
}

function ownCauses(context: Context, owner: Owner, filter?: CauseFilterInput | null, pageInput?: PageInput | null) {
  const hasName = nameFilter(filter?.name);
  const found = context.store
    .find(CAUSES, owner)
    .filter((cause) => !cause.deleted && hasName(cause) && (!filter?.type || cause.type === filter.type));
  return page(found, pageInput, ['name', 'createdAt'], callerOf(context).locale);
}

function nameFilter(text: string | null | undefined) {
  return ({ name }: { name: string }) => matchesQuery(name, text ?? '');
}

function checked({ name, type, description }: CauseInput): CauseInput {
  if (!name.trim()) throw badInput('A cause needs a name');
  return { name: name.trim(), type, description };
}

function ownCause({ store }: Context, owner: Owner, id: string): Stored<CauseRecord> {
  const cause = store.find(CAUSES, owner).find((one) => one.id === id);
  if (!cause) throw notFound(CAUSES.name);
  return cause;
}

function addCause({ store }: Context, owner: Owner, input: CauseInput) {
  return store.add(CAUSES, { ...checked(input), ...owner });
}

function changeCause(context: Context, owner: Owner, id: string, input: CauseInput) {
  const cause = ownCause(context, owner, id);
  if (cause.deleted) throw notFound(CAUSES.name);
  return context.store.change(CAUSES, cause.id, checked(input));
}

/** Two may do it at once, and an answer may get lost: it is no error to delete what is deleted. */
function deleteCause(context: Context, owner: Owner, id: string) {
  return context.store.change(CAUSES, ownCause(context, owner, id).id, { deleted: true });
}

export const causes: Resolvers = {
  Query: {
    getLocationCauses: (_, { locationId, filterBy, pageInput }, context) =>
      ownCauses(context, { farmId: locationId }, filterBy, pageInput),
    getAccountCauses: (_, { accountId, filterBy, pageInput }, context) =>
      ownCauses(context, { accountId }, filterBy, pageInput),
    governmentCauses(_, { filterBy: { country, name }, pageInput }, context) {
      const hasName = nameFilter(name);
      const found = [...OFFICIAL_CAUSES.values()].filter((cause) => cause.country === country && hasName(cause));
      return page(found, pageInput, ['name'], callerOf(context).locale);
    },
  },
  Mutation: {
    createLocationCause: (_, { locationId, input }, context) => addCause(context, { farmId: locationId }, input),
    editLocationCause: (_, { locationId, causeId, input }, context) =>
      changeCause(context, { farmId: locationId }, causeId, input),
    deleteLocationCause: (_, { locationId, causeId }, context) => deleteCause(context, { farmId: locationId }, causeId),
    addAccountCause: (_, { accountId, input }, context) => addCause(context, { accountId }, input),
    updateAccountCause: (_, { accountId, causeId, input }, context) =>
      changeCause(context, { accountId }, causeId, input),
    deleteAccountCause: (_, { accountId, causeId }, context) => deleteCause(context, { accountId }, causeId),
  },
};
