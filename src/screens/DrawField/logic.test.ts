import { expect, test } from 'vitest';
import { DrawingStateEnum, PolygonTypeEnum, SIG_PAC_SELECT_FIELD } from '@/farm/fieldDrawing';
import { makeField } from '@/farm/fields/testing/makeField';
import { getNextStep, getOfferedModes, getOutlineFault, isGeometrySupported, isParcelRegistryOffered } from './logic';
import { completeParams, type DrawFieldParams } from './params';

const { Shape, Circle, Fields } = PolygonTypeEnum;

const save = async () => {};

test.each<[string, string | null, DrawFieldParams | undefined, string]>([
  ['without parameters', 'NO', undefined, ''],
  ['on a piece of land', 'NO', { mapRegion: null }, ''],
  ['on a piece of land in Spain', 'ES', { mapRegion: null }, SIG_PAC_SELECT_FIELD],
  ['for an irrigation zone in Spain', 'ES', { mapRegion: null, showFieldsSelector: true, onFieldsSave: save }, Fields],
  ['from a field picker in Spain', 'ES', { onDone: () => {} }, ''],
  ['for the outline of a field', 'NO', { field: makeField(), onGeometrySave: save }, ''],
  ['for the outline of an irrigation zone', 'NO', { field: makeField(), onFieldsSave: save }, Fields],
  ['on a farm without a country', null, { mapRegion: undefined }, ''],
])('%s', (_, country, given, third) => {
  const params = completeParams(given);
  const modes = getOfferedModes(isParcelRegistryOffered(country, params.showFieldsSelector), params);
  expect(modes.join()).toBe([Shape, Circle, third].filter(Boolean).join());
});

test('a field is neither too small nor too large, but a parcel is as large as the registry says', () => {
  const isRadiusSupported = (radius: number) =>
    isGeometrySupported(Circle, { polygon: null, circle: { center: { latitude: 0, longitude: 0 }, radius } });
  expect([9.9, 10, 2000, 2000.1].map(isRadiusSupported)).toEqual([false, true, true, false]);

  const makeSquare = (degrees: number) => [
    { latitude: 0, longitude: 0 },
    { latitude: 0, longitude: degrees },
    { latitude: degrees, longitude: degrees },
    { latitude: degrees, longitude: 0 },
    { latitude: 0, longitude: 0 },
  ];
  const [small, large] = [0.028, 0.029].map((degrees) => ({ polygon: makeSquare(degrees), circle: null })); // 9.7 and 10.4 km²
  expect([isGeometrySupported(Shape, small), isGeometrySupported(Shape, large)]).toEqual([true, false]);
  expect(isGeometrySupported(SIG_PAC_SELECT_FIELD, large)).toBe(true);
  expect(isGeometrySupported(Shape, { polygon: null, circle: null })).toBe(false);
  const [a, b, c, d] = small.polygon;
  const crossed = [a, b, d, c, a];
  const flat = [a, b, { latitude: 0, longitude: 0.01 }, a];
  expect([crossed, flat].map((polygon) => isGeometrySupported(Shape, { polygon, circle: null }))).toEqual([
    false,
    false,
  ]);
  expect(getOutlineFault(crossed, 0)).toMatch('CrossesItself');
  expect(getOutlineFault(flat, 0)).toMatch('WithoutSize');
  expect(getOutlineFault(flat, 0, false)).toBeNull();
});

test('somebody who draws or picks his first field is told what comes next', () => {
  const { EMPTY, ONE_POINT, MANY_POINTS, COMPLETE } = DrawingStateEnum;
  const known = 'fields.register.draw';
  const drawing = [EMPTY, ONE_POINT, MANY_POINTS, COMPLETE].map((state) => getNextStep(Shape, state, 16));
  const steps = ['drawingState.empty', 'drawingState.fewPoints', 'drawingState.enoughPoints', 'isFinished'];
  expect(drawing).toEqual(steps.map((step) => `${known}.${step}`));
  const picking = [14, 15].map((zoom) => getNextStep(SIG_PAC_SELECT_FIELD, EMPTY, zoom)); // parcels come at 15
  expect(picking).toEqual([`${known}.findField`, `${known}.pickParcel`]);
  expect(getNextStep(Shape, EMPTY, 9)).toBe(`${known}.findField`);
});
