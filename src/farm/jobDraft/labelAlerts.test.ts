import { expect, test } from 'vitest';
import { t } from '@/i18n';
import { calculateAdjustedAmount, formatRemainingVolumeFromSeason, getFieldConversionParams } from './labelAlerts';
import type { DraftField } from './types';

test.each([
  // allowed, as the label's unit has it, typed, and what is left of that
  ['within the label', 2, 2, 2, null],
  ['a third too much', 2, 3, 3, '2'],
  ['typed in another unit', 2, 4, 5, '2.5'],
  ['typed in millilitres', 2, 2.5, 2500, '2000'],
  ['never rounded up', 0.29, 0.3, 0.3, '0.28'],
  ['small rates keep their digits', 0.005, 0.0085, 8.5, '5'],
  ['and are not made 0', 0.005, 0.0085, 0.0085, '0.005'],
])('the rate that the label allows: %s', (_, allowedMaxVolume, applicationRate, typed, compliant) => {
  const unit = 'LITER_PER_HECTARE' as const;
  const alert = { allowedMaxVolume, applicationRate, allowedMaxVolumeUnit: unit, applicationRateUnit: unit };
  expect(calculateAdjustedAmount(alert, typed)).toBe(compliant);
});

test('what is left for the season is that of the field which may get least, and never below nothing', () => {
  const alert = (allowedMaxVolume: number, accumulatedVolume: number) => ({
    fieldId: '1',
    fieldName: 'Nord',
    allowedMaxVolume,
    accumulatedVolume,
    allowedMaxVolumeUnit: 'LITER_PER_HECTARE' as const,
    accumulatedVolumeUnit: 'LITER_PER_HECTARE' as const,
  });
  expect(formatRemainingVolumeFromSeason([], t)).toBeNull();
  expect(formatRemainingVolumeFromSeason([alert(10, 7.5), alert(4, 5)], t)).toBe('0 l / ha');
  expect(formatRemainingVolumeFromSeason([alert(4.2, 2.1), alert(10, 7.9)], t)).toBe('2.1 l / ha'); // 2.0999999999999996
});

test('rates by the size of trees are compared for the fields where that is known', () => {
  const fields = [
    { plantHeight: 2, leafWallArea: 8000, areaSize: 10_000 },
    { plantHeight: 4, leafWallArea: null, areaSize: 20_000 },
    { plantHeight: 0, leafWallArea: 12_000, areaSize: 30_000 },
  ] as DraftField[];
  expect(getFieldConversionParams(fields, 'LITER_PER_HECTARE_AND_METER_CROWN_HEIGHT')).toEqual({ plantHeight: 3 });
  expect(getFieldConversionParams(fields, 'LITER_PER_10000_SQUARE_METER_LWA')).toEqual({
    leafWallArea: 10_000,
    fieldArea: 20_000,
  });
  expect(getFieldConversionParams(fields, 'LITER_PER_HECTARE')).toEqual({});
});
