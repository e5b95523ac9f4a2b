import { expect, test, vi } from 'vitest';
import { openBackend } from '../../testing/openBackend';
import { PNG } from '../../testing/png';
import { CAUSES } from '../causes';
import { FARMS } from '../farms';
import { FIELDS } from '../fields/fields';
import { FILES } from '../files';
import { FIELD_NOTE_COMMENTS, FIELD_NOTES } from './records';

const NOTES = `query ($farm: ID!, $filter: FieldNoteFilterInput) {
  fieldNotes(locationId: $farm, page: { limit: 0, sortBy: [{ field: "created_at", direction: DESC }] }, filterBy: $filter) {
    totalElements content { id description field { name } }
  }
}`;

const VARIABLES = { id: 'ID!', input: 'FieldNoteInput!', text: 'String!', file: 'Upload!', fileId: 'ID!' };

/** The demo farm without what was written there before, seen by several people at once. */
function openFarm() {
  const { store } = openBackend();
  const [farm, vineyard] = store.find(FARMS);
  for (const { id } of store.find(FIELD_NOTES)) store.remove(FIELD_NOTES, id);
  const fieldId = (name: string) => store.first(FIELDS, { farmId: farm.id, name })!.id;
  const as = (person: string) => {
    const { ask, context } = openBackend(person, store);
    const list = async (filter?: object): Promise<string[]> =>
      (await ask(NOTES, { farm: farm.id, filter })).fieldNotes.content.map((note: any) => note.description);
    const change = async (call: string, variables: { [Name in keyof typeof VARIABLES]?: unknown }, extensions = {}) => {
      const names = Object.keys(variables) as (keyof typeof VARIABLES)[];
      const declared = names.map((name) => `$${name}: ${VARIABLES[name]}`).join();
      const source = `mutation ($farm: ID!, ${declared}) { answer: ${call} }`;
      return (await ask(source, { farm: farm.id, ...variables }, extensions)).answer;
    };
    const begin = (): Promise<string> => change('createFieldNote(locationId: $farm)', {});
    const publish = (id: string, input: object, extensions?: object) =>
      change('publishNote(locationId: $farm, id: $id, input: $input) { id }', { id, input }, extensions);
    const write = async (input: object) => {
      const id = await begin();
      await publish(id, input);
      return id;
    };
    const update = (id: string, input: object) =>
      change('updateFieldNote(locationId: $farm, fieldNoteId: $id, input: $input) { id }', { id, input });
    const remove = (id: string) => change('deleteFieldNote(locationId: $farm, id: $id)', { id });
    const comment = (id: string, text: string) =>
      change('addFieldNoteComment(locationId: $farm, noteId: $id, comment: $text) { comments { text } }', { id, text });
    const getNews = async (): Promise<string[]> =>
      (
        await ask('{ getUnseenNotifications { notifications { type createdBy { firstName } } } }')
      ).getUnseenNotifications
        .flatMap((group: any) => group.notifications)
        .filter(({ type }: any) => type.startsWith('FIELD_NOTE'))
        .map(({ type, createdBy }: any) => `${createdBy.firstName} ${type}`);
    return { ask, callerId: context.callerId, list, change, begin, publish, write, update, remove, comment, getNews };
  };
  return { store, farm, vineyard, fieldId, as };
}

test('the list is filtered by all that a note names, the newest first', async () => {
  const { store, farm, fieldId, as } = openFarm();
  const { list, write, callerId } = as('farmer');
  const moth = store.first(CAUSES, { farmId: farm.id, name: 'Codling moth' })!.id;
  await write({ description: 'a', fieldId: fieldId('Eplehagen øst'), labels: ['Pruning'] });
  await write({ description: 'b', category: 'TRAPPING', causeIds: [moth], amount: 2 });
  await write({ description: 'c: grey Mould', fieldId: fieldId('Storåkeren') });
  const cases: [object | undefined, string[]][] = [
    [undefined, ['c: grey Mould', 'b', 'a']],
    [{ query: 'GREY mould', categories: [] }, ['c: grey Mould']],
    [{ query: 'codling' }, ['b']],
    [{ query: 'prun' }, ['a']],
    [{ query: 'eplehagen' }, ['a']],
    [{ query: 'prun', categories: ['TRAPPING'] }, []],
    [{ categories: ['TRAPPING', 'ESTIMATE'] }, ['b']],
    [{ label: 'Pruning' }, ['a']],
    [{ label: 'Prun' }, []],
    [{ causeIds: [moth], authorIds: [callerId] }, ['b']],
    [{ authorIds: ['0'] }, []],
    [{ fieldId: fieldId('Storåkeren') }, ['c: grey Mould']],
  ];
  for (const [filter, found] of cases) expect([filter, await list(filter)]).toEqual([filter, found]);
});

