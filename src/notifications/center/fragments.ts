import { gql } from '@apollo/client';
import { VarietyCategoryFragment } from '@/farm/fields/fragments';

export const FieldNoteNotificationFragment = gql`
  fragment FieldNoteNotificationFragment on FieldNote {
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
      id
      name
      type
      description
      createdAt
    }
    fieldNoteCategory: category
    aiComment
  }
`;

export const JobNotificationFragment = gql`
  fragment JobNotificationFragment on Job {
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
      id
      name
      type
      description
      createdAt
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
    jobAuthor: author {
      id
      firstName
      lastName
      email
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
      id
      amount
      unit
      originalProduct {
        id
        name
      }
      originalTreatment {
        id
        varietyCategory {
          ...VarietyCategoryFragment
        }
      }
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
      useFixedUnits(units: { weight: KILOGRAM, volume: LITER }) {
        products {
          product {
            id
            name
            createdAt
            discriminator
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
    jobIrrigationZones {
      consumption {
        useFixedUnits(units: { weight: KILOGRAM, volume: LITER }) {
          products {
            product {
              id
              name
              createdAt
              discriminator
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
    }
    sowPlant {
      newFieldType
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
  ${VarietyCategoryFragment}
`;

export const HarvestNotificationFragment = gql`
  fragment HarvestNotificationFragment on Harvest {
    id
    createdAt
    date
    varietyCategory {
      ...VarietyCategoryFragment
    }
    variety
    quality
    harvestFields: fields {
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
    harvestAuthor: author {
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

export const TimesheetNotificationFragment = gql`
  fragment TimesheetNotificationFragment on Timesheet {
    id
    startTime
    endTime
    timesheetFields: fields {
      id
    }
    team {
      id
      name
    }
    teamLead {
      id
      email
      firstName
      lastName
      profileImage {
        path
      }
    }
    teamMember {
      id
      customId
      fullName
    }
    workLogs {
      id
      workType
      duration
      jobId
    }
    comment
  }
`;
