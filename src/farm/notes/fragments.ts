import { gql } from '@apollo/client';
import { CauseFragment } from '../causes/fragments';

export const FieldNoteFragment = gql`
  fragment FieldNoteFragment on FieldNote {
    id
    field {
      id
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
    category
    aiComment
  }
  ${CauseFragment}
`;
