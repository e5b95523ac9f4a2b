import { kind, type Store } from '../store/store';
import { ACCOUNTS } from '../features/accounts';

/** Somebody who can sign in, as the identity provider knows him. */
export interface IdentityRecord {
  /** Such as "auth0|17": the way of signing in, and the person's id there. */
  sub: string;
  email: string;
  /** Null for somebody who signed up in another way than he signs in now: no account knows him. */
  accountId: string | null;
  loginCount: number;
  /** How the sign-in page shows somebody of the demo. */
  name?: string;
  about?: string;
}

export const IDENTITIES = kind<IdentityRecord>('identity');

type Person = Pick<IdentityRecord, 'email' | 'accountId' | 'name' | 'about'>;

/** Makes somebody able to sign in. */
export const addIdentity = (store: Store, person: Person) =>
  store.add(IDENTITIES, {
    ...person,
    sub: `${person.accountId ? 'auth0' : 'google-oauth2'}|${person.email}`,
    loginCount: 0,
  });

/** The account that an identity is linked to, if there still is one. */
export function findAccountOfSub(store: Store, sub: string) {
  return store.get(ACCOUNTS, store.first(IDENTITIES, { sub })?.accountId);
}

/** A first sign-in also ends an invitation. */
export function countSignIn(store: Store, sub: string): void {
  const identity = store.first(IDENTITIES, { sub })!;
  store.change(IDENTITIES, identity.id, { loginCount: identity.loginCount + 1 });
  if (identity.accountId) store.change(ACCOUNTS, identity.accountId, { isPending: false });
}
