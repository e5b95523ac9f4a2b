import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';

export const NotificationSettingsFragment = gql`
  fragment NotificationSettingsFragment on NotificationSettings {
    marketingEmails
    jobsPushNotifications
    fieldNotesPushNotifications
    timesheetsPushNotifications
    harvestPushNotifications
  }
`;

export const GET_NOTIFICATION_SETTINGS: TypedDocumentNode<
  Api.GetNotificationSettingsQuery,
  Api.GetNotificationSettingsQueryVariables
> = gql`
  query GetNotificationSettings {
    notificationSettings {
      ...NotificationSettingsFragment
    }
  }
  ${NotificationSettingsFragment}
`;

export const UPDATE_NOTIFICATION_SETTINGS: TypedDocumentNode<
  Api.UpdateNotificationSettingsMutation,
  Api.UpdateNotificationSettingsMutationVariables
> = gql`
  mutation UpdateNotificationSettings($settings: NotificationSettingsInput!) {
    updateNotificationSettings(settings: $settings) {
      ...NotificationSettingsFragment
    }
  }
  ${NotificationSettingsFragment}
`;
