import { ACCOUNTS, IDENTITIES, type IdentityRecord } from '../features/people/accounts';
import type { Store } from '../store/store';

type Person = Pick<IdentityRecord, 'email' | 'accountId' | 'name' | 'about'>;

/** Makes somebody able to sign in. */
export const addIdentity = (store: Store, person: Person) =>
  store.add(IDENTITIES, {
    ...person,
    sub: person.accountId ? `auth0|${person.accountId}` : `google-oauth2|${person.email}`,
    loginCount: 0,
  });

/** The account that an identity is linked to, if there is one. */
export function findAccountOfSub(store: Store, sub: string) {
  return store.get(ACCOUNTS, store.first(IDENTITIES, { sub })?.accountId);
}

/** A first sign-in also ends an invitation. */
export function countSignIn(store: Store, sub: string): void {
  const identity = store.first(IDENTITIES, { sub })!;
  store.change(IDENTITIES, identity.id, { loginCount: identity.loginCount + 1 });
  if (identity.accountId) store.change(ACCOUNTS, identity.accountId, { isPending: false });
}
