import { gql } from '@apollo/client';

export const CauseFragment = gql`
  fragment CauseFragment on Cause {
    id
    name
    type
    description
    createdAt
  }
`;
