import { useQuery } from '@apollo/client/react';
import { useHasLasted } from '@/lib/useHasLasted';
import { GET_PENDING_INVITATIONS } from './invitationDocuments';

/** Who is out of reach starts without the answer: the request also stands among his notifications. */
const LONGEST_WAIT_MS = 5000;

/** Whether a company waits for the user's answer, to start with that. Undefined until it is known, or has taken too long. */
export function useHasPendingEnterpriseInvitation(): boolean | undefined {
  const { data, loading } = useQuery(GET_PENDING_INVITATIONS);
  const takesLong = useHasLasted(LONGEST_WAIT_MS, loading);
  return loading && !takesLong ? undefined : Boolean(data?.locationCompanyInvites.length);
}
