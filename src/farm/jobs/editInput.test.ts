import { expect, test } from 'vitest';
import { makeJobEditInput, makeJobTreatmentsInputFromApiFormat } from './editInput';

type Job = Parameters<typeof makeJobEditInput>[0];
const plain = { jobType: 'CUSTOM', dueDate: '2026-05-13', fields: [{ id: 'f1' }, { id: 'f2' }] } as unknown as Job;

test('a change of a job repeats what it says, and clears nothing that it does not know', () => {
  const input = makeJobEditInput(plain);
  expect(input).toMatchObject({
    jobType: 'CUSTOM',
    fields: ['f1', 'f2'],
    dueDate: '2026-05-13',
    assignedAccountId: null,
  });
  for (const member of ['equipment', 'justificationIds', 'harvestCountingUnit', 'treatments', 'sowPlant', 'bbchStages'])
    expect(input).not.toHaveProperty(member);
});

test('machine, people and points are named as the server wants them', () => {
  const job = {
    ...plain,
    equipment: {
      id: 'copy',
      equipmentId: 'machine',
      rate: { value: '300', unit: 'LITER_PER_HECTARE', __typename: 'Rate' },
    },
    assignedAccount: { id: 'assignment', assignedAccountId: '7' },
    multiLocationJobType: {
      name: 'DEAD_PLANTS',
      jobPoints: [
        {
          id: 'p',
          point: { x: 10, y: 60, __typename: 'Point' },
          images: [{ id: 5 }],
          field: { id: 'f1' },
          completed: true,
        },
        { id: 'q', point: { x: 11, y: 61 }, field: null, completed: false, comment: 'gate' },
      ],
    },
  } as unknown as Job;
  const input = makeJobEditInput(job);
  expect(input.equipment).toEqual({ equipmentId: 'machine', rate: { value: '300', unit: 'LITER_PER_HECTARE' } });
  expect(input.assignedAccountId).toBe('7');
  expect(input.multiLocationJobType?.jobPoints).toEqual([
    { point: { x: 10, y: 60 }, images: ['5'], fieldId: 'f1', completed: true },
    { point: { x: 11, y: 61 }, completed: false, comment: 'gate' },
  ]);
});

test('a treatment is named by that of the library', () => {
  const treatment = { id: 'copy', originalTreatment: { id: 'rule' }, amount: 2, unit: 'LITER_PER_HECTARE' } as const;
  expect(makeJobTreatmentsInputFromApiFormat([treatment])).toEqual([
    { originalTreatmentId: 'rule', amount: 2, unit: 'LITER_PER_HECTARE' },
  ]);
});
