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
  /** Who this is in the demo, for the sign-in page. */
  about?: string;
}

export const IDENTITIES = kind<IdentityRecord>('identity');

/** Makes somebody able to sign in with this address. His first sign-in also ends an invitation. */
export function addIdentity(store: Store, email: string, accountId: string | null, about?: string) {
  const provider = accountId ? 'auth0' : 'google-oauth2';
  return store.add(IDENTITIES, { sub: `${provider}|${email}`, email, accountId, loginCount: 0, about });
}

/** The account that an identity is linked to, if there still is one. */
export function findAccountOfSub(store: Store, sub: string) {
  return store.get(ACCOUNTS, store.first(IDENTITIES, { sub })?.accountId);
}

export function countSignIn(store: Store, sub: string): void {
  const identity = store.first(IDENTITIES, { sub })!;
  store.change(IDENTITIES, identity.id, { loginCount: identity.loginCount + 1 });
  if (identity.accountId) store.change(ACCOUNTS, identity.accountId, { isPending: false });
}
