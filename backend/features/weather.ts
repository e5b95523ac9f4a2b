import type { Resolvers, WeatherStation } from '../schema/types';
import { kind } from '../store/store';

export const WEATHER_STATIONS = kind<Omit<WeatherStation, 'id'> & { farmId: string }>('weatherStation');

export const weather: Resolvers = {
  Query: {
    listWeatherStations: (_, { locationId }, { store }) => store.find(WEATHER_STATIONS, { farmId: locationId }),
  },
};
