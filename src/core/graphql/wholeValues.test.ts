import { gql } from '@apollo/client';
import { beforeEach, expect, test } from 'vitest';
import { cache } from './cache';

beforeEach(() => cache.reset());

const ring = (x: number) => [
  { __typename: 'Coordinate', x, y: 1 },
  { __typename: 'Coordinate', x: x + 1, y: 1 },
];
const field = (id: string, x = 0) => ({ __typename: 'Field', id, name: `Field ${id}`, geometry: [ring(x)] });
const list = (selection: string) => gql`{ getFields(locationId: "1") { content { ${selection} } } }`;
const whole = list('id name geometry { x y }');
const page = (...content: object[]) => ({ getFields: { __typename: 'FieldPage', content } });

test('an outline comes back as it was sent, on whatever has one, and a new one takes its place', () => {
  const query = gql`
    {
      zone(id: "7") {
        id
        geometry {
          x
          y
        }
      }
    }
  `;
  const write = (x: number) =>
    cache.writeQuery({ query, data: { zone: { __typename: 'Zone', id: '7', geometry: ring(x) } } });
  write(1);
  write(5);
  expect(cache.readQuery({ query })).toEqual({ zone: { __typename: 'Zone', id: '7', geometry: ring(5) } });
});

test('a list that asks for less does not take the place of the full one', () => {
  const names = list('id name');
  cache.writeQuery({ query: whole, data: page(field('a')) });
  expect(cache.readQuery({ query: names })).toBeNull();
  cache.writeQuery({ query: names, data: page({ __typename: 'Field', id: 'a', name: 'Field a' }) });
  expect(cache.readQuery({ query: whole })).toEqual(page(field('a')));
  cache.evict({ fieldName: 'getFields' });
  expect([cache.readQuery({ query: whole }), cache.readQuery({ query: names })]).toEqual([null, null]);
});

test('what was put on a list in advance goes again when the server refuses it', () => {
  cache.writeQuery({ query: whole, data: page(field('a')) });
  const add = () => cache.updateQuery<any>({ query: whole }, (held) => page(...held.getFields.content, field('b', 3)));
  cache.recordOptimisticTransaction(add, 'saving');
  const readIds = () =>
    cache.readQuery<any>({ query: whole }, true).getFields.content.map(({ id }: { id: string }) => id);
  expect(readIds()).toEqual(['a', 'b']);
  cache.removeOptimistic('saving');
  expect(readIds()).toEqual(['a']);
});
