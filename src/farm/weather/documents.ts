import { gql, type TypedDocumentNode } from '@apollo/client';
import type * as Api from '@/core/graphql/api';

/** The farm's stations with what they measured last */
export const GET_WEATHER_STATIONS: TypedDocumentNode<
  Api.ListWeatherStationsQuery,
  Api.ListWeatherStationsQueryVariables
> = gql`
  query listWeatherStations($locationId: ID!) {
    listWeatherStations(locationId: $locationId) {
      id
      externalId
      type
      stationName
      latitude
      longitude
      sensorData {
        updatedAt
        air {
          currentTemperature {
            value
            unit
          }
          dewPoint {
            value
            unit
          }
          feelsLike {
            value
            unit
          }
          wetBulb {
            value
            unit
          }
          windChill {
            value
            unit
          }
          humidity
        }
        wind {
          speedAverage {
            value
            unit
          }
          speedMax {
            value
            unit
          }
          direction
        }
        rain {
          rainfall {
            last15min {
              value
              unit
            }
            last60min {
              value
              unit
            }
            last24hr {
              value
              unit
            }
          }
          lastRain {
            start
            end
            amount {
              value
              unit
            }
          }
        }
        leafAndSoil {
          moisture {
            value
            unit
          }
          temperature {
            value
            unit
          }
          leafWetness
        }
        barometer {
          absolute {
            value
            unit
          }
          seaLevel {
            value
            unit
          }
        }
        other {
          uvIndex
        }
      }
    }
  }
`;
