import { gql } from '@apollo/client';

export const LocationFragment = gql`
  fragment LocationFragment on Location {
    id
    name
    orgNumber
    businessName
    address
    city
    zip
    country
    areaUnit
    seasonCutoffDate
    createdAt
    timeZone
    productionMethods
    vatNumber
    currency
    spanishSpec {
      siexLocationId
      reaLocationId
      siexCommunityId
      siexRegion
      synchronizedAt
    }
    swissSpec {
      swissLocationId
    }
    hideProductInventoryPopup
  }
`;
