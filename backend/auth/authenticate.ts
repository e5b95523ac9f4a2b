import type { IncomingMessage } from 'node:http';
import type Provider from 'oidc-provider';
import type { Context } from '../context';
import { originOf } from '../http/origin';
import type { Store } from '../store/store';
import { findAccountOfSub } from './identities';

/** What the bearer of an access token may do: everything his account may, or the HTTP status that refuses him. */
export type Authenticate = (token: string | undefined, request: IncomingMessage) => Promise<Context | 401 | 404>;

export const authenticateWith =
  (store: Store, provider: Provider): Authenticate =>
  async (token, request) => {
    const accessToken = token && (await provider.AccessToken.find(token.replace(/^Bearer /, '')));
    if (!accessToken) return 401;
    const account = findAccountOfSub(store, accessToken.accountId);
    return account ? { store, callerId: account.id, origin: originOf(request) } : 404;
  };
