import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import {
  FieldNoteNotificationFragment,
  HarvestNotificationFragment,
  JobNotificationFragment,
  TimesheetNotificationFragment,
} from './fragments';

export const GET_NOTIFICATIONS: TypedDocumentNode<Api.GetNotificationsQuery, Api.GetNotificationsQueryVariables> = gql`
  query GetNotifications($locationId: ID!, $pageInput: PageInput!, $locale: String) {
    getNotifications(locationId: $locationId, pageInput: $pageInput) {
      totalPages
      totalElements
      content {
        id
        type
        createdBy {
          id
          firstName
          lastName
          email
        }
        createdAt
        seen
        entity {
          __typename
          ...FieldNoteNotificationFragment
          ...JobNotificationFragment
          ... on Note {
            id
          }
          ... on FieldNoteComment {
            id
          }
          ...TimesheetNotificationFragment
          ...HarvestNotificationFragment
          ... on CompanyLocationInviteNotification {
            companyId
            companyName
            locationId
            status
          }
        }
        parentEntity {
          __typename
          ...FieldNoteNotificationFragment
          ...JobNotificationFragment
        }
      }
    }
  }
  ${FieldNoteNotificationFragment}
  ${JobNotificationFragment}
  ${HarvestNotificationFragment}
  ${TimesheetNotificationFragment}
`;
