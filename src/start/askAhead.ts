import { GET_FEATURE_FLAGS, GET_LOCATIONS } from '@/core/currentFarm/documents';
import { client } from '@/core/graphql/GraphqlProvider';
import { GET_PROFILE, IS_EMAIL_VERIFIED } from '@/core/profile/documents';
import { tabScreens } from '@/navigation/screens';
import { readCode } from '@/ui/lazyPiece';

const FIRST_QUERIES = [GET_LOCATIONS, GET_PROFILE, IS_EMAIL_VERIFIED, GET_FEATURE_FLAGS];

/**
 * Gets all that the first screen needs in one go, beside the user check. The providers, which would ask one after
 * another, find it here. What fails is asked again by them.
 */
export const askAhead = (): Promise<unknown> =>
  Promise.allSettled([...FIRST_QUERIES.map((query) => client.query<unknown>({ query })), readCode(tabScreens.Fields!)]);
