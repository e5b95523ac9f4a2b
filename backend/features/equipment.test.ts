import { expect, test } from 'vitest';
import { openBackend } from '../testing/openBackend';
import { EQUIPMENT } from './equipment';
import { FARMS } from './farms';
import { JOBS } from './jobs/records';

const CREATE = `mutation ($locationId: ID!, $input: EquipmentInput!) { createEquipment(locationId: $locationId, input: $input) {
  id name rate { value }
} }`;
const EDIT = `mutation ($locationId: ID!, $id: ID!, $input: EquipmentInput!) { updateEquipment(locationId: $locationId, id: $id, input: $input) {
  name rate { value } tankSize { value unit }
} }`;
const DELETE = 'mutation ($locationId: ID!, $id: ID!) { deleteEquipment(locationId: $locationId, id: $id) { id } }';
const REGISTERED =
  'query ($locationId: ID!) { getSiexEquipments(locationId: $locationId) { registrationNumber isImported } }';
const IMPORT = `mutation ($locationId: ID!, $input: SiexEquipmentInput!) { createSiexEquipment(locationId: $locationId, input: $input) {
  id externalSource
} }`;

function openFarm(person?: string) {
  const backend = openBackend(person);
  const [valley, vineyard] = backend.store.find(FARMS);
  return { ...backend, valley, vineyard, sprayer: backend.store.first(EQUIPMENT, { farmId: valley.id })! };
}

test('a machine stays as it is and where it is while an unfinished job needs it', async () => {
  const { ask, store, valley, sprayer } = openFarm();
  const { id } = sprayer;
  const change = () => ask(EDIT, { locationId: valley.id, id, input: { rate: { value: '250.5' } } });
  const job = store.add(JOBS, {
    farmId: valley.id,
    jobType: 'SPRAYING',
    jobStatus: 'NOT_STARTED',
    fieldIds: [],
    authorId: '1',
    equipment: { id: '1', equipmentId: id },
  });
  const refused = { extensions: { status: 'EQUIPMENT_USED_IN_ACTIVE_JOB' } };
  await expect(change()).rejects.toMatchObject(refused);
  await expect(ask(DELETE, { locationId: valley.id, id })).rejects.toMatchObject(refused);

  store.change(JOBS, job.id, { jobStatus: 'COMPLETED' });
  expect((await change()).updateEquipment).toMatchObject({ rate: { value: '250.5' }, tankSize: { value: '3000' } });
  await ask(DELETE, { locationId: valley.id, id });
  expect(store.get(EQUIPMENT, id)).toBeUndefined();
});

test('a measure that no tank mix could be computed from is refused', async () => {
  const { ask, valley } = openFarm();
  for (const value of ['12,5', 'NaN', '-3', '1e3'])
    await expect(
      ask(CREATE, { locationId: valley.id, input: { name: 'Sprayer', tankSize: { value, unit: 'LITER' } } }),
    ).rejects.toThrow('decimal number');
});

test('everybody on the farm may add a machine for a job, but advisors only those without a tank', async () => {
  const add = (person: string, equipmentType: string) => {
    const { ask, valley } = openFarm(person);
    return ask(CREATE, { locationId: valley.id, input: { name: 'Hired', equipmentType } });
  };
  await expect(add('crew', 'SPRAY_TANK')).resolves.toBeTruthy();
  await expect(add('advisor', 'OTHER')).resolves.toBeTruthy();
  await expect(add('advisor', 'SPRAY_TANK')).rejects.toThrow('Advisors');
});

test('a registered machine is taken over once, and again after it was deleted', async () => {
  const { ask, vineyard, valley } = openFarm();
  const locationId = vineyard.id;
  const imported = async () => {
    const { getSiexEquipments } = await ask(REGISTERED, { locationId });
    return getSiexEquipments.map((machine: { isImported: boolean }) => machine.isImported);
  };
  const takeOver = (registrationNumber: string, farmId = locationId) =>
    ask(IMPORT, { locationId: farmId, input: { name: 'Tractor', equipmentType: 'OTHER', registrationNumber } });

  expect(await imported()).toEqual([true, false, false]);
  const { createSiexEquipment } = await takeOver('2601093');
  expect(createSiexEquipment.externalSource).toBe('REA');
  expect(await imported()).toEqual([true, false, true]);

  await expect(takeOver('2601093')).rejects.toThrow('already');
  await expect(takeOver('99')).rejects.toThrow('no such');
  await expect(takeOver('2600418', valley.id)).rejects.toThrow('Spanish registry');

  await ask(DELETE, { locationId, id: createSiexEquipment.id });
  expect(await imported()).toEqual([true, false, false]);
});
