import { WeatherStationTypeEnum } from '@/core/schema/enums';
import { DavisLogo, MetosLogo, SencropLogo } from '@/ui/brand/illustrations/stations';
import type { Icon } from '@/ui/icons';

const { WeatherLink, Sencrop, Metos } = WeatherStationTypeEnum;

export const WEATHER_STATION_ICON: Record<WeatherStationTypeEnum, Icon> = {
  [WeatherLink]: DavisLogo,
  [Sencrop]: SencropLogo,
  [Metos]: MetosLogo,
};

/** Where growers see more of their stations. */
export const WEATHER_STATION_LINKS: Record<WeatherStationTypeEnum, string> = {
  [WeatherLink]: 'https://www.weatherlink.com',
  [Sencrop]: 'https://app.sencrop.com',
  [Metos]: 'https://ng.fieldclimate.com/dashboard/',
};
