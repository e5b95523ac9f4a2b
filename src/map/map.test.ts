import { expect, test, vi } from 'vitest';
import { getTopFeatureId, isTappable } from './camera';
import { makeGrid } from './ground';
import { findHand, makeHolding } from './hand';
import { makeLabelData } from './labelData';
import { makeMarkerOrder } from './markerOrder';
import { findNewLooks, makeCircleData, makeLineData, makePolygonData, makeShapesData } from './shapeData';

const corner = (latitude: number, longitude: number) => ({ latitude, longitude });
const triangle = [corner(0, 0), corner(0, 1), corner(1, 0)];

test('open rings are closed, and what is no shape yet is not drawn', () => {
  const look = { fillColor: 'red', strokeColor: 'blue', strokeWidth: 0 };
  const [{ geometry, properties }] = makePolygonData(triangle, [triangle], look).features;
  expect(geometry).toMatchObject({ coordinates: [{ length: 4 }, { length: 4 }] });
  expect(properties).toEqual({ fillColor: 'red' }); // a width of 0 is no line
  expect(makePolygonData([...triangle, triangle[0]], [], look).features[0].geometry).toMatchObject({
    coordinates: [{ length: 4 }],
  });
  const nothing = [
    makePolygonData(triangle.slice(1), [], look),
    makeLineData([triangle[0]], look),
    makeCircleData(triangle[0], 0, look),
  ];
  expect(nothing.flatMap(({ features }) => features)).toEqual([]);
});

test('of shapes under a finger the last drawn is meant, unless it lets presses through', () => {
  const rings = [
    [
      { x: 0, y: 0 },
      { x: 1, y: 0 },
      { x: 1, y: 1 },
    ],
  ];
  const shapes = [
    { id: 'first', rings },
    { id: 'second', rings },
    { id: 'picture', rings, tappable: false },
  ];
  const { features } = makeShapesData(shapes, true);
  expect(getTopFeatureId(features.toReversed().filter(isTappable))).toBe('second');
  expect(features[0].properties).toHaveProperty('fillColor'); // also a bare outline can be pressed inside
});

test('a press repaints only what it has coloured, and draws all anew once others have come or moved', () => {
  const [hill, meadow, moved] = [0, 2, 4].map((x) => [[0, 1, 2].map((y) => ({ x: x + (y % 2), y }))]);
  const draw = (...shapes: { id: string; rings: typeof hill; fillColor?: string; strokeColor?: string }[]) =>
    makeShapesData(shapes, true);
  const before = draw({ id: '1', rings: hill! }, { id: '2', rings: meadow! });
  const find = (...shapes: Parameters<typeof draw>) => findNewLooks(before, draw(...shapes))?.map(({ id }) => id);
  expect(find({ id: '1', rings: hill! }, { id: '2', rings: meadow!, fillColor: 'red' })).toEqual(['2']);
  expect(find({ id: '1', rings: hill! }, { id: '2', rings: moved! })).toBeUndefined();
  expect(find({ id: '1', rings: hill! }, { id: '2', rings: meadow!, strokeColor: 'red' })).toBeUndefined();
  expect(find({ id: '1', rings: hill! })).toBeUndefined();
  expect(find({ id: '2', rings: hill! }, { id: '1', rings: meadow! })).toBeUndefined();
  const line = makeLineData([corner(0, 0), corner(0, 1)], {});
  expect(findNewLooks(line, { ...line })).toBeUndefined();
});

test.each([
  [0.02, false, 200, 'm'],
  [0.5, false, 5, 'km'],
  [0.002, true, 100, 'ft'],
  [0.5, true, 5, 'miles'],
])('squares of a round length for %d degrees', (longitudeDelta, isImperial, size, unit) => {
  const grid = makeGrid({ latitude: 51.3, longitude: 5, latitudeDelta: longitudeDelta, longitudeDelta }, isImperial);
  expect(grid).toMatchObject({ size, unit });
});

