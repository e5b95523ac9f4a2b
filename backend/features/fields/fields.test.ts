import { expect, test } from 'vitest';
import { openBackend } from '../../testing/openBackend';
import { FARMS } from '../farms';
import { FIELD_NOTES } from '../notes/records';
import { categoryId } from './categories';
import { FIELDS } from './fields';

const apple = categoryId('GLOBAL', 'apple');
const pear = categoryId('GLOBAL', 'pear');

/** A square of about `metres` with its south-western corner at the equator, where degrees are equally long. */
function square(metres: number, shift = 0) {
  const [from, to] = [shift / 111_195, (shift + metres) / 111_195];
  const corners = [
    [from, from],
    [to, from],
    [to, to],
    [from, to],
    [from, from],
  ];
  return corners.map(([x, y]) => ({ x, y }));
}

const CREATE = `mutation ($locationId: ID!, $input: FieldInput!) { createField(locationId: $locationId, input: $input) {
  id areaSize leafWallArea geometry { x y } geometryHint { circleRadius } varieties { id name varietyCategory { localizedName } }
} }`;
const EDIT = `mutation ($locationId: ID!, $id: ID!, $input: FieldUpdateInput!) { editField(locationId: $locationId, id: $id, input: $input) {
  name areaSize comment geometryHint { circleRadius }
} }`;
const REPLANT = `mutation ($locationId: ID!, $id: ID!, $inputs: [FieldVarietyInput!]!) {
  updateFieldVarieties(locationId: $locationId, fieldId: $id, inputs: $inputs) { id name percentage }
}`;

function openFarm(person?: string) {
  const backend = openBackend(person);
  const [valley, vineyard] = backend.store.find(FARMS);
  const field = (name: string) => backend.store.first(FIELDS, { name })!;
  const create = async (input: object) => {
    const details = { name: 'New', fieldType: 'FIELD', varieties: [], ...input };
    return (await backend.ask(CREATE, { locationId: valley.id, input: details })).createField;
  };
  return { ...backend, valley, vineyard, field, create };
}

test('the server measures what was drawn', async () => {
  const { create } = openFarm();
  const drawn = await create({
    geometryInput: { polygon: [square(200)] },
    plantHeight: 2,
    averageDistanceBetweenRows: 4,
  });
  expect(drawn.areaSize / 40_000).toBeCloseTo(1, 2);
  expect(drawn.leafWallArea).toBeCloseTo(drawn.areaSize);

  const withHole = await create({ geometryInput: { polygon: [square(200), square(100, 50)] } });
  expect(withHole.areaSize / 30_000).toBeCloseTo(1, 2);
  expect(withHole.leafWallArea).toBeNull();

  const circle = await create({ geometryInput: { circle: { center: { x: 10, y: 60 }, radius: 100 } } });
  expect(circle.areaSize).toBeCloseTo(Math.PI * 100 ** 2);
  expect(circle.geometryHint).toEqual({ circleRadius: 100 });
  expect(circle.geometry[0]).toHaveLength(65); // 64 points, the first one again at the end
  expect(circle.geometry[0][64]).toEqual(circle.geometry[0][0]);

  const parcel = await create({ geometryInput: { polygon: [square(200)] }, spanishSpec: { surfaceArea: 39_876.5 } });
  expect(parcel.areaSize).toBe(39_876.5);
});

test('a registered parcel may be larger than anything that is drawn, and can be described anew', async () => {
  const { create, ask, valley } = openFarm();
  const geometryInput = { polygon: [square(5000)] };
  await expect(create({ geometryInput })).rejects.toThrow('as large as this');
  const { id } = await create({ geometryInput, spanishSpec: { surfaceArea: 24_987_654 } });
  const input = { name: 'Dehesa', fieldType: 'FIELD', geometryInput };
  expect((await ask(EDIT, { locationId: valley.id, id, input })).editField).toMatchObject({ areaSize: 24_987_654 });
});

