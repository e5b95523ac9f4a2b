import { gql } from '@apollo/client';
import { VarietyCategoryFragment } from '../fields/fragments';

export const HarvestListFragment = gql`
  fragment HarvestListFragment on Harvest {
    id
    createdAt
    date
    varietyCategory {
      ...VarietyCategoryFragment
    }
    variety
    quality
    fields {
      id
      name
      geometry {
        x
        y
      }
      areaSize
      varieties {
        id
        name
        percentage
        varietyCategory {
          ...VarietyCategoryFragment
        }
        identifier
        rows
        length
        width
      }
      numberOfPlants
      reentryAllowedDate
      harvestAllowedDate
      plantHeight
    }
    author {
      id
      firstName
      lastName
      email
      profileImage {
        path
      }
    }
    jobId
    countingUnit
    pieceData {
      count
    }
    boxData {
      count
      name
      size
      unit
    }
    weightData {
      weight
      unit
    }
    teams {
      id
      name
    }
    teamLeads {
      id
      email
      firstName
      lastName
      profileImage {
        path
      }
    }
  }
  ${VarietyCategoryFragment}
`;

export const HarvestFragment = gql`
  fragment HarvestFragment on Harvest {
    id
    createdAt
    date
    varietyCategory {
      ...VarietyCategoryFragment
    }
    variety
    quality
    comment
    fields {
      id
      name
      areaSize
      geometry {
        x
        y
      }
      varieties {
        id
        name
        percentage
        varietyCategory {
          ...VarietyCategoryFragment
        }
        identifier
        rows
        length
        width
      }
    }
    author {
      id
      firstName
      lastName
      email
      profileImage {
        path
      }
    }
    images {
      id
      path
    }
    point {
      x
      y
    }
    jobId
    countingUnit
    pieceData {
      count
    }
    boxData {
      count
      name
      size
      unit
    }
    weightData {
      weight
      unit
    }
    teams {
      id
      name
    }
    teamMembers {
      id
      customId
      fullName
    }
    teamLeads {
      id
      email
      firstName
      lastName
      profileImage {
        path
      }
    }
  }
  ${VarietyCategoryFragment}
`;
