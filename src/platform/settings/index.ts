import { defaultHost } from './defaultHost';

/**
 * What differs from build to build. Each can be set in the environment of the build as EXPO_PUBLIC_ and its name;
 * the defaults are those of the local backend. (The bundler writes the values in, so each name must stand here whole.)
 */
export const API_HOST = process.env.EXPO_PUBLIC_API_HOST || defaultHost;
/** The page of a harvest that its label leads to; the code in the label follows */
export const API_HARVEST_OVERVIEW = process.env.EXPO_PUBLIC_API_HARVEST_OVERVIEW || `${API_HOST}/harvests`;
export const API_URL = process.env.EXPO_PUBLIC_API_URL || `${API_HOST}/graphql`;

/** The identity provider: a domain such as "login.tillora.example", or a whole address */
export const AUTH0_CUSTOM_DOMAIN = process.env.EXPO_PUBLIC_AUTH0_CUSTOM_DOMAIN || `${API_HOST}/oidc`;
export const AUTH0_CLIENT_ID = process.env.EXPO_PUBLIC_AUTH0_CLIENT_ID || 'tillora-app';
export const AUTH0_AUDIENCE = process.env.EXPO_PUBLIC_AUTH0_AUDIENCE || 'tillora-api';
/** Stands before the provider's own claims in an ID token */
export const CLAIM_NAMESPACE = process.env.EXPO_PUBLIC_CLAIM_NAMESPACE || 'https://tillora.example/';

export const IP_LOOKUP_URL = process.env.EXPO_PUBLIC_IP_LOOKUP_URL || `${API_HOST}/ip-lookup`;
export const IPDATA_CO_API_KEY = process.env.EXPO_PUBLIC_IPDATA_CO_API_KEY || '';
/** Accounts with a higher id have to verify their e-mail address first. Set to nothing, nobody has to. */
export const COUNT_USERS = process.env.EXPO_PUBLIC_COUNT_USERS ?? '0';

/** Satellite pictures, such as "https://tiles.example/{z}/{x}/{y}.jpg"; without them the backend is asked for its own. */
export const MAP_TILE_URL = process.env.EXPO_PUBLIC_MAP_TILE_URL || '';
export const MAP_TILE_ATTRIBUTION = process.env.EXPO_PUBLIC_MAP_TILE_ATTRIBUTION || '';
/** Parcels of the Spanish registry */
export const PARCEL_TILES_HOST = process.env.EXPO_PUBLIC_PARCEL_TILES_HOST || API_HOST;

/** The login of the Spanish region whose farm register wants one */
export const API_LINK_CASTILLA_LEON = process.env.EXPO_PUBLIC_API_LINK_CASTILLA_LEON || `${API_HOST}/regional-login`;
export const API_KEY_CASTILLA_LEON = process.env.EXPO_PUBLIC_API_KEY_CASTILLA_LEON || '';

/** Vendors' keys: a service without its key does nothing. */
export const SENTRY_DSN = process.env.EXPO_PUBLIC_SENTRY_DSN || '';
export const CIO_CDP_API_KEY = process.env.EXPO_PUBLIC_CIO_CDP_API_KEY || '';
export const INTERCOM_APP_ID = process.env.EXPO_PUBLIC_INTERCOM_APP_ID || '';
export const INTERCOM_ANDROID_KEY = process.env.EXPO_PUBLIC_INTERCOM_ANDROID_KEY || '';
export const INTERCOM_IOS_KEY = process.env.EXPO_PUBLIC_INTERCOM_IOS_KEY || '';

/** A recorded track to replay in place of the device's position, and how many times as fast: see `position` */
export const REPLAY_TRACK = process.env.EXPO_PUBLIC_REPLAY_TRACK || '';
export const REPLAY_SPEED = process.env.EXPO_PUBLIC_REPLAY_SPEED || '1';

/** A short silent film (MP4) in which somebody draws a field; new users see it. */
export const FIELD_TUTORIAL_VIDEO = process.env.EXPO_PUBLIC_FIELD_TUTORIAL_VIDEO || `${API_HOST}/field-tutorial.mp4`;

export const APP_STORE_ADDRESS = process.env.EXPO_PUBLIC_APP_STORE_ADDRESS || 'https://apps.tillora.example/ios';
export const GOOGLE_PLAY_ADDRESS =
  process.env.EXPO_PUBLIC_GOOGLE_PLAY_ADDRESS || 'https://apps.tillora.example/android?id=tillora';
