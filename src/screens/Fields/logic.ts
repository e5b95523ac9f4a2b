import { LocationTypeEnum } from '@/core/schema/enums';
import { isFieldNotModified } from '@/farm/fields/crops';
import type { Field } from '@/farm/fields/types';
import { isSilent, type WeatherStation } from '@/farm/weather/stations';

/**
 * Fields imported from the Swiss registry come without a crop: whoever may edit them names it first. Everybody else
 * gets the details, as anywhere.
 */
export const isFieldToBeCompleted = (field: Field, farmType: LocationTypeEnum | undefined, canEditField: boolean) =>
  canEditField && farmType === LocationTypeEnum.SWISS && isFieldNotModified(field);

/** Stations that know where they stand, for the map. A silent one doesn't know how warm it is now. */
export const makeStationPlaces = (stations: readonly WeatherStation[], now: Date) =>
  stations.flatMap(({ id, latitude, longitude, sensorData }) =>
    latitude === null || longitude === null
      ? []
      : [
          {
            id,
            latitude,
            longitude,
            temperature: isSilent(sensorData, now) ? undefined : sensorData.air?.currentTemperature?.value,
          },
        ],
  );
