import type * as Api from '@/core/graphql/api';
import { LocationTypeEnum } from '@/core/schema/enums';
import { isFieldNotModified } from '@/farm/fields/crops';
import type { Field } from '@/farm/fields/types';

/**
 * Fields imported from the Swiss registry come without a crop: whoever may edit them names it first. Everybody else
 * gets the details, as anywhere.
 */
export const isFieldToBeCompleted = (field: Field, farmType: LocationTypeEnum | undefined, canEditField: boolean) =>
  canEditField && farmType === LocationTypeEnum.SWISS && isFieldNotModified(field);

type Station = Api.ListWeatherStationsQuery['listWeatherStations'][number];

/** Stations that know where they stand, for the map */
export const makeStationPlaces = (stations: readonly Station[]) =>
  stations.flatMap(({ id, latitude, longitude, sensorData }) =>
    latitude === null || longitude === null
      ? []
      : [{ id, latitude, longitude, temperature: sensorData?.air?.currentTemperature?.value }],
  );
