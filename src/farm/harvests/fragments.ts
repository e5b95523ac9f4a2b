import { gql } from '@apollo/client';
import { VarietyCategoryFragment } from '../fields/fragments';

/** Notifications ask for the rest under other names: jobs have an author and fields, too. */
export const HarvestListDetailsFragment = gql`
  fragment HarvestListDetailsFragment on Harvest {
    id
    createdAt
    date
    varietyCategory {
      ...VarietyCategoryFragment
    }
    variety
    quality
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

export const HarvestFieldFragment = gql`
  fragment HarvestFieldFragment on Field {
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
  ${VarietyCategoryFragment}
`;

export const HarvestListFragment = gql`
  fragment HarvestListFragment on Harvest {
    ...HarvestListDetailsFragment
    fields {
      ...HarvestFieldFragment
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
  }
  ${HarvestListDetailsFragment}
  ${HarvestFieldFragment}
`;

export const HarvestFragment = gql`
  fragment HarvestFragment on Harvest {
    ...HarvestListFragment
    comment
    images {
      id
      path
    }
    point {
      x
      y
    }
    teamMembers {
      id
      customId
      fullName
    }
  }
  ${HarvestListFragment}
`;
