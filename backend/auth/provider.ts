import { AsyncLocalStorage } from 'node:async_hooks';
import { generateKeyPairSync, randomBytes } from 'node:crypto';
import Provider, { interactionPolicy, type JWK } from 'oidc-provider';
import { originOf } from '../http/origin';
import { kind, type Store } from '../store/store';
import { ACCOUNTS, IDENTITIES } from '../features/people/accounts';
import { makeAdapter } from './adapter';

export const CLIENT_ID = 'tillora-app';
/** Stands before the names of our own claims in an ID token. */
const CLAIMS = 'https://tillora.example/';
const APP_SCHEME = 'tillora:';
const YEAR = 365 * 24 * 3600;

const KEYS = kind<{ signing: JWK; cookies: string }>('keys');

/** The OpenID Connect provider behind the app's sign-in: a public client with PKCE, and refresh tokens that last. */
export function makeProvider(store: Store, issuer: string, accessTokenSeconds: number): Provider {
  const keys = store.first(KEYS, {}) ?? store.add(KEYS, makeKeys());
  const policy = interactionPolicy.base();
  policy.remove('consent'); // everybody agrees to our own app

  const provider = new Provider(issuer, {
    adapter: makeAdapter(store),
    jwks: { keys: [keys.signing] },
    cookies: { keys: [keys.cookies] },
    clients: [
      {
        client_id: CLIENT_ID,
        application_type: 'native',
        token_endpoint_auth_method: 'none',
        grant_types: ['authorization_code', 'refresh_token'],
        redirect_uris: ['http://127.0.0.1'],
        id_token_signed_response_alg: 'ES256',
      },
    ],
    claims: { openid: ['sub', `${CLAIMS}user_metadata`, `${CLAIMS}login_count`, `${CLAIMS}email`] },
    conformIdTokenClaims: false,
    findAccount(_, sub) {
      const identity = store.first(IDENTITIES, { sub });
      if (!identity) return undefined;
      const account = store.get(ACCOUNTS, identity.accountId);
      const person = account && { accountId: account.id, firstName: account.firstName, lastName: account.lastName };
      const claims = {
        sub,
        [`${CLAIMS}user_metadata`]: person ?? {},
        [`${CLAIMS}login_count`]: identity.loginCount,
        [`${CLAIMS}email`]: identity.email,
      };
      return { accountId: sub, claims: () => claims };
    },
    async loadExistingGrant({ oidc }) {
      const grant = new oidc.provider.Grant({ accountId: oidc.session!.accountId, clientId: oidc.client!.clientId });
      grant.addOIDCScope('openid profile offline_access');
      await grant.save();
      return grant;
    },
    issueRefreshToken: async () => true,
    expiresWithSession: async () => false,
    rotateRefreshToken: false,
    ttl: {
      AccessToken: accessTokenSeconds,
      IdToken: 3600,
      Grant: YEAR,
      RefreshToken: YEAR,
      Session: YEAR,
      Interaction: 3600,
    },
    interactions: { policy, url: (_, { uid }) => `/sign-in/${uid}` },
    features: { devInteractions: { enabled: false }, revocation: { enabled: true } },
    extraParams: ['audience', 'screen_hint'],
    clientBasedCORS: () => true,
    clockTolerance: 0,
    pkce: { required: () => true, methods: ['S256'] },
  });

  // A phone elsewhere comes through a proxy on this machine, which speaks HTTPS with it.
  provider.proxy = true;

  // The browser comes back to the page it left, on this machine or where it has reached this server; a phone to the app.
  // Nobody else is handed a code.
  const reached = new AsyncLocalStorage<string>();
  provider.use(({ req }, next) => reached.run(originOf(req), next));
  provider.Client.prototype.redirectUriAllowed = (uri) => {
    if (!URL.canParse(uri)) return false;
    const { protocol, hostname, origin } = new URL(uri);
    if (protocol === APP_SCHEME) return true;
    if (protocol === 'http:' && ['localhost', '127.0.0.1'].includes(hostname)) return true;
    const own = reached.getStore()!;
    return /^https?:$/.test(protocol) && URL.canParse(own) && origin === new URL(own).origin;
  };
  return provider;
}

function makeKeys() {
  const { privateKey } = generateKeyPairSync('ec', { namedCurve: 'P-256' });
  return { signing: privateKey.export({ format: 'jwk' }) as JWK, cookies: randomBytes(32).toString('hex') };
}
