import { renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { JobTypeEnum } from '@/core/schema/enums';
import { jobTypeToWorkType, translatedToRealWorkType, useWorkTypeNameGetter } from './workTypes';

test.each([
  ['Pflanzenschutz', 'Spray', 'Spray'],
  ['Thụ phấn', 'Fertilize', 'Fertilize'],
  ['Fertigation', 'Fertigate', 'Fertigate'],
  ['Bewässerung/Fertigation', 'Irrigate/Fertigate', 'Irrigate/Fertigate'],
  ['Inne', 'Other', 'Other'],
  ['Lokasjonsbasert', 'Multi-location', 'Multi-location'],
  ['spray', 'spray', 'spray'],
  ['Mowing', 'Mowing', 'Mowing'],
])('"%s" is stored work of the type "%s"', (stored, type, shown) => {
  expect(translatedToRealWorkType(stored)).toBe(type);
  expect(renderHook(useWorkTypeNameGetter).result.current.getWorkTypeName(stored)).toBe(shown);
});

test.each([
  [{ jobType: JobTypeEnum.SowPlant }, 'Other'],
  [{ jobType: JobTypeEnum.Fertigate }, 'Fertigate'],
  [{ jobType: JobTypeEnum.Custom }, 'Other'],
  [{ jobType: JobTypeEnum.Custom, customJobType: { name: 'Mowing' } }, 'Mowing'],
  [{}, 'Other'],
])('%j is work of the type "%s"', (job, type) => {
  expect(jobTypeToWorkType(job)).toBe(type);
});