test('a label has its warning in place of the crops, and marks that need no room for a text', () => {
  const label = { id: '1', coordinate: corner(0, 0), title: 'Hill', subtitle: 'Gala' };
  const read = (more: object) => makeLabelData([{ ...label, ...more }]).features.map(({ properties }) => properties);
  expect(read({})).toMatchObject([{ title: 'Hill', subtitle: '\nGala', warning: '', anchor: 'center' }]);
  expect(read({ warning: 'Too large' })).toMatchObject([{ subtitle: '', warning: '\nToo large' }]);
  const signs = { isHazardous: true, notModified: true, withBadge: true };
  const marks = [{ mark: 'hazard' }, { mark: 'warning' }, { mark: 'badge' }];
  expect(read(signs)).toMatchObject([...marks, { title: 'Hill', anchor: 'bottom-left' }]);
  expect(read({ ...signs, title: '', subtitle: undefined })).toMatchObject(marks);
});

test('a marker that belongs on top comes again after one that came later', () => {
  const join = makeMarkerOrder();
  const [pin, station] = [vi.fn(), vi.fn()];
  const leave = join(20, pin);
  join(10, station);
  join(20, vi.fn());
  expect([pin.mock.calls.length, station.mock.calls.length]).toEqual([1, 0]);
  leave();
  join(0, vi.fn());
  expect([pin.mock.calls.length, station.mock.calls.length]).toEqual([1, 1]);
});

test('a finger takes a marker once it has held it, a mouse at once, and whatever moves before is the map', () => {
  vi.useFakeTimers();
  const told: unknown[] = [];
  const hand = {
    take: ({ x }: { x: number }) => void told.push(['take', x]),
    carry: ({ x }: { x: number }) => void told.push(x),
    leave: () => told.push('leave') > 0,
  };
  const holding = makeHolding(400, (isResting) => void told.push(isResting ? 'rest' : 'go on'));
  const read = () => told.splice(0);
  const at = (x: number) => ({ x, y: 0 });

  holding.begin(at(0), hand);
  vi.advanceTimersByTime(300);
  holding.move(at(9));
  vi.advanceTimersByTime(300);
  holding.move(at(30));
  holding.end();
  expect(read()).toEqual([]);

  holding.begin(at(0), hand);
  vi.advanceTimersToNextTimer();
  holding.move(at(30)); // a busy device tells of it only now
  vi.advanceTimersByTime(400);
  expect(read()).toEqual([]);

  holding.begin(at(0), hand);
  holding.move(at(5)); // a thumb rolls
  vi.advanceTimersByTime(400);
  holding.move(at(30));
  holding.begin(at(200), undefined); // a second finger, on the map
  holding.move(at(60));
  expect(read()).toEqual(['rest', ['take', 5], 30, 'go on', 'leave']);

  holding.begin(at(0), hand, true);
  holding.move(at(4));
  expect(read()).toEqual([]); // a click
  holding.move(at(9));
  holding.end();
  expect(read()).toEqual(['rest', ['take', 0], 9, 'go on', 'leave']);

  holding.begin(at(0), hand);
  holding.forget();
  vi.advanceTimersByTime(400);
  expect(read()).toEqual([]);
  vi.useRealTimers();
});

test('of corners that lie close together a finger finds the nearest', () => {
  const makeHandle = (x: number, top = -22) => ({
    hand: { take: vi.fn(), carry: vi.fn(), leave: vi.fn() },
    left: x - 22,
    top,
    width: 44,
    height: 44,
  });
  const handles = [makeHandle(100), makeHandle(120), makeHandle(300, -44)]; // the last is a pin, above its place
  const find = (x: number, y: number) => handles.findIndex(({ hand }) => hand === findHand({ x, y }, handles));
  expect([find(108, 5), find(112, -5), find(143, 0), find(300, -40), find(300, 5)]).toEqual([0, 1, -1, 2, -1]);
});
