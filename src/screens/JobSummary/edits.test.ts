import { expect, test } from 'vitest';
import { JobTypeEnum } from '@/core/schema/enums';
import { getChanges } from './edits';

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
      what: 'a single value is whose comes last',
      edited: { assignedAccountId: 'manager', fields: OPENED.fields },
      latest: { ...OPENED, assignedAccountId: 'farmer' },
      sent: { assignedAccountId: 'manager' },
    },
  ];
  for (const { what, edited, latest, sent } of cases) expect(getChanges(OPENED, edited, latest), what).toEqual(sent);
});
