import { gql } from '@apollo/client';
import { CauseFragment } from '../causes/fragments';
import { NamedFieldFragment } from '../fields/fragments';

/** Notifications ask for the category under another name. */
export const FieldNoteDetailsFragment = gql`
  fragment FieldNoteDetailsFragment on FieldNote {
    id
    field {
      ...NamedFieldFragment
    }
    point {
      x
      y
    }
    description
    createdAt
    images {
      id
      path
    }
    sharedWithAdvisor
    author {
      id
      firstName
      lastName
      email
      profileImage {
        path
      }
    }
    comments {
      id
      text
      createdAt
      author {
        id
        firstName
        lastName
        profileImage {
          path
        }
      }
    }
    labels
    amount
    fieldNoteCauses {
      ...CauseFragment
    }
    aiComment
  }
  ${NamedFieldFragment}
  ${CauseFragment}
`;

export const FieldNoteFragment = gql`
  fragment FieldNoteFragment on FieldNote {
    ...FieldNoteDetailsFragment
    category
  }
  ${FieldNoteDetailsFragment}
`;