const onEarth = { geometryInput: { polygon: [square(200)] } };
const circle = (y: number, radius: number) => ({ geometryInput: { circle: { center: { x: 10, y }, radius } } });
test.each<[string, object, string]>([
  ['an open ring', { geometryInput: { polygon: [square(200).slice(0, 4)] } }, 'A ring needs'],
  ['no outline', { geometryInput: {} }, 'either a polygon or a circle'],
  ['a corner beyond the pole', { geometryInput: { polygon: [square(200), [{ x: 1, y: 999 }]] } }, 'no such place'],
  ['a circle beyond the pole', circle(91, 10), 'no such place'],
  ['a circle around the earth', circle(60, 1e7), 'a radius'],
  ['corners all in one place', { geometryInput: { polygon: [square(0)] } }, 'an area'],
  ['a hole larger than the field', { geometryInput: { polygon: [square(100), square(300)] } }, 'an area'],
  ['no name', { ...onEarth, name: ' ' }, 'a name'],
  ['less than no plants', { ...onEarth, numberOfPlants: -7 }, 'negative'],
  [
    'more than the whole field',
    { ...onEarth, varieties: [60, 50].map((percentage) => ({ name: 'Aroma', categoryId: apple, percentage })) },
    '100 per cent',
  ],
])('a field with %s is refused', async (_, input, reason) => {
  const { create, store, valley } = openFarm();
  const count = store.find(FIELDS, { farmId: valley.id }).length;
  await expect(create(input)).rejects.toThrow(reason);
  expect(store.find(FIELDS, { farmId: valley.id })).toHaveLength(count);
});

test('an advisor adds what his doses need, and changes nothing that the farm has entered', async () => {
  const { ask, store, valley, field } = openFarm('advisor');
  const { id, name, geometry } = field('Eplehagen vest');
  store.change(FIELDS, id, { plantHeight: 3, averageDistanceBetweenRows: null, numberOfPlants: null });
  const input = {
    name: 'Mine now',
    fieldType: 'ROWS',
    comment: 'Mine',
    geometryInput: { polygon: [square(100)] },
    plantHeight: 2,
    averageDistanceBetweenRows: 4,
  };
  await ask(EDIT, { locationId: valley.id, id, input });
  expect(store.get(FIELDS, id)).toMatchObject({ name, geometry, plantHeight: 3, averageDistanceBetweenRows: 4 });
  const hidden = field('Potetlandet').id;
  await expect(ask(EDIT, { locationId: valley.id, id: hidden, input })).rejects.toThrow('no such field');
});

test('one field with absurd numbers hides neither the list nor itself', async () => {
  const { ask, store, create, valley, field } = openFarm();
  const absurd = { plantHeight: 1e308, averageDistanceBetweenRows: 1 };
  await expect(create({ ...onEarth, ...absurd })).rejects.toThrow('more than anything measures');
  const { id } = field('Løkka');
  store.change(FIELDS, id, absurd); // from before
  const { getField } = await ask(
    'query ($farm: ID!, $id: ID!) { getField(locationId: $farm, id: $id) { name leafWallArea } }',
    { farm: valley.id, id },
  );
  expect(getField).toEqual({ name: 'Løkka', leafWallArea: null });
});

test('a field that is drawn anew as a polygon is no circle any more, and what the edit leaves out stays', async () => {
  const { ask, valley, field } = openFarm();
  const { id } = field('Rundingen');
  const input = { name: 'Rundingen', fieldType: 'FIELD', geometryInput: { polygon: [square(100)] } };
  await ask(EDIT, { locationId: valley.id, id, input: { ...input, comment: 'Stony' } });
  const { editField } = await ask(EDIT, { locationId: valley.id, id, input });
  expect(editField).toMatchObject({ comment: 'Stony', geometryHint: null });
  expect(editField.areaSize / 10_000).toBeCloseTo(1, 2);
});

test('the varieties sent are the whole new list, and those with an id stay the same records', async () => {
  const { ask, create, valley } = openFarm();
  const varieties = [
    { name: 'Aroma', categoryId: apple, percentage: 60 },
    { name: 'Discovery', categoryId: apple, percentage: 40 },
  ];
  const field = await create({ geometryInput: { polygon: [square(200)] }, varieties });
  const [aroma, discovery] = field.varieties;
  const inputs = [
    { id: discovery.id, name: 'Discovery', categoryId: apple, percentage: 50 },
    { name: 'Clara Frijs', categoryId: pear, percentage: 50 },
  ];
  const { updateFieldVarieties } = await ask(REPLANT, { locationId: valley.id, id: field.id, inputs });
  expect(updateFieldVarieties).toEqual([
    { id: discovery.id, name: 'Discovery', percentage: 50 },
    { id: expect.not.stringMatching(`^(${aroma.id}|${discovery.id})$`), name: 'Clara Frijs', percentage: 50 },
  ]);
});

