import { gql } from '@apollo/client';

/** A person as others on the farm see him. */
export const UserFragment = gql`
  fragment UserFragment on Account {
    id
    email
    firstName
    lastName
    profileImage {
      path
    }
    plantProtectionCertificate {
      id
      registrationNumber
      expirationDate
    }
  }
`;

/** The signed-in user's own account. */
export const FullUserFragment = gql`
  fragment FullUserFragment on Account {
    id
    email
    firstName
    lastName
    mobilePhone
    profileImage {
      path
    }
    createdAt
    locale
    intercomHash {
      intercomHashIos
      intercomHashAndroid
    }
    plantProtectionCertificate {
      id
      expirationDate
      registrationNumber
    }
    personalId
    validPersonalId
  }
`;
