import { expect, test } from 'vitest';
import type { ListedJob } from './lists';
import { chooseNextJobs } from './nextJobs';

const ME = '7';
const job = (id: string, dueDate: string, others: object = {}) =>
  ({ id, dueDate, jobStatus: 'NOT_STARTED', assignedAccount: { assignedAccountId: ME }, ...others }) as ListedJob;
const byOther = { assignedAccount: { assignedAccountId: '8' } };
const choose = (jobs: ListedJob[]) => chooseNextJobs(jobs, ME, new Date(2026, 5, 5)).map(({ id }) => id);

test('a driver’s own jobs come first, the running one before all, and then what is due around today', () => {
  const jobs = [
    job('others, today', '2026-06-05', byOther),
    job('last year', '2025-06-05'),
    job('next week', '2026-06-12'),
    job('yesterday', '2026-06-04'),
    job('done', '2026-06-05', { jobStatus: 'COMPLETED' }),
    job('running', '2026-06-20', { jobStatus: 'IN_PROGRESS' }),
    job('nobody’s', '2026-06-01', { assignedAccount: null }),
    job('today', '2026-06-05'),
  ];
  const order = ['running', 'today', 'yesterday', 'next week', 'last year', 'others, today', 'nobody’s'];
  expect(choose(jobs)).toEqual(order);
  const many = Array.from({ length: 30 }, (_, index) => job(`other ${index}`, '2026-06-05', byOther));
  expect(choose([...many, ...jobs]).slice(0, 5)).toEqual(order.slice(0, 5));
});
