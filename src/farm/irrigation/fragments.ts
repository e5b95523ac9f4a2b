import { gql } from '@apollo/client';
import { FieldListFragment } from '../fields/fragments';

export const IrrigationZoneFragment = gql`
  fragment IrrigationZoneFragment on IrrigationZone {
    id
    name
    geometries {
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
    }
    type
    valve {
      id
      name
      position {
        x
        y
      }
      flowRate
      flowRateUnit
    }
    waterSource
    fieldCoverage {
      field {
        ...FieldListFragment
      }
      coverage
    }
  }
  ${FieldListFragment}
`;
