import type { GraphQLResolveInfo } from 'graphql';
import { MEMBERS } from '../../access';
import type { Context } from '../../context';
import { sendMail } from '../../outbox';
import type { AccountInput, AccountRoleEnum, Resolvers } from '../../schema/types';
import { farmOf } from '../farms';
import { categoryOf } from '../fields/categories';
import { releaseJobs, resumeJobs } from '../jobs/assignees';
import { ACCOUNTS, callerOf, findAccountByEmail, readEmail } from './accounts';
import { mailIn } from './mailTexts';

/**
 * Makes somebody a member: at once when the address is known to be his, else once he has proved it. Whom nobody knows yet
 * gets an account that waits for him.
 */
export function invite(
  context: Context,
  farmId: string,
  input: AccountInput,
  role: AccountRoleEnum,
  { categoryIds, hasOther }: { categoryIds?: string[]; hasOther?: boolean } = {},
) {
  const { store } = context;
  const email = readEmail(input.email);
  categoryIds?.forEach(categoryOf); // fails for one that there is not
  const { firstName, lastName = null } = input;
  const known = findAccountByEmail(store, email);
  const names = { firstName, lastName };
  // Until somebody signs in with the address, he is called as the last invitation did.
  const isRenamed = known?.isPending && firstName;
  const account = isRenamed
    ? store.change(ACCOUNTS, known.id, names)
    : (known ?? store.add(ACCOUNTS, { email, ...names, isPending: true }));

  const membership = { farmId, accountId: account.id, role, categoryIds, isWaiting: !account.isEmailVerified };
  const roles = store.find(MEMBERS, { farmId, accountId: account.id });
  const held = roles.find((one) => one.role === role);
  if (held) store.change(MEMBERS, held.id, membership);
  else store.add(MEMBERS, membership);
  resumeJobs(store, account.id, farmId);

  // Whoever is new here has no language yet: it will be that of his farm.
  const host = callerOf(context);
  const isAtWork = account.isEmailVerified && (hasOther || roles.length > 0);
  sendMail(store, {
    to: email,
    ...mailIn(account.locale ?? host.locale, isAtWork ? 'role' : 'invite', {
      farm: farmOf(context, farmId).name,
      name: host.firstName || host.email,
      email,
    }),
    link: '/',
  });
  return account;
}

/** Whoever gets another role in place of his own loses that one in the same request. */
const isSwap = ({ operation }: GraphQLResolveInfo) =>
  operation.selectionSet.selections.some(
    (field) => field.kind === 'Field' && field.name.value === 'deactivateUserOnLocation',
  );

export const members: Resolvers = {
  Query: {
    members: (_, { locationId }, { store }) => store.find(MEMBERS, { farmId: locationId }),
  },
  Mutation: {
    inviteDriver: (_, { locationId, input }, context, info) =>
      invite(context, locationId, input, 'DRIVER', { hasOther: isSwap(info) }),
    inviteManager: (_, { locationId, input }, context, info) =>
      invite(context, locationId, input, 'MANAGER', { hasOther: isSwap(info) }),
    inviteAdvisor: (_, { locationId, input, fieldCategoryIds: categoryIds }, context, info) =>
      invite(context, locationId, input, 'ADVISOR', { categoryIds, hasOther: isSwap(info) }),
    updateAdvisorFieldCategories(_, { locationId, accountId, fieldCategoryIds }, { store }) {
      fieldCategoryIds.forEach(categoryOf);
      const advisor = store.first(MEMBERS, { farmId: locationId, accountId, role: 'ADVISOR' });
      if (advisor) store.change(MEMBERS, advisor.id, { categoryIds: fieldCategoryIds });
      return advisor !== undefined;
    },
    deactivateUserOnLocation(_, { locationId, accountId }, { store }) {
      const held = store.find(MEMBERS, { farmId: locationId, accountId });
      const taken = held.filter(({ role }) => role !== 'FARMER');
      for (const { id } of taken) store.remove(MEMBERS, id);
      if (taken.length === held.length) releaseJobs(store, accountId, { farmId: locationId });
      return taken.length > 0;
    },
  },
  LocationMember: {
    account: ({ accountId, isWaiting = false }, _, { store }) => ({
      ...store.get(ACCOUNTS, accountId)!,
      isPending: isWaiting,
    }),
    accountRole: ({ role }) => role,
    categories: ({ categoryIds }) => categoryIds?.map(categoryOf) ?? null,
  },
};
