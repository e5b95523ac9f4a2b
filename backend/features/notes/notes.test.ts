import { expect, test } from 'vitest';
import { openBackend } from '../../testing/openBackend';
import { FARMS } from '../farms';
import { FIELDS } from '../fields/fields';
import { FIELD_NOTES } from './records';

const NOTES = `query ($farm: ID!, $filter: FieldNoteFilterInput) {
  fieldNotes(locationId: $farm, page: { limit: 0, sortBy: [{ field: "created_at", direction: DESC }] }, filterBy: $filter) {
    totalElements content { field { name } }
  }
}`;

test.each([
  [undefined, ['Eplehagen øst', 'Jordbærbakken']],
  [{ categories: ['TRAPPING', 'ESTIMATE'] }, ['Eplehagen øst']],
  [{ query: 'GREY mould', categories: [] }, ['Jordbærbakken']],
  [{ query: 'grey mould', categories: ['TRAPPING'] }, []],
  [{ label: 'Frost' }, []],
])('notes that match %j, the newest first', async (filter, names) => {
  const { ask, store } = openBackend();
  const { fieldNotes } = await ask(NOTES, { farm: store.find(FARMS)[0].id, filter });
  expect(fieldNotes.content.map(({ field }: { field: { name: string } }) => field.name)).toEqual(names);
  expect(fieldNotes.totalElements).toBe(names.length);
});

test('an advisor reads his own notes, and those shared with him about his crops', async () => {
  const { ask, store, context } = openBackend('advisor');
  const [{ id: farm }] = store.find(FARMS);
  const [own, other] = store.find(FIELD_NOTES);
  const fieldId = store.first(FIELDS, { name: 'Potetlandet' })!.id;
  const count = async () => (await ask(NOTES, { farm })).fieldNotes.totalElements;
  expect([own.authorId === context.callerId, other.authorId === context.callerId]).toEqual([true, false]);
  store.change(FIELD_NOTES, own.id, { fieldId });
  expect(await count()).toBe(1);
  store.change(FIELD_NOTES, other.id, { sharedWithAdvisor: true });
  expect(await count()).toBe(2);
  store.change(FIELD_NOTES, other.id, { fieldId });
  expect(await count()).toBe(1);
});

test('a note outlives its field, and never shows one of another farm', async () => {
  const { ask, store } = openBackend();
  const [{ id: farm }, vineyard] = store.find(FARMS);
  const [first, second] = store.find(FIELD_NOTES);
  store.remove(FIELDS, first.fieldId!);
  store.change(FIELD_NOTES, second.id, { fieldId: store.first(FIELDS, { farmId: vineyard.id })!.id });
  const { fieldNotes } = await ask(NOTES, { farm });
  expect(fieldNotes.content).toEqual([{ field: null }, { field: null }]);
});
