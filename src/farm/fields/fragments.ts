import { gql } from '@apollo/client';

/** A crop, such as apple; `localizedName` is the name shown everywhere. */
export const VarietyCategoryFragment = gql`
  fragment VarietyCategoryFragment on VarietyCategory {
    id
    name
    localizedName
    label
    categoryType
    categoryGroup
    eppoCode
    faoCode
    siexCode
    swissCode
    germanyCode
    discriminator
  }
`;

export const FieldVarietyFragment = gql`
  fragment FieldVarietyFragment on FieldVariety {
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
    sowDate
  }
  ${VarietyCategoryFragment}
`;

/** What records bring along of their fields: enough to tell whether the farm's list is from before a change. */
export const NamedFieldFragment = gql`
  fragment NamedFieldFragment on Field {
    id
    name
    areaSize
  }
`;

export const FieldListFragment = gql`
  fragment FieldListFragment on Field {
    id
    fieldType
    name
    geometry {
      x
      y
    }
    geometryHint {
      circleCenter {
        x
        y
      }
      circleRadius
    }
    areaSize
    rootstock
    treeSupplier
    averageDistanceBetweenTreesInRows
    averageDistanceBetweenRows
    numberOfPlants
    productionMethod
    varieties {
      ...FieldVarietyFragment
    }
    plantHeight
    reentryAllowedDate
    harvestAllowedDate
    spanishSpec {
      provinceId
      municipalityId
      aggregateId
      zoneId
      polygonId
      landPlotId
      enclosureId
      surfaceArea
      usoSigpac
      sigpacFieldId
      reaDgcId
    }
    createdAt
    registrationNumber
    comment
    leafWallArea
  }
  ${FieldVarietyFragment}
`;

export const FieldCropsFragment = gql`
  fragment FieldCropsFragment on Field {
    varietyCrops {
      ...FieldVarietyFragment
    }
  }
  ${FieldVarietyFragment}
`;
