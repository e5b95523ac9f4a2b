import { renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { Field } from '@/farm/fields';
import { useJobNavigator } from '@/farm/jobs';
import { t } from '@/i18n';
import { describeNotification, type Notification } from './rows';

const north = { id: 'north', name: 'North' } as Field;
const navigate = vi.fn();
const reader = {
  t,
  userId: '1',
  fieldMap: { north },
  navigation: { navigate },
  openJob: renderHook(() => useJobNavigator({ navigate })).result.current,
};

const job = (details: object) => ({ __typename: 'Job', id: 'j', jobType: 'SPRAYING', ...details });
const note = (fieldId?: string) => ({ __typename: 'FieldNote', id: 'f', field: fieldId ? { id: fieldId } : null });
const invitation = (status: string) => ({ __typename: 'CompanyLocationInviteNotification', companyId: '7', status });

const describe = (type: string, entity: object | null, parentEntity: object | null = null) =>
  describeNotification({ type, entity, parentEntity } as Notification, reader);

test.each([
  ['JOB_ASSIGNED', job({ assignedAccount: { id: '9', assignedAccountId: '1' } }), 'has assigned a job to you'],
  // The assignment's own id says nothing about the person.
  [
    'JOB_ASSIGNED',
    job({ assignedAccount: { id: '1', assignedAccountId: '4', firstName: 'Ola', lastName: 'Berg' } }),
    'has assigned a job to Ola Berg',
  ],
  ['JOB_ASSIGNED', job({ assignedAccount: { id: '1', email: 'a@b.example' } }), 'has assigned a job to a@b.example'],
  ['JOB_ASSIGNED', job({ assignedAccount: null }), 'has assigned a job to '],
  ['JOB_COMPLETED', job({}), 'has completed "Spray" job'],
  ['JOB_COMPLETED', job({ jobType: 'CUSTOM', customJobType: { name: 'Mow' } }), 'has completed "Mow" job'],
  ['HARVEST_CREATED', { __typename: 'Harvest', id: 'h' }, 'has registered a harvest'],
])('%s reads well', (type, entity, message) => expect(describe(type, entity)?.message).toBe(message));

test.each<[string, object, object | null, unknown[] | undefined]>([
  ['JOB_RECOMMENDED', job({}), null, ['JobSummary', { jobId: 'j' }]],
  ['JOB_COMPLETED', job({ jobType: 'IRRIGATE_FERTIGATE' }), null, ['IrrigationJobSummary', { jobId: 'j' }]],
  [
    'JOB_RECOMMENDED',
    job({ jobType: 'MULTI_LOCATION', jobStatus: 'DRAFT', jobAuthor: { id: '4' } }),
    null,
    ['ConfigureMultiLocation', { job: expect.objectContaining({ author: { id: '4' } }) }],
  ],
  ['JOB_NOTE_CREATED', { __typename: 'Note', id: 'c' }, job({}), ['JobSummary', { jobId: 'j' }]],
  [
    'FIELD_NOTE_COMMENT_CREATED',
    { __typename: 'FieldNoteComment', id: 'c' },
    note('north'),
    ['FieldNoteDetails', { note: expect.objectContaining({ field: north }), field: north, scrollToBottom: true }],
  ],
  ['FIELD_NOTE_CREATED', note('sold'), null, undefined],
  ['FIELD_NOTE_CREATED', note(), null, undefined],
  ['COMPANY_LOCATION_INVITE', invitation('PENDING'), null, ['EnterpriseHubInvitation', { companyId: '7' }]],
  ['COMPANY_LOCATION_INVITE', invitation('ACTIVE'), null, undefined],
])('%s leads to its record, if that is there', (type, entity, parent, target) => {
  navigate.mockClear();
  describe(type, entity, parent)!.open?.();
  expect(navigate.mock.calls).toEqual(target ? [target] : []);
});

test('only an invitation that is over is dimmed', () => {
  const dimmed = ['PENDING', 'ACTIVE', 'DECLINED', 'DEACTIVATED'].map(
    (status) => describe('COMPANY_LOCATION_INVITE', invitation(status))?.isDisabled ?? false,
  );
  expect(dimmed).toEqual([false, false, true, true]);
});

test.each([
  ['JOB_NOTE_CREATED', { __typename: 'Note', id: 'c' }],
  ['FIELD_NOTE_COMMENT_CREATED', { __typename: 'FieldNoteComment', id: 'c' }],
  ['JOB_ASSIGNED', null],
  ['OF_A_LATER_VERSION', job({})],
])('%s without what it is about draws nothing', (type, entity) => expect(describe(type, entity)).toBeNull());
