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

/** The farm's access to accounts at all three providers */
export const GET_ALL_WEATHER_STATIONS_CREDENTIALS: TypedDocumentNode<
  Api.GetAllWeatherStationDataQuery,
  Api.GetAllWeatherStationDataQueryVariables
> = gql`
  query GetAllWeatherStationData($locationId: ID!) {
    listWeatherLinkCredentials(locationId: $locationId) {
      id
      apiKey
      apiSecret
      description
    }
    listSencropEmails(locationId: $locationId)
    listMetosCredentials(locationId: $locationId) {
      id
      publicKey
      privateKey
      description
    }
  }
`;

export const GET_LIST_WEATHER_LINK_CREDENTIALS: TypedDocumentNode<
  Api.ListWeatherLinkCredentialsQuery,
  Api.ListWeatherLinkCredentialsQueryVariables
> = gql`
  query listWeatherLinkCredentials($locationId: ID!) {
    listWeatherLinkCredentials(locationId: $locationId) {
      id
      apiKey
      apiSecret
      description
    }
  }
`;

export const GET_LIST_SENCROP_EMAILS: TypedDocumentNode<
  Api.ListSencropEmailsQuery,
  Api.ListSencropEmailsQueryVariables
> = gql`
  query ListSencropEmails($locationId: ID!) {
    listSencropEmails(locationId: $locationId)
  }
`;

export const GET_LIST_METOS_CREDENTIALS: TypedDocumentNode<
  Api.ListMetosCredentialsQuery,
  Api.ListMetosCredentialsQueryVariables
> = gql`
  query ListMetosCredentials($locationId: ID!) {
    listMetosCredentials(locationId: $locationId) {
      id
      publicKey
      privateKey
      description
    }
  }
`;

export const ADD_WEATHER_LINK_CREDENTIALS: TypedDocumentNode<
  Api.AddWeatherLinkCredentialsMutation,
  Api.AddWeatherLinkCredentialsMutationVariables
> = gql`
  mutation AddWeatherLinkCredentials($locationId: ID!, $input: WeatherLinkCredentialsInput!) {
    addWeatherLinkCredentials(locationId: $locationId, input: $input) {
      id
      apiKey
      apiSecret
      description
    }
  }
`;

export const REMOVE_WEATHER_LINK_CREDENTIALS: TypedDocumentNode<
  Api.RemoveWeatherLinkCredentialsMutation,
  Api.RemoveWeatherLinkCredentialsMutationVariables
> = gql`
  mutation RemoveWeatherLinkCredentials($locationId: ID!, $id: ID!) {
    removeWeatherLinkCredentials(locationId: $locationId, id: $id) {
      id
      apiKey
      apiSecret
      description
    }
  }
`;

export const ADD_SENCROP_EMAIL: TypedDocumentNode<Api.AddSencropEmailMutation, Api.AddSencropEmailMutationVariables> =
  gql`
    mutation AddSencropEmail($locationId: ID!, $email: Email!) {
      addSencropEmail(locationId: $locationId, email: $email)
    }
  `;

export const REMOVE_SENCROP_EMAIL: TypedDocumentNode<
  Api.RemoveSencropEmailMutation,
  Api.RemoveSencropEmailMutationVariables
> = gql`
  mutation RemoveSencropEmail($locationId: ID!, $email: Email!) {
    removeSencropEmail(locationId: $locationId, email: $email)
  }
`;

export const ADD_METOS_CREDENTIALS: TypedDocumentNode<
  Api.AddMetosCredentialsMutation,
  Api.AddMetosCredentialsMutationVariables
> = gql`
  mutation AddMetosCredentials($locationId: ID!, $input: MetosCredentialsInput!) {
    addMetosCredentials(locationId: $locationId, input: $input) {
      id
      publicKey
      privateKey
      description
    }
  }
`;

export const REMOVE_METOS_CREDENTIALS: TypedDocumentNode<
  Api.RemoveMetosCredentialsMutation,
  Api.RemoveMetosCredentialsMutationVariables
> = gql`
  mutation RemoveMetosCredentials($locationId: ID!, $id: ID!) {
    removeMetosCredentials(locationId: $locationId, id: $id) {
      id
      publicKey
      privateKey
      description
    }
  }
`;

export const CREATE_ORDER_WEATHER_STATION: TypedDocumentNode<
  Api.CreateOrderWeatherStationMutation,
  Api.CreateOrderWeatherStationMutationVariables
> = gql`
  mutation createOrderWeatherStation($locationId: ID!, $input: OrderWeatherStationInput!) {
    createOrderWeatherStation(locationId: $locationId, input: $input) {
      id
      fullName
      businessName
      address
      zipCode
      city
      email
      vatNumber
      price
      weatherStationName
    }
  }
`;
