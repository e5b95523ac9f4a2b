import { gql } from '@apollo/client';
import { CauseFragment } from '../../causes/fragments';
import { VarietyCategoryFragment } from '../../fields/fragments';
import { IrrigationZoneFragment } from '../../irrigation/fragments';
import { ProductLiteFragment } from '../../products/fragments';

export const JobNoteFragment = gql`
  fragment JobNoteFragment on Note {
    id
    note
    account {
      id
      firstName
      lastName
      profileImage {
        path
      }
    }
    createdAt
  }
`;

export const MultiLocationJobPointFragment = gql`
  fragment MultiLocationJobPointFragment on MultiLocationJobPoint {
    id
    point {
      x
      y
    }
    completed
    comment
    field {
      id
      name
    }
    images {
      id
      path
    }
  }
`;

const JobSowPlantFragment = gql`
  fragment JobSowPlantFragment on JobSowPlant {
    newFieldType
    newVarietyIds
    seed {
      amount
      unit
      name
      registrationNumber
      batchNumber
    }
    varieties {
      id
      name
      percentage
      identifier
      rows
      length
      width
      sowDate
      varietyCategory {
        ...VarietyCategoryFragment
      }
    }
  }
  ${VarietyCategoryFragment}
`;

const JobProductTreatmentFragment = gql`
  fragment JobProductTreatmentFragment on JobProductTreatment {
    id
    amount
    unit
    originalProduct {
      id
      name
      takenFromId
    }
    originalTreatment {
      id
      varietyCategory {
        ...VarietyCategoryFragment
      }
    }
  }
  ${VarietyCategoryFragment}
`;

/** In kilograms and litres, whatever units the job was planned in */
export const JobConsumptionFragment = gql`
  fragment JobConsumptionFragment on JobConsumption {
    useFixedUnits(units: { weight: KILOGRAM, volume: LITER }) {
      products {
        product {
          ...ProductLiteFragment
        }
        varietyCategory {
          id
          localizedName
        }
        amount
        unit
        tank
        lastTank
      }
      water {
        amount
        tank
        lastTank
        unit
      }
    }
  }
  ${ProductLiteFragment}
`;

/** What lists and the full job share */
const JobDetailsFragment = gql`
  fragment JobDetailsFragment on Job {
    id
    jobType
    customJobType {
      id
      name
      isTrackingEnabled
    }
    jobStatus
    createdAt
    completedDate
    dueDate
    jobCauses {
      ...CauseFragment
    }
    fields {
      id
      name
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
      areaSize
      plantHeight
      numberOfPlants
    }
    assignedAccount {
      id
      assignedAccountId
      firstName
      lastName
      profileImage {
        id
        path
      }
      email
    }
    equipment {
      id
      name
      equipmentType
      rate {
        value
        unit
      }
      tankSize {
        value
        unit
      }
    }
    multiLocationJobType {
      name
      jobPoints {
        id
      }
    }
    harvestJobType {
      countingUnit
      totalBoxes
      totalWeight
      totalHarvestItems
    }
    treatments {
      ...JobProductTreatmentFragment
    }
    review {
      id
      jobId
      locationId
      reviewer {
        id
        firstName
        lastName
      }
      status
    }
    jobConsumption {
      ...JobConsumptionFragment
    }
    sowPlant {
      ...JobSowPlantFragment
    }
    bbchStages {
      id
      category {
        id
        name
        localizedName
      }
      bbchStage {
        id
        bbchCode
        groupCode
        name(locale: $locale)
      }
    }
  }
  ${CauseFragment}
  ${VarietyCategoryFragment}
  ${JobProductTreatmentFragment}
  ${JobConsumptionFragment}
  ${JobSowPlantFragment}
`;

/** Notifications ask for the author under another name: harvests have one, too. */
export const JobListDetailsFragment = gql`
  fragment JobListDetailsFragment on Job {
    ...JobDetailsFragment
    jobIrrigationZones {
      consumption {
        ...JobConsumptionFragment
      }
    }
  }
  ${JobDetailsFragment}
  ${JobConsumptionFragment}
`;

/** A job as an entry of a list. The operation declares `$locale`, for the names of the growth stages. */
export const JobListFragment = gql`
  fragment JobListFragment on Job {
    ...JobListDetailsFragment
    author {
      id
      firstName
      lastName
      email
    }
  }
  ${JobListDetailsFragment}
`;

/** A job in full. The operation declares `$locale`, for the names of the growth stages. */
export const JobFragment = gql`
  fragment JobFragment on Job {
    ...JobDetailsFragment
    startDate
    completedById
    fields {
      geometry {
        x
        y
      }
      reentryAllowedDate
      harvestAllowedDate
    }
    equipment {
      equipmentId
    }
    treatments {
      isDeleted
    }
    adjustedProductsPercentage
    adjustedWaterPercentage
    notes {
      ...JobNoteFragment
    }
    author {
      id
      firstName
      lastName
      email
    }
    multiLocationJobType {
      jobPoints {
        ...MultiLocationJobPointFragment
      }
    }
    productsImages {
      id
      path
      isOwn
    }
    safetyChecklist {
      name
      checked
    }
    customDuration
    justifications {
      id
      siexCode
      name
      description
    }
    weather {
      temp
      windSpeed
      windDeg
      rain
    }
    review {
      comment
    }
  }
  ${JobDetailsFragment}
  ${JobNoteFragment}
  ${MultiLocationJobPointFragment}
`;

export const JobIrrigationZonesFragment = gql`
  fragment JobIrrigationZonesFragment on Job {
    jobIrrigationZones {
      zoneId
      irrigationZone {
        ...IrrigationZoneFragment
      }
      duration
      consumption {
        ...JobConsumptionFragment
      }
    }
  }
  ${IrrigationZoneFragment}
  ${JobConsumptionFragment}
`;

export const ActiveSowPlantJobFragment = gql`
  fragment ActiveSowPlantJobFragment on Job {
    id
    jobType
    jobStatus
    fields {
      id
    }
  }
`;

export const JobReviewFragment = gql`
  fragment JobReviewFragment on JobReview {
    id
    jobId
    locationId
    reviewer {
      id
      firstName
      lastName
      profileImage {
        path
      }
    }
    status
    comment
  }
`;

export const CustomJobTypeFragment = gql`
  fragment CustomJobTypeFragment on CustomJobType {
    id
    name
    description
    isTrackingEnabled
    companyCustomJobId
  }
`;
