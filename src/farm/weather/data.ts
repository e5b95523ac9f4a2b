import { useQuery } from '@apollo/client/react';
import type * as Api from '@/core/graphql/api';
import { GET_WEATHER_STATIONS } from './documents';

export const useWeatherStations = (
  options: useQuery.Options<Api.ListWeatherStationsQuery, Api.ListWeatherStationsQueryVariables>,
) => useQuery(GET_WEATHER_STATIONS, options);
