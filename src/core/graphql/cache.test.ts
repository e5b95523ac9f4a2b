import { gql } from '@apollo/client';
import { beforeEach, describe, expect, test } from 'vitest';
import { cache, dataIdFromObject } from './cache';

beforeEach(() => cache.reset());

test.each([
  [{ __typename: 'Note', id: '7' }, 'Note:7'],
  [{ __typename: 'OriginalProduct', id: '7', name: 'Copper' }, 'OriginalProduct:7:Copper'],
  [{ __typename: 'SiexEquipment', id: '7', registrationNumber: 'R1' }, 'SiexEquipment:R1'],
  [{ __typename: 'Equipment', id: '7', rate: { value: 200 } }, 'Equipment:7200'],
  [{ __typename: 'Equipment', id: '7', rate: null }, dataIdFromObject({ __typename: 'Equipment', id: '7' })],
  [{ __typename: 'Coordinate', x: 1 }, undefined],
])('%o is held as %s', (object, id) => expect(dataIdFromObject(object)).toBe(id));

test('a farm reached under two roles is two entries, each following its area unit', () => {
  const query = gql`
    {
      locations {
        id
        relation
        areaUnit
        isImperialUnitSystem @client
      }
    }
  `;
  const farm = { __typename: 'UserLocation', id: '1', areaUnit: 'ACRES' };
  const locations = [
    { ...farm, relation: 'FARMER' },
    { ...farm, relation: 'DRIVER', areaUnit: 'HECTARE' },
  ];
  cache.writeQuery({ query, data: { locations } });
  expect(cache.readQuery({ query })).toEqual({
    locations: [
      { ...locations[0], isImperialUnitSystem: true },
      { ...locations[1], isImperialUnitSystem: false },
    ],
  });
});

describe('a list read page by page', () => {
  const sales = gql`
    query ($offset: Int, $limit: Int, $farm: ID = "1") {
      getSales(locationId: $farm, filterBy: null, pageInput: { offset: $offset, limit: $limit }) {
        totalElements
        content {
          id
        }
      }
    }
  `;
  const write = (ids: string, offset: number, limit = 3) =>
    cache.writeQuery({
      query: sales,
      variables: { offset, limit },
      data: { getSales: { totalElements: 9, content: [...ids].map((id) => ({ __typename: 'Sale', id })) } },
    });
  const held = () =>
    cache
      .readQuery<{ getSales: { content: { id: string }[] } }>({ query: sales })!
      .getSales.content.map((row) => row.id)
      .join('');

  test.each([
    ['the next page adds what is new', 'cde', 3, 'abcde'],
    ['a page after rows that are no longer held is dropped', 'ghi', 6, 'abc'],
    ['the last record was deleted', '', 0, ''],
  ])('%s', (_, ids, offset, rows) => {
    write('abc', 0);
    write(ids, offset);
    expect(held()).toBe(rows);
  });

  test.each([
    ['a new record stands first', 'xab', 3, 'xabcdef'],
    ['one that is gone may stand further down now', 'acd', 3, 'acd'],
    ['one that moved up leaves no copy behind, and none of the others goes', 'eab', 3, 'eabcdf'],
    ['a new one at the end: others may follow it', 'abx', 3, 'abx'],
    ['fewer than a page are all there are', 'ab', 3, 'ab'],
    ['a screen that reads only the first one takes nothing away', 'a', 1, 'abcdef'],
  ])('two pages are held when the first is read anew: %s', (_, ids, limit, rows) => {
    write('abc', 0);
    write('def', 3);
    write(ids, 0, limit);
    expect(held()).toBe(rows);
  });

  test('products are told apart by what is searched for, and always have a total', () => {
    const products = gql`
      query ($filterBy: ProductFilter, $offset: Int) {
        locationProducts(locationId: "1", filterBy: $filterBy, pageInput: { offset: $offset }) {
          content {
            id
          }
        }
      }
    `;
    const page = (id: string) => ({ locationProducts: { content: [{ __typename: 'Product', id }] } });
    const write = (id: string, filterBy: object | null, offset = 0) =>
      cache.writeQuery({ query: products, variables: { filterBy, offset }, data: page(id) });
    write('a', { searchValue: 'co', countryCode: 'DE' });
    write('b', { searchValue: 'co', countryCode: 'ES' }, 1);
    write('c', { searchValue: 'zinc' });
    write('d', null);
    const lists = Object.entries(cache.extract().ROOT_QUERY!).filter(([key]) => key.startsWith('locationProducts'));
    expect(lists.map(([, list]) => list)).toEqual([
      { totalElements: 0, content: [{ __ref: 'Product:a' }, { __ref: 'Product:b' }] },
      { totalElements: 0, content: [{ __ref: 'Product:c' }] },
      { totalElements: 0, content: [{ __ref: 'Product:d' }] },
    ]);
  });
});
