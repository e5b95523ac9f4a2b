import { gql } from '@apollo/client';
import { CauseFragment } from '../causes/fragments';
import { VarietyCategoryFragment } from '../fields/fragments';

/** A product in short */
export const ProductLiteFragment = gql`
  fragment ProductLiteFragment on Product {
    id
    name
    createdAt
    discriminator
  }
`;

export const EnterpriseCompanyFragment = gql`
  fragment EnterpriseCompanyFragment on EnterpriseCompany {
    id
    name
    image {
      id
      path
      filename
      mimetype
      createdAt
    }
  }
`;

/** One registered use of a product */
export const TreatmentProductFragment = gql`
  fragment TreatmentProductFragment on ProductTreatment {
    id
    varietyCategory {
      ...VarietyCategoryFragment
    }
    amount
    unit
    waterMin
    waterMax
    waterUnit
    treatmentCauses {
      ...CauseFragment
    }
    withholdingPeriod
    maxApplicationsVegetation
    maxApplicationsCategory
    maxApplicationsCause
    applicationInterval
    maxVolume
    maxVolumeUnit
    maxVolumePerSeason
    maxVolumePerSeasonUnit
    plantMilestones
    registrationNumber
    licenseExpirationDate
    areaOfApplication
    cultivationType
    regulations
    governmentTreatmentId
  }
  ${VarietyCategoryFragment}
  ${CauseFragment}
`;

export const ProductFragment = gql`
  fragment ProductFragment on Product {
    id
    name
    type
    createdAt
    hasInventory
    productSpec {
      registrationNumber
      fracNumber
      reEntryInterval
      treatmentTime
      note
      manufacturerName
      licenseExpirationDate
      usageExpirationDate
      governmentRemarks
      ghsSignalWord
      traderRegistrationNumber
      fertilizerMaterial {
        id
        name
      }
      organicCarbon
    }
    treatments {
      ...TreatmentProductFragment
    }
    governmentProductSpec {
      governmentProductId
      country
      governmentReleaseDate
    }
    ingredients {
      id
      name
      amount
      unit
      active
      organicAmount
      organicUnit
      registrationNumber
      groupName
      fertilizerElement
    }
    images {
      id
      path
      filename
      mimetype
      createdAt
    }
    discriminator
    library {
      id
      name
      numberOfSubscribers
      company {
        ...EnterpriseCompanyFragment
      }
    }
    takenFromId
  }
  ${TreatmentProductFragment}
  ${EnterpriseCompanyFragment}
`;

/** A treatment on offer in the official catalogue or a partner's library */
export const CatalogueTreatmentFragment = gql`
  fragment CatalogueTreatmentFragment on CatalogueTreatment {
    id
    productId
    productName
    varietyCategory {
      ...VarietyCategoryFragment
    }
    amount
    unit
    treatmentCauses {
      ...CauseFragment
    }
  }
  ${VarietyCategoryFragment}
  ${CauseFragment}
`;

/** How many products there are, by where they come from */
export const ProductStatsFragment = gql`
  fragment ProductStatsFragment on ProductStats {
    totalProducts
    governmentProducts
    ownProducts
    partnersProductsStats {
      company {
        ...EnterpriseCompanyFragment
      }
      libraryProducts
      librariesStats {
        library {
          id
          name
          numberOfSubscribers
        }
        productsCount
      }
    }
  }
  ${EnterpriseCompanyFragment}
`;
