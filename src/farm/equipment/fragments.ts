import { gql } from '@apollo/client';

/** A machine of the farm */
export const EquipmentFragment = gql`
  fragment EquipmentFragment on Equipment {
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
    registrationNumber
    inspectionDate
    isOwnEquipment
    externalSource
  }
`;
