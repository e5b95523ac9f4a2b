import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';

/** Whether any company waits for an answer: all that the first screen depends on */
export const GET_PENDING_INVITATIONS: TypedDocumentNode<
  Api.PendingInvitationsQuery,
  Api.PendingInvitationsQueryVariables
> = gql`
  query PendingInvitations {
    locationCompanyInvites(filterBy: { status: PENDING }) {
      id
    }
  }
`;
