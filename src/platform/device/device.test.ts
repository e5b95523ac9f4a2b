import { expect, test, vi } from 'vitest';
import { device } from '.';

const here = vi.hoisted(() => ({ locale: {}, timeZone: '' }));
vi.mock('expo-localization', () => ({
  getLocales: () => [here.locale],
  getCalendars: () => [{ timeZone: here.timeZone }],
}));

test.each([
  ['a phone that says so', 'us', 'US', 'Europe/Oslo', 'acres'],
  ['a phone in New York that is set to metres', 'metric', 'US', 'America/New_York', 'hectares'],
  ['a browser in Chicago', null, 'US', 'America/Chicago', 'acres'],
  ['an American browser in Norway', null, 'US', 'Europe/Oslo', 'hectares'],
  ['a Brazilian browser', null, 'BR', 'America/Sao_Paulo', 'hectares'],
])('the first farm of %s has its units', (_, measurementSystem, regionCode, timeZone, unit) => {
  Object.assign(here, { locale: { measurementSystem, regionCode }, timeZone });
  expect(device.usesMetricSystem() ? 'hectares' : 'acres').toBe(unit);
});
