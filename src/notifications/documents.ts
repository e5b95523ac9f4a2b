import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';

/** What the user has not seen yet, on all his farms. */
export const GET_UNSEEN_NOTIFICATIONS: TypedDocumentNode<
  Api.GetUnseenNotificationsQuery,
  Api.GetUnseenNotificationsQueryVariables
> = gql`
  query GetUnseenNotifications {
    getUnseenNotifications {
      locationId
      notifications {
        id
        type
        seen
        entity {
          __typename
          ... on Job {
            id
          }
          ... on Note {
            id
          }
          ... on FieldNote {
            id
            field {
              id
            }
          }
          ... on FieldNoteComment {
            id
          }
          ... on Harvest {
            id
          }
          ... on Timesheet {
            id
          }
          ... on CompanyLocationInviteNotification {
            companyId
            companyName
            locationId
            status
          }
        }
        parentEntity {
          __typename
          ... on FieldNote {
            id
            field {
              id
            }
          }
          ... on Job {
            id
          }
        }
      }
    }
  }
`;

export const MARK_NOTIFICATIONS_AS_SEEN: TypedDocumentNode<
  Api.MarkNotificationsAsSeenMutation,
  Api.MarkNotificationsAsSeenMutationVariables
> = gql`
  mutation MarkNotificationsAsSeen($locationId: ID!, $notificationIds: [ID!]!) {
    markNotificationsAsSeen(locationId: $locationId, notificationIds: $notificationIds)
  }
`;

export const NotificationFragment: TypedDocumentNode<Api.NotificationFragment> = gql`
  fragment NotificationFragment on Notification {
    id
    seen
  }
`;
