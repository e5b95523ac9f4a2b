import { gql } from '@apollo/client';
import { beforeEach, describe, expect, test } from 'vitest';
import { cache, dataIdFromObject } from './cache';

beforeEach(() => cache.reset());

test.each([
  [{ __typename: 'Note', id: '7' }, 'Note:7'],
  [{ __typename: 'OriginalProduct', id: '7', name: 'Copper' }, 'OriginalProduct:7:Copper'],
  [{ __typename: 'FieldVariety', id: '7', name: 'Gala', percentage: 60 }, 'FieldVariety:7:Gala:60'],
  [{ __typename: 'SiexEquipment', id: '7', registrationNumber: 'R1' }, 'SiexEquipment:R1'],
  [{ __typename: 'Equipment', id: '12', rate: { value: 1300 } }, 'Equipment:12:1300'], // not machine 121 at 300 l/ha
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

test('the news, which name a job only by its id, leave the full one of the list of notifications as it is', () => {
  const write = (selection: string, entity: object) => {
    const query = gql`{ getUnseenNotifications { id entity { __typename ... on Job { ${selection} } } } }`;
    const notification = { __typename: 'Notification', id: '1', entity: { __typename: 'Job', ...entity } };
    cache.writeQuery({ query, data: { getUnseenNotifications: [notification] } });
    return query;
  };
  const full = write('id jobType', { id: 'a', jobType: 'SPRAYING' });
  const news = write('id', { id: 'a' });
  expect(cache.readQuery<any>({ query: full })?.getUnseenNotifications[0].entity.jobType).toBe('SPRAYING');
  write('id', { id: 'b' });
  expect([cache.readQuery({ query: full }), cache.readQuery({ query: news })]).toEqual([null, expect.anything()]);
});

describe('a list read page by page', () => {
  const products = gql`
    query ($filterBy: ProductFilter, $offset: Int, $limit: Int = 2, $order: String) {
      locationProducts(
        locationId: "1"
        filterBy: $filterBy
        pageInput: { offset: $offset, limit: $limit, sortBy: $order }
      ) {
        totalElements
        content {
          id
        }
      }
    }
  `;
  const write = (ids: string, variables: object) =>
    cache.writeQuery({
      query: products,
      variables,
      data: { locationProducts: { totalElements: 9, content: [...ids].map((id) => ({ __typename: 'Product', id })) } },
    });
  const read = (variables: object = {}) =>
    cache
      .readQuery<any>({ query: products, variables })
      ?.locationProducts.content.map(({ id }: { id: string }) => id)
      .join('');

  test('the next page adds what is new, and the first one replaces all', () => {
    write('ab', { offset: 0 });
    write('bc', { offset: 2 });
    expect(read()).toBe('abc');
    write('xa', { offset: 0 });
    expect(read()).toBe('xa');
  });

  test.each([
    ['searched for', { filterBy: { searchValue: 'zinc' } }],
    ['of a library', { filterBy: { libraryId: '7' } }],
    ['of a country', { filterBy: { countryCode: 'DE' } }],
    ['in another order', { order: 'newest' }],
    ['of which only one is asked for', { limit: 1 }],
  ])('those %s are a list of their own', (_, variables) => {
    write('ab', {});
    write('c', variables);
    expect([read(), read(variables)]).toEqual(['ab', 'c']);
  });
});
