import { expect, test } from 'vitest';
import { JobTypeEnum } from '@/core/schema/enums';
import { getChanges } from './startEdits';

const dose = (originalTreatmentId: string, amount: number) => ({ originalTreatmentId, amount });
const OPENED = {
  jobType: JobTypeEnum.Spraying,
  fields: ['east', 'west'],
  treatments: [dose('sulfur', 4), dose('copper', 2)],
  assignedAccountId: 'crew',
};

test('what two people change of a job at once is all there', () => {
  const cases = [
    { what: 'nothing touched', edited: OPENED, latest: { ...OPENED, fields: ['east'] }, sent: {} },
    {
      what: 'each added a field',
      edited: { fields: ['east', 'west', 'north'] },
      latest: { ...OPENED, fields: ['east', 'west', 'south'] },
      sent: { fields: ['east', 'west', 'south', 'north'] },
    },
    {
      what: 'one took a field away, the other added one',
      edited: { fields: ['west'] },
      latest: { ...OPENED, fields: ['east', 'west', 'south'] },
      sent: { fields: ['west', 'south'] },
    },
    {
      what: 'a dose corrected, while another product was taken away and a third added',
      edited: { treatments: [dose('sulfur', 3), dose('copper', 2)] },
      latest: { ...OPENED, treatments: [dose('sulfur', 4), dose('soap', 1)] },
      sent: { treatments: [dose('sulfur', 3), dose('soap', 1)] },
    },
    {
      what: 'both chose the same person',
      edited: { assignedAccountId: 'manager', fields: OPENED.fields },
      latest: { ...OPENED, assignedAccountId: 'manager' },
      sent: { assignedAccountId: 'manager' },
    },
  ];
  for (const { what, edited, latest, sent } of cases) expect(getChanges(OPENED, edited, latest), what).toEqual(sent);
});

test('who changes the same as somebody else is told, and has his way once he knows', () => {
  const theirs = { ...OPENED, assignedAccountId: 'farmer', treatments: [dose('sulfur', 9)] };
  const cases = [
    { what: 'another person', edited: { assignedAccountId: 'manager' } },
    { what: 'another dose', edited: { treatments: [dose('sulfur', 3), dose('copper', 2)] }, sent: [dose('sulfur', 3)] },
    { what: 'a product taken away', edited: { treatments: [dose('copper', 2)] }, sent: [] },
    {
      what: 'the dose of one that was taken away',
      edited: { treatments: [dose('sulfur', 4), dose('copper', 1)] },
      sent: [dose('sulfur', 9), dose('copper', 1)],
    },
  ];
  for (const { what, edited, sent } of cases) {
    expect(() => getChanges(OPENED, edited, theirs), what).toThrow('errors.recordHasChanged.message');
    expect(getChanges(OPENED, edited, theirs, [theirs]), what).toEqual(sent ? { treatments: sent } : edited);
  }
});
