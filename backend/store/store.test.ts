import { expect, test } from 'vitest';
import { kind, Store } from './store';

test('a record has one id, however a number can be written', () => {
  const store = new Store();
  const { id } = store.add(kind('thing'), {});
  expect([id, `${id}.0`, ` ${id}`, `0${id}`].map((name) => store.get(kind('thing'), name)?.id)).toEqual([
    id,
    undefined,
    undefined,
    undefined,
  ]);
});

test('what fails half-way leaves nothing behind', () => {
  const store = new Store();
  const NOTES = kind<{ text: string }>('note');
  const work = () => {
    store.add(NOTES, { text: 'half' });
    throw new Error('no further');
  };
  expect(() => store.atomic(work)).toThrow('no further');
  expect(store.find(NOTES)).toEqual([]);
});
