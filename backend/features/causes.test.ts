import { expect, test } from 'vitest';
import { openBackend } from '../testing/openBackend';
import { causesOf, CAUSES, checkCauses } from './causes';
import { FARMS } from './farms';
import { officialCauseId } from './officialCauses';

const LIST = `query ($locationId: ID!, $filterBy: CauseFilterInput, $pageInput: PageInput) {
  getLocationCauses(locationId: $locationId, filterBy: $filterBy, pageInput: $pageInput) { totalElements content { id name type } }
}`;
const OFFICIAL = `query ($filterBy: GovernmentCauseFilterInput!, $pageInput: PageInput) {
  governmentCauses(filterBy: $filterBy, pageInput: $pageInput) { totalElements content { id name } }
}`;
const EDIT = `mutation ($locationId: ID!, $causeId: ID!, $input: CauseInput!) {
  editLocationCause(locationId: $locationId, causeId: $causeId, input: $input) { name }
}`;
const DELETE = `mutation ($locationId: ID!, $causeId: ID!) { deleteLocationCause(locationId: $locationId, causeId: $causeId) { id } }`;

const byName = { sortBy: [{ field: 'name', direction: 'ASC' }] };

function openFarm(person?: string) {
  const backend = openBackend(person);
  const [valley, vineyard] = backend.store.find(FARMS);
  return { ...backend, valley, vineyard };
}

test('own causes are found by any part of their name and by their type, and sorted as people would', async () => {
  const { ask, store, valley } = openFarm();
  store.add(CAUSES, { farmId: valley.id, name: 'apple rust', type: 'DISEASE' });
  const list = async (filterBy: object, pageInput: object = byName) =>
    (await ask(LIST, { locationId: valley.id, filterBy, pageInput })).getLocationCauses;
  const names = async (filterBy: object) =>
    (await list(filterBy)).content.map(({ name }: { name: string }) => name).join(', ');

  expect(await names({ name: ' APPLE ' })).toBe('Apple fruit moth, apple rust, Apple sawfly, Apple scab');
  expect(await names({ name: 'apple', type: 'DISEASE' })).toBe('apple rust, Apple scab');
  expect(await list({ name: '' }, { ...byName, limit: 15, offset: 15 })).toMatchObject({ totalElements: 26 });
});

test('a deleted cause is offered no more, but what was done against it keeps its name', async () => {
  const { ask, store, valley, vineyard } = openFarm();
  const { id } = store.first(CAUSES, { farmId: valley.id, name: 'Aphids' })!;
  const there = { locationId: vineyard.id, causeId: id };
  await expect(ask(DELETE, there)).rejects.toThrow('no such cause');
  await expect(ask(EDIT, { ...there, input: { name: 'Mine', type: 'PEST' } })).rejects.toThrow('no such cause');

  await ask(DELETE, { locationId: valley.id, causeId: id });
  await ask(DELETE, { locationId: valley.id, causeId: id }); // the answer was lost
  const { getLocationCauses } = await ask(LIST, { locationId: valley.id, filterBy: { name: 'aphids' } });
  expect(getLocationCauses.totalElements).toBe(0);
  expect(causesOf(store, [officialCauseId('ES', 'codlingMoth'), id, 'gone'])).toMatchObject([
    { name: 'Carpocapsa' },
    { name: 'Aphids' },
  ]);
});

test('each country has its official causes, with ids of their own', async () => {
  const { ask } = openFarm();
  const list = async (country: string, name?: string) =>
    (await ask(OFFICIAL, { filterBy: { country, name }, pageInput: { ...byName, limit: 20 } })).governmentCauses;
  expect(await list('ES')).toMatchObject({ totalElements: 40, content: { length: 20 } });
  const mildew = { id: 'official-ES-powderyMildew', name: 'Oídio' };
  for (const typed of ['oídio', 'Oidio'])
    expect(await list('ES', typed)).toEqual({ totalElements: 1, content: [mildew] });
  expect(await list('NO')).toEqual({ totalElements: 0, content: [] });
});

test('nobody reads the causes of strangers by naming their ids', () => {
  const { context, store, valley, vineyard } = openFarm('farmer');
  const { id } = store.first(CAUSES, { farmId: valley.id })!;
  const check = (farmId: string, ids: string[], held?: string[]) => () => checkCauses(context, farmId, ids, held);
  expect(check(valley.id, [id, 'official-ES-aphids'])).not.toThrow();
  expect(check(vineyard.id, [id])).toThrow('no such cause');
  expect(check(vineyard.id, [id], [id])).not.toThrow();
  expect(check(valley.id, ['999999'])).toThrow('no such cause');
});
