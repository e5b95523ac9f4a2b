import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '../graphql/api';
import { FullUserFragment } from './fragments';

export const GET_PROFILE: TypedDocumentNode<Api.GetProfileQuery, Api.GetProfileQueryVariables> = gql`
  query GetProfile {
    profile {
      ...FullUserFragment
    }
  }
  ${FullUserFragment}
`;

export const UPDATE_PROFILE: TypedDocumentNode<Api.UpdateAccountMutation, Api.UpdateAccountMutationVariables> = gql`
  mutation UpdateAccount($input: AccountInput!) {
    updateAccount(input: $input) {
      ...FullUserFragment
    }
  }
  ${FullUserFragment}
`;

/** All that the server writes in the language of whoever asks. Records name these, and the cache holds each of them once. */
export const GET_TRANSLATIONS: TypedDocumentNode<Api.GetTranslationsQuery, Api.GetTranslationsQueryVariables> = gql`
  query GetTranslations {
    getCategories {
      id
      localizedName
    }
    getJustifications {
      id
      name
      description
    }
  }
`;

export const UPLOAD_PROFILE_IMAGE: TypedDocumentNode<
  Api.UploadProfileImageMutation,
  Api.UploadProfileImageMutationVariables
> = gql`
  mutation UploadProfileImage($file: Upload!) {
    uploadProfileImage(file: $file) {
      id
      profileImage {
        id
        path
      }
    }
  }
`;

export const DELETE_ACCOUNT: TypedDocumentNode<Api.DeleteAccountMutation, Api.DeleteAccountMutationVariables> = gql`
  mutation deleteAccount {
    deleteAccount
  }
`;

export const IS_EMAIL_VERIFIED: TypedDocumentNode<Api.IsEmailVerifiedQuery, Api.IsEmailVerifiedQueryVariables> = gql`
  query IsEmailVerified {
    isEmailVerified
  }
`;

export const SEND_EMAIL_VERIFICATION: TypedDocumentNode<
  Api.SendVerificationEmailMutation,
  Api.SendVerificationEmailMutationVariables
> = gql`
  mutation SendVerificationEmail {
    sendVerificationEmail
  }
`;

export const REGISTER_USER_DEVICE_TOKEN: TypedDocumentNode<
  Api.RegisterUserDeviceTokenMutation,
  Api.RegisterUserDeviceTokenMutationVariables
> = gql`
  mutation RegisterUserDeviceToken($token: String!, $deviceType: DeviceType!) {
    registerUserDeviceToken(token: $token, deviceType: $deviceType) {
      id
    }
  }
`;

export const DELETE_USER_DEVICE_TOKEN: TypedDocumentNode<
  Api.DeleteUserDeviceTokenMutation,
  Api.DeleteUserDeviceTokenMutationVariables
> = gql`
  mutation DeleteUserDeviceToken($accountId: ID!, $token: String!) {
    deleteUserDeviceToken(accountId: $accountId, token: $token) {
      id
    }
  }
`;
