import { GET_FEATURE_FLAGS, GET_LOCATIONS } from '@/core/currentFarm/documents';
import { client } from '@/core/graphql/GraphqlProvider';
import { GET_PROFILE, IS_EMAIL_VERIFIED } from '@/core/profile/documents';
import { GET_PENDING_INVITATIONS } from '@/farm/companies/invitationDocuments';
import { noop } from '@/lib/values';

const FIRST_QUERIES = [GET_LOCATIONS, GET_PROFILE, IS_EMAIL_VERIFIED, GET_FEATURE_FLAGS, GET_PENDING_INVITATIONS];

/**
 * Gets all that the first screen needs in one go, while the app is made ready and the server checks the user. The
 * providers, which would ask one after another, find it here or on its way. What fails is asked again by them.
 */
export function askAhead(): void {
  for (const query of FIRST_QUERIES) client.query<unknown>({ query }).catch(noop);
}