test('nobody knows of a note until it is published, and then the others are told once', async () => {
  const { store, farm, as } = openFarm();
  const [crew, manager, farmer] = [as('crew'), as('manager'), as('farmer')];
  const id = await crew.begin();
  const STATS = 'query ($farm: ID!) { getFieldNoteStats(locationId: $farm) { stats { period value } } }';
  const count = async () => (await manager.ask(STATS, { farm: farm.id })).getFieldNoteStats.stats[0].value;
  expect([await crew.list(), await count()]).toEqual([[], 0]);
  const detail = 'query ($farm: ID!, $id: ID!) { getFieldNote(locationId: $farm, id: $id) { id } }';
  expect(await crew.ask(detail, { farm: farm.id, id })).toEqual({ getFieldNote: null });
  await expect(manager.publish(id, {})).rejects.toThrow('no such');
  await expect(manager.comment(id, 'Hello')).rejects.toThrow('no such');

  const key = { recordKey: 'note', recordTry: 1 };
  await crew.publish(id, { description: 'Aphids' }, key); // the answer is lost
  await crew.publish(id, { description: 'Aphids, many' }, { ...key, recordTry: 2 });
  expect([await manager.list(), await count()]).toEqual([['Aphids, many'], 1]);
  await manager.comment(id, ' I come ');
  await expect(manager.comment(id, ' ')).rejects.toThrow('words');
  expect(store.find(FIELD_NOTE_COMMENTS, { fieldNoteId: id })).toMatchObject([{ text: 'I come' }]);
  expect(await farmer.getNews()).toEqual(['Piotr FIELD_NOTE_CREATED', 'Jonas FIELD_NOTE_COMMENT_CREATED']);
  expect(await crew.getNews()).toEqual(['Jonas FIELD_NOTE_COMMENT_CREATED']);
  expect(await manager.getNews()).toEqual(['Piotr FIELD_NOTE_CREATED']);
});

test('an update keeps what it leaves out, and empties what is null', async () => {
  const { store, as } = openFarm();
  const { write, update } = as('farmer');
  const point = { x: 11, y: 60 };
  const id = await write({ description: 'a', labels: ['Frost'], aiComment: 'Healthy', point, shareWithAdvisor: true });
  await update(id, { description: 'b', aiComment: null });
  expect(store.get(FIELD_NOTES, id)).toMatchObject({
    description: 'b',
    labels: ['Frost'],
    aiComment: null,
    point,
    sharedWithAdvisor: true,
  });
  await expect(update(id, { amount: -1 })).rejects.toThrow('less than nothing');
  await expect(update(id, { point: { x: 11, y: 95 } })).rejects.toThrow('no such place');
});

test('crew and advisors change their own notes, farmer and manager all; photos and comments go with them', async () => {
  const { store, fieldId, as } = openFarm();
  const [crew, advisor, manager] = [as('crew'), as('advisor'), as('manager')];
  const id = await crew.write({ description: 'a', shareWithAdvisor: true, fieldId: fieldId('Eplehagen øst') });
  const upload = 'uploadFieldNoteImage(locationId: $farm, fieldNoteId: $id, file: $file) { id }';
  const file = new File([PNG], 'a.png', { type: 'image/png' });
  const first = await crew.change(upload, { id, file });
  const second = await manager.change(upload, { id, file });
  await advisor.comment(id, 'Seen');
  for (const refused of [
    () => advisor.update(id, { description: 'b' }),
    () => advisor.remove(id),
    () => advisor.change(upload, { id, file }),
  ])
    await expect(refused()).rejects.toThrow('role');

  const dropPhoto = 'deleteFieldNoteImage(locationId: $farm, fieldNoteId: $id, fileId: $fileId)';
  for (let tries = 0; tries < 2; tries++) expect(await crew.change(dropPhoto, { id, fileId: first.id })).toBe(true); // again after a lost answer
  expect(store.get(FIELD_NOTES, id)).toMatchObject({ imageIds: [second.id] });
  for (let tries = 0; tries < 2; tries++) expect(await manager.remove(id)).toBe(id);
  expect([store.find(FIELD_NOTE_COMMENTS, { fieldNoteId: id }), store.get(FILES, second.id)]).toEqual([[], undefined]);
});

