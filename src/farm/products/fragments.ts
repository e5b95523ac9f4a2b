import { gql } from '@apollo/client';

/** A product in short */
export const ProductLiteFragment = gql`
  fragment ProductLiteFragment on Product {
    id
    name
    createdAt
    discriminator
  }
`;