test('while a job runs on a field, only what does not matter to the job can change', async () => {
  const { ask, store, valley, field } = openFarm();
  const { id, geometry, varieties } = field('Storåkeren');
  const refused = { extensions: { status: 'FIELD_HAS_ACTIVE_JOBS' } };
  const edit = (change: object) => {
    const same = { name: 'Storåkeren', fieldType: 'FIELD', geometryInput: { polygon: geometry } };
    return ask(EDIT, { locationId: valley.id, id, input: { ...same, ...change } });
  };
  const replant = (name: string) =>
    ask(REPLANT, { locationId: valley.id, id, inputs: varieties.map((variety) => ({ ...variety, name, rows: null })) });

  expect(await edit({ name: 'Renamed' })).toMatchObject({ editField: { name: 'Renamed' } });
  expect(await replant('Zebra')).toBeTruthy();
  await expect(edit({ fieldType: 'ROWS' })).rejects.toMatchObject(refused);
  await expect(edit({ geometryInput: { polygon: [square(100)] } })).rejects.toMatchObject(refused);
  await expect(replant('Mirakel')).rejects.toMatchObject(refused);
  const remove = 'mutation ($locationId: ID!, $id: ID!) { deleteField(locationId: $locationId, id: $id) { id } }';
  await expect(ask(remove, { locationId: valley.id, id })).rejects.toMatchObject(refused);
  expect(await ask(remove, { locationId: valley.id, id: field('Kirkejordet').id })).toBeTruthy();

  const noteCount = store.find(FIELD_NOTES).length;
  await ask(remove, { locationId: valley.id, id: field('Jordbærbakken').id });
  expect(store.find(FIELD_NOTES)).toHaveLength(noteCount - 1); // its note went along
});

test('an advisor sees the fields with a crop granted to him, wherever fields are listed', async () => {
  const { ask, valley } = openFarm('advisor');
  const { getFields, getFieldsByUsersFieldCategories, getNotifications } = await ask(
    `query ($id: ID!) {
      getFields(locationId: $id) { content { name } }
      getFieldsByUsersFieldCategories(locationId: $id) { name }
      getNotifications(locationId: $id, pageInput: {}) { content { parentEntity { ... on FieldNote { field { name } } } } }
    }`,
    { id: valley.id },
  );
  const names = ['Eplehagen vest', 'Eplehagen øst', 'Jordbærbakken'];
  expect(getFieldsByUsersFieldCategories.map(({ name }: { name: string }) => name)).toEqual(names);
  expect(getFields.content).toEqual(getFieldsByUsersFieldCategories);
  expect(getNotifications.content).toEqual([{ parentEntity: { field: { name: 'Jordbærbakken' } } }]);
});

test('only fields of a registry farm are edited as such', async () => {
  const { ask, valley, vineyard, field } = openFarm();
  const edit = `mutation ($locationId: ID!, $id: ID!, $input: UpdateSiexFieldInput!) {
    updateSiexField(locationId: $locationId, fieldId: $id, input: $input) { name areaSize varieties { name } }
  }`;
  const input = { name: 'Renamed', fieldType: 'ROWS' };
  const { updateSiexField } = await ask(edit, { locationId: vineyard.id, id: field('La Solana').id, input });
  expect(updateSiexField).toMatchObject({ name: 'Renamed', varieties: [{ name: 'Tempranillo' }] });
  await expect(ask(edit, { locationId: valley.id, id: field('Løkka').id, input })).rejects.toThrow('Spanish registry');
});

test('a field is changed by its own farm alone', async () => {
  const { ask, store, vineyard, field } = openFarm();
  const { id, name } = field('Løkka');
  const input = { name: 'Stolen', fieldType: 'FIELD', geometryInput: { polygon: [square(100)] } };
  await expect(ask(EDIT, { locationId: vineyard.id, id, input })).rejects.toThrow('There is no such field');
  expect(store.get(FIELDS, id)).toMatchObject({ name });
});
