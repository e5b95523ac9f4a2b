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
    query ($offset: Int, $farm: ID = "1") {
      getSales(locationId: $farm, filterBy: null, pageInput: { offset: $offset }) {
        totalElements
        content {
          id
        }
      }
    }
  `;
  const write = (ids: string, offset: number, overwrite = false, totalElements = 9) =>
    cache.writeQuery({
      query: sales,
      variables: { offset },
      overwrite,
      data: { getSales: { totalElements, content: [...ids].map((id) => ({ __typename: 'Sale', id })) } },
    });
  const held = () => {
    const data = cache.readQuery<{ getSales: { totalElements: number; content: { id: string }[] } }>({ query: sales });
    return data && `${data.getSales.content.map((row) => row.id).join('')} of ${data.getSales.totalElements}`;
  };

  test('the next page adds what is new, and brings the newest total', () => {
    write('abc', 0);
    write('cde', 3, false, 10);
    expect(held()).toBe('abcde of 10');
  });

  test('a refresh takes away what is gone, and a late page leaves no gap', () => {
    write('abcdef', 0);
    write('xab', 0, true);
    expect(held()).toBe('xab of 9');
    write('gh', 6);
    expect(held()).toBe('xab of 9');
  });

  test('a first page of new rows only starts the list again', () => {
    write('abc', 0);
    write('xab', 0);
    expect(held()).toBe('abcx of 9');
    write('uvw', 0);
    expect(held()).toBe('uvw of 9');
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
