import { useLocation } from '@/core/currentFarm';
import { useIntl } from '@/i18n';
import { fahrenheitToCelsius, milePerHourToMetersPerSecond, mmToInches } from '@/lib/units';
import * as icons from '@/ui/icons/weather';
import { useToNumberFormatter } from './format';
import type { SensorData } from './stations';

/** The symbols are the same in every language. */
type Unit = { symbol: string; convert?: (reading: number) => number };
type Measure = { metric: Unit; imperial: Unit };

// Stations send millimetres, miles per hour and Fahrenheit to every farm.
const RAIN: Measure = { metric: { symbol: 'mm' }, imperial: { symbol: 'in', convert: mmToInches } };
const SPEED: Measure = {
  metric: { symbol: 'm/s', convert: milePerHourToMetersPerSecond },
  imperial: { symbol: 'mi/h' },
};
const TEMPERATURE: Measure = { metric: { symbol: '°C', convert: fahrenheitToCelsius }, imperial: { symbol: '°F' } };
const SHARE: Measure = { metric: { symbol: '%' }, imperial: { symbol: '%' } };
/** How hard roots have to pull, in centibars: the drier the soil, the more. */
const SUCTION: Measure = { metric: { symbol: 'cb' }, imperial: { symbol: 'cb' } };

const getRows = ({ rain, wind, air, leafAndSoil: soil }: Partial<SensorData>) =>
  [
    { name: 'last24hr', icon: icons.RainCloudIcon, measure: RAIN, reading: rain?.rainfall?.last24hr?.value },
    { name: 'lastRain', icon: icons.RainCloudIcon, measure: RAIN, reading: rain?.lastRain?.amount?.value },
    { name: 'windSpeed', icon: icons.WindSpeedIcon, measure: SPEED, reading: wind?.speedAverage?.value },
    { name: 'maxWindSpeed', icon: icons.WindSpeedIcon, measure: SPEED, reading: wind?.speedMax?.value },
    { name: 'airTemp', icon: icons.AirTempIcon, measure: TEMPERATURE, reading: air?.currentTemperature?.value },
    { name: 'dewPoint', icon: icons.DewPointIcon, measure: TEMPERATURE, reading: air?.dewPoint?.value },
    {
      name: 'soilMoisture',
      icon: icons.SoilMoistureIcon,
      measure: soil?.moisture?.unit === 'CENTIBARS' ? SUCTION : SHARE,
      reading: soil?.moisture?.value,
    },
    { name: 'soilTemp', icon: icons.SoilTempIcon, measure: TEMPERATURE, reading: soil?.temperature?.value },
    { name: 'leafWetness', icon: icons.LeafWetnessIcon, measure: SHARE, reading: soil?.leafWetness },
    { name: 'humidity', icon: icons.AirHumidityIcon, measure: SHARE, reading: air?.humidity },
  ] as const;

/** How deep the sensors of the soil lie. */
const DEPTH = { metric: { value: 20, unit: 'cm' }, imperial: { value: 8, unit: 'inches' } };

/** What one station measures, in the farm's units. A sensor that is missing or says 0 has no value. */
export function useWeatherStationSensorItems(sensorData: SensorData | undefined) {
  const { t } = useIntl();
  const toNumber = useToNumberFormatter();
  const system = useLocation().isImperialUnitSystem ? 'imperial' : 'metric';
  return getRows(sensorData ?? {}).map(({ name, icon, measure, reading }) => {
    const { symbol, convert = (value: number) => value } = measure[system];
    const precision = name === 'last24hr' ? 2 : 1;
    return {
      title: t(`weatherStation.sensorInfo.${name}`, DEPTH[system]),
      icon,
      unit: symbol,
      value: reading ? toNumber(convert(reading), precision) : undefined,
    };
  });
}
