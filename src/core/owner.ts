import type { TypedDocumentNode } from '@apollo/client';
import { useLocation } from './currentFarm';
import { useProfile } from './profile';
import { AccountRoleEnum } from './schema/enums';

/** Whose products, treatments and causes they are */
export type Owner = { kind: 'location' | 'account'; id: string; country: string | null };

/** The farm. An advisor has products and causes of his own, the same on every farm that he advises. */
export function useOwner(): Owner {
  const { id, relation, country } = useLocation();
  const profile = useProfile();
  return relation === AccountRoleEnum.Advisor
    ? { kind: 'account', id: profile.id, country }
    : { kind: 'location', id, country };
}

type OwnerVariables = { locationId: string } | { accountId: string };

export const ownerVariables = ({ kind, id }: Owner): OwnerVariables =>
  kind === 'account' ? { accountId: id } : { locationId: id };

/** Most operations exist once for farms and once for accounts, and answer alike. */
export const forOwner =
  <Data, OfFarm extends { locationId: string }, OfAccount extends { accountId: string }>(
    location: TypedDocumentNode<Data, OfFarm>,
    account: TypedDocumentNode<Data, OfAccount>,
  ) =>
  ({ kind }: Owner) =>
    ({ location, account })[kind] as TypedDocumentNode<Data, Omit<OfFarm, 'locationId'> & OwnerVariables>;
