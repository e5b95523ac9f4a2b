import { expect, test } from 'vitest';
import { kind, Store } from './store';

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