test('a photo is named by its id, or by the key of who has sent it, and neither passes for the other', async () => {
  const { store, as } = openFarm();
  const [crew, farmer] = [as('crew'), as('farmer')];
  const id = await crew.write({ description: 'a' });
  const file = new File([PNG], 'a.png', { type: 'image/png' });
  const upload = async (person: typeof crew, recordKey?: string): Promise<string> => {
    const call = 'uploadFieldNoteImage(locationId: $farm, fieldNoteId: $id, file: $file) { id }';
    return (await person.change(call, { id, file }, { recordKey })).id;
  };
  const drop = (fileId: string) =>
    crew.change('deleteFieldNoteImage(locationId: $farm, fieldNoteId: $id, fileId: $fileId)', { id, fileId });
  const first = await upload(crew);
  await expect(upload(farmer, first)).rejects.toThrow('no key');
  const [ofFarmer, own] = [await upload(farmer, 'same key'), await upload(crew, 'same key')];
  await drop('same key');
  expect(store.get(FIELD_NOTES, id)).toMatchObject({ imageIds: [first, ofFarmer] });
  await drop(first);
  expect([first, ofFarmer, own].map((photo) => !!store.get(FILES, photo))).toEqual([false, true, false]);
});

test('an advisor reads his own notes, and those shared with him about his crops', async () => {
  const { fieldId, as } = openFarm();
  const [advisor, farmer] = [as('advisor'), as('farmer')];
  await advisor.write({ description: 'own', fieldId: fieldId('Potetlandet') });
  await farmer.write({ description: 'kept', fieldId: fieldId('Eplehagen øst') });
  await farmer.write({ description: 'of others', fieldId: fieldId('Potetlandet'), shareWithAdvisor: true });
  await farmer.write({ description: 'shared', fieldId: fieldId('Eplehagen øst'), shareWithAdvisor: true });
  expect(await advisor.list()).toEqual(['shared', 'own']);
});

test('a note outlives its field, and never shows one of another farm', async () => {
  const { store, farm, vineyard, fieldId, as } = openFarm();
  const { ask, write } = as('farmer');
  const gone = fieldId('Eplehagen øst');
  store.remove(FIELDS, gone);
  for (const id of [gone, store.first(FIELDS, { farmId: vineyard.id })!.id]) await write({ fieldId: id });
  const { fieldNotes } = await ask(NOTES, { farm: farm.id });
  expect(fieldNotes.content).toMatchObject([{ field: null }, { field: null }]);
});

test.each([
  ['2026-05-06T22:30:00', '2026-05-06T21:59:00', [1, 2, 2]], // half past midnight in Norway
  ['2026-05-06T21:30:00', '2026-05-06T21:59:00', [2, 2, 2]],
  ['2026-01-02T12:00:00', '2025-12-31T22:30:00', [0, 1, 0]],
])('at %s the notes of that moment and of %s are counted by the farm’s days', async (now, earlier, counts) => {
  vi.useFakeTimers({ now: new Date(`${now}Z`), toFake: ['Date'] });
  const { store, farm, as } = openFarm();
  const { ask, callerId } = as('farmer');
  const moments = counts[0] === 0 ? [earlier] : [now, earlier];
  for (const createdAt of moments) store.add(FIELD_NOTES, { farmId: farm.id, authorId: callerId, createdAt });
  const { getFieldNoteStats } = await ask(
    'query ($farm: ID!) { getFieldNoteStats(locationId: $farm) { stats { period value } } }',
    { farm: farm.id },
  );
  expect(getFieldNoteStats.stats.map(({ value }: { value: number }) => value)).toEqual(counts);
  vi.useRealTimers();
});
