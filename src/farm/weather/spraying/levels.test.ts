import { scaleLinear } from 'd3-scale';
import { expect, test } from 'vitest';
import { COLOR_DELTA_MARGINAL, COLOR_DELTA_PREFERRED, COLOR_DELTA_UNSUITABLE, COLOR_WHITE_70 } from '@/ui/theme';
import type { WeatherStation } from '../stations';
import { getDeltaTWarning, getWindWarning } from './levels';
import { getDeltaTZones } from './zones';

const [green, yellow, red] = [COLOR_DELTA_PREFERRED, COLOR_DELTA_MARGINAL, COLOR_DELTA_UNSUITABLE];
const [metric, imperial] = [false, true];

type Readings = { dry?: number; wet?: number; humidity?: number; wind?: number };
const station = ({ dry, wet, humidity, wind }: Readings) =>
  ({
    sensorData: {
      air: { currentTemperature: { value: dry }, wetBulb: wet === undefined ? null : { value: wet }, humidity },
      wind: wind === undefined ? null : { speedAverage: { value: wind } },
    },
  }) as WeatherStation;

test.each([
  [metric, { dry: 77, humidity: 50 }, 7, 'allClear', green],
  [imperial, { dry: 77, humidity: 50 }, 12.6, 'allClear', green],
  [metric, { dry: 86, humidity: 30 }, 11.63, 'unsuitableForFine', yellow],
  [imperial, { dry: 86, humidity: 30 }, 20.94, 'sprayWithCaution', yellow],
  [metric, { dry: 95, humidity: 20 }, 15.7, 'unsuitable', red],
  // A measured wet bulb counts more than the humidity
  [metric, { dry: 70, wet: 60, humidity: 10 }, 5.56, 'allClear', green],
  [imperial, { dry: 70, wet: 60, humidity: 10 }, 10, 'allClear', green],
  [metric, { dry: 50, wet: 51 }, -0.56, 'unsuitable', red],
  // Freezing is no reading on a metric farm, and 32 degrees on an imperial one
  [metric, { dry: 32, humidity: 50 }, 0, 'sprayWithCaution', yellow],
  [imperial, { dry: 32, humidity: 50 }, 6.3, 'allClear', green],
])('delta T, imperial %s: %j is %s, "%s"', (isImperial, readings, value, text, color) => {
  const warning = getDeltaTWarning(station(readings), isImperial);
  expect(warning.value).toBeCloseTo(value, 1);
  expect(warning).toMatchObject({ message: `jobs.jobsRunning.sprayingWarnings.deltaT.${text}`, color });
});

const mph = (metresPerSecond: number) => metresPerSecond / 0.44704;
test.each([
  [metric, 10, 4.47, 'increasedRisk', yellow],
  [imperial, 10, 14.67, 'increasedRisk', yellow],
  [metric, mph(5.1) + 1e-9, 5.1, 'unsuitable', red],
  [metric, mph(3.4) + 1e-9, 3.4, 'increasedRisk', yellow],
  [metric, mph(3.39), 3.39, 'ideal', green],
  [metric, mph(1.5), 1.5, 'acceptable', green],
  [metric, mph(0.3), 0.3, 'avoid', green],
])('wind, imperial %s: %s mph is %s, "%s"', (isImperial, wind, value, text, color) => {
  const warning = getWindWarning(station({ wind }), isImperial);
  expect(warning.value).toBeCloseTo(value, 2);
  expect(warning).toMatchObject({ message: `jobs.jobsRunning.sprayingWarnings.wind.${text}`, color });
});

test('what nothing measures has no verdict, and neither has a calm', () => {
  const none = { value: null, message: 'labels.notApplicable', color: COLOR_WHITE_70 };
  expect([undefined, station({})].map((it) => getWindWarning(it, metric))).toEqual([none, none]);
  expect(getWindWarning(station({ wind: 0 }), metric)).toEqual({ ...none, value: 0 });
  for (const it of [undefined, station({ dry: 70 }), station({ humidity: 50 }), station({ dry: 0, humidity: 50 })])
    expect(getDeltaTWarning(it, metric)).toEqual(none);
});

/** The colour of the chart's ground at a place: of the last zone that reaches so far. */
function colorAt(isImperial: boolean, degrees: number, humidity: number) {
  const x = scaleLinear(isImperial ? [32, 104] : [0, 50], [0, 1000]);
  const y = scaleLinear([0, 100], [0, 100]);
  const zones = getDeltaTZones(isImperial, x, y);
  const endOf = (path: string) => Number(path.match(`L([\\d.]+) ${humidity}.0`)![1]);
  return zones.findLast(({ path }) => endOf(path) > x(degrees))!.color;
}

test('the ground of the chart says the same as the words', () => {
  const differences: unknown[] = [];
  for (const isImperial of [metric, imperial])
    for (const humidity of [10, 30, 50, 70, 90])
      for (let dry = 33; dry < 104; dry += 5) {
        const { color } = getDeltaTWarning(station({ dry, humidity }), isImperial);
        if (color !== colorAt(isImperial, isImperial ? dry : (dry - 32) / 1.8, humidity))
          differences.push({ isImperial, dry, humidity });
      }
  expect(differences).toEqual([]);
});
