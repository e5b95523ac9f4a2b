import { gql } from '@apollo/client';
import { FieldListFragment } from '../fields/fragments';

export const ValveFragment = gql`
  fragment ValveFragment on Valve {
    id
    name
    position {
      x
      y
    }
    flowRate
    flowRateUnit
  }
`;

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
      ...ValveFragment
    }
    waterSource
    fieldCoverage {
      field {
        ...FieldListFragment
      }
      coverage
    }
  }
  ${ValveFragment}
  ${FieldListFragment}
`;
