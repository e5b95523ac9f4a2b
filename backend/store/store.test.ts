import Database from 'better-sqlite3';
import { expect, test, vi } from 'vitest';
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

test('what finds the disk full takes nothing with it that is saved later', () => {
  const store = new Store();
  const NOTES = kind<{ text: string }>('note');
  const fillDisk = () => {
    store.add(NOTES, { text: 'too long' });
    vi.spyOn(Database.prototype, 'exec').mockImplementationOnce(() => {
      throw new Error('disk is full');
    });
  };
  expect(() => store.atomic(fillDisk)).toThrow('disk is full');
  store.atomic(() => store.add(NOTES, { text: 'short' }));
  expect(store.find(NOTES)).toMatchObject([{ text: 'short' }]);
});

test('a full disk keeps nobody from reading, also what nobody has searched by before', () => {
  const store = new Store();
  const NOTES = kind<{ text: string }>('note');
  store.add(NOTES, { text: 'Aphids' });
  vi.spyOn(Database.prototype, 'exec').mockImplementationOnce(() => {
    throw Object.assign(new Error('disk is full'), { code: 'SQLITE_FULL' });
  });
  expect(store.find(NOTES, { text: 'Aphids' })).toHaveLength(1);
});
