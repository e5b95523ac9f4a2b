import { useEffect } from 'react';
import { useSession } from '@/core/auth';
import { GET_FEATURE_FLAGS, GET_LOCATIONS } from '@/core/currentFarm/documents';
import { client } from '@/core/graphql/GraphqlProvider';
import { GET_PROFILE, IS_EMAIL_VERIFIED } from '@/core/profile/documents';
import { noop } from '@/lib/values';

const FIRST_QUERIES = [GET_LOCATIONS, GET_PROFILE, IS_EMAIL_VERIFIED, GET_FEATURE_FLAGS];

/**
 * Asks at once for what the first screen needs, beside the user check. The providers ask one after another, and find
 * their answers here. What fails is asked again by them.
 */
export function useAskAhead(): void {
  const isAuthenticated = useSession((session) => session.authData !== null);
  useEffect(() => {
    if (isAuthenticated) for (const query of FIRST_QUERIES) client.query<unknown>({ query }).catch(noop);
  }, [isAuthenticated]);
}
