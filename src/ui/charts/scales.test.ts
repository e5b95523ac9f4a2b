import { afterEach, expect, test, vi } from 'vitest';
import { GROUPED_BAR_CHART_SYMBOL_MAP, LETTER_SPACING, textEllipsis } from './labels';
import {
  createLineGenerator,
  createStepLineGenerator,
  createXBandScale,
  createXScale,
  createYScale,
  dayAt,
  generateExactNumberOfTicks,
  getChartExtremes,
  getDayTicks,
  mergeExtremes,
} from './scales';

afterEach(() => vi.unstubAllEnvs());

test('extremes come from the series in its order and merge to the widest', () => {
  const may = getChartExtremes([
    { x: '2024-05-01', y: 7 },
    { x: '2024-05-09', y: 2 },
  ]);
  expect(may).toEqual({ xMin: '2024-05-01', xMax: '2024-05-09', yMin: 2, yMax: 7 });
  expect(getChartExtremes([])).toBeUndefined();
  expect(mergeExtremes(undefined, may, undefined)).toEqual(may);
  expect(mergeExtremes(undefined)).toBeUndefined();
  expect(mergeExtremes(may, getChartExtremes([{ x: '2024-04-30', y: 12 }]))).toEqual({
    xMin: '2024-04-30',
    xMax: '2024-05-09',
    yMin: 2,
    yMax: 12,
  });
});

test('the value scale keeps its head room at the top only', () => {
  const scale = createYScale(0, 100, 200);
  expect([scale(0), scale(105)]).toEqual([200, 5]);
  expect(scale(100)).toBeCloseTo(14.29, 2);
  expect(createYScale(0, 0, 100)(0)).toBe(52.5);
  expect(createYScale(0, 0, 100, 0)(40)).toBe(50);
  expect(createYScale(0, 12000, 100).ticks(3)).toEqual([0, 5000, 10000]);
});

test('bands take whole pixels and share the rest between both sides', () => {
  const bands = createXBandScale(['a', 'b', 'c'], 100);
  expect(['a', 'b', 'c', 'd'].map((value) => bands(value))).toEqual([1, 34, 67, undefined]);
  expect(bands.bandwidth()).toBe(33);
});

test.each(['Pacific/Auckland', 'America/Los_Angeles'])('a day stays itself on the time scale in %s', (zone) => {
  vi.stubEnv('TZ', zone);
  const scale = createXScale('2024-03-01', '2024-03-31', 300);
  expect([scale(new Date('2024-03-01')), scale(new Date('2024-03-31'))]).toEqual([0, 300]);
  expect([dayAt(scale, 0), dayAt(scale, 9.9), dayAt(scale, 10), dayAt(scale, 300)]).toEqual([
    '2024-03-01',
    '2024-03-01',
    '2024-03-02',
    '2024-03-31',
  ]);
  // Two days with ticks of six hours: each day once.
  expect(getDayTicks(createXScale('2024-03-01', '2024-03-02', 300), 4)).toEqual(['2024-03-01', '2024-03-02']);
});

test('a line joins its points, a step line waits for the next day', () => {
  const scales = [createXScale('2024-03-01', '2024-03-03', 20), createYScale(0, 100, 105, 0)] as const;
  const series = [
    { x: '2024-03-01', y: 0 },
    { x: '2024-03-02', y: 100 },
    { x: '2024-03-03', y: 50 },
  ];
  expect(createLineGenerator(...scales)(series)).toBe('M0,105L10,5L20,55');
  expect(createStepLineGenerator(...scales)(series)).toBe('M0,105H10V5H20V55');
});

test('an exact number of ticks', () => {
  expect(generateExactNumberOfTicks(32, 104, 9)).toEqual([32, 41, 50, 59, 68, 77, 86, 95, 104]);
  expect(generateExactNumberOfTicks(5, 9, 1)).toEqual([5]);
});

test.each([
  ['Products', 60, 'Products'],
  ['Products', 30, 'Pro...'],
  ['Products', 3, '...'],
  ['Ы'.repeat(20), 9, 'ЫЫ...'], // without a width of its own a character costs its spacing
])('%s in %d pixels reads %s', (label, width, shown) => {
  expect(textEllipsis(label, width, GROUPED_BAR_CHART_SYMBOL_MAP, LETTER_SPACING)).toBe(shown);
});
