import { expect, test } from 'vitest';
import { addDays, dayAt, toMoment } from '../../days';
import type { JobFilterInput, SortByInput } from '../../schema/types';
import { openJobs } from '../../testing/openJobs';
import { categoryId } from '../fields/categories';
import { CAUSES } from '../causes';
import { CUSTOM_JOB_TYPES, JOBS, type JobRecord } from './records';
import { PRODUCTS } from '../products/records';

const LIST = `query ($farm: ID!, $filter: JobFilterInput, $page: PageInput) {
  getJobs(locationId: $farm, filterBy: $filter, pageInput: $page) { totalElements content { id } }
}`;
const STATS = 'query ($farm: ID!) { getJobStats(locationId: $farm) { stats { period value } } }';

function openList(person?: string, store = openJobs().store) {
  const jobs = openJobs(person, store);
  const list = async (filter?: JobFilterInput, page?: object) =>
    (await jobs.ask(LIST, { farm: jobs.farm, filter, page })).getJobs;
  const all = store.find(JOBS, { farmId: jobs.farm });
  return { ...jobs, list, all };
}

const today = dayAt('Europe/Oslo');

test('every key of the filter filters, and one that is left out or empty does not', async () => {
  const { store } = openJobs();
  const ofSulfur = store.find(JOBS).find(({ treatments }) => treatments?.[0]?.product.name === 'Spray sulfur 80')!;
  const [treatment] = ofSulfur.treatments!;
  const { id: _, farmId: __, ...product } = store.change(PRODUCTS, treatment.product.id, { takenFromId: 'offer' });
  const copy = store.add(PRODUCTS, { ...product, accountId: 'advisor' });
  store.change(JOBS, ofSulfur.id, { treatments: [{ ...treatment, product: copy }] }); // as he has recommended it
  const { farm, field, me, list, all } = openList('farmer', store);
  const idsOf = (kind: typeof PRODUCTS | typeof CUSTOM_JOB_TYPES | typeof CAUSES, name: string) =>
    store.find(kind as typeof PRODUCTS, { farmId: farm }).flatMap((one) => (one.name === name ? one.id : []));
  const apples = [field('Eplehagen vest'), field('Eplehagen øst')];
  const on = (ids: string[]) => (job: JobRecord) => job.fieldIds.some((id) => ids.includes(id));
  const [pruning] = idsOf(CUSTOM_JOB_TYPES, 'Pruning');
  const [sulfur] = idsOf(PRODUCTS, 'Spray sulfur 80');
  const scab = idsOf(CAUSES, 'Apple scab');
  const spring = [toMoment(Date.parse(`${today.slice(0, 4)}-04-01`) - 365 * 86_400_000), toMoment()];

  const cases: [JobFilterInput, (job: JobRecord) => boolean | undefined][] = [
    [{ jobTypes: ['SPRAYING', 'CUSTOM'] }, ({ jobType }) => jobType === 'SPRAYING' || jobType === 'CUSTOM'],
    [{ jobStatuses: ['DRAFT'] }, ({ jobStatus }) => jobStatus === 'DRAFT'],
    [{ customJobTypeIds: [pruning] }, ({ customJobTypeId }) => customJobTypeId === pruning],
    [{ assignedAccountIds: [me] }, ({ assignedAccountId }) => assignedAccountId === me],
    [{ fieldIds: [apples[0]] }, on([apples[0]])],
    [{ fieldCategoryIds: [categoryId('GLOBAL', 'apple')] }, on(apples)],
    [{ fieldVarieties: ['Aroma'] }, on([apples[0]])],
    [
      { productIds: [sulfur] },
      ({ treatments }) => treatments?.some(({ product: { id } }) => id === sulfur || id === copy.id),
    ],
    [{ causes: ['Apple scab'] }, ({ causeIds }) => causeIds?.some((id) => scab.includes(id))],
    [{ review: { reviewerId: null, statuses: ['APPROVED'] } }, ({ review }) => review?.status === 'APPROVED'],
    [{ review: { reviewerId: me } }, () => false],
    [
      { dueDateFrom: today, dueDateTo: addDays(today, 1) },
      ({ dueDate }) => dueDate === today || dueDate === addDays(today, 1),
    ],
    [
      { completedDateFrom: spring[0], completedDateTo: spring[1] },
      ({ completedDate }) => completedDate! >= spring[0] && completedDate! <= spring[1],
    ],
    [{ jobTypes: [], causes: null, review: {} }, ({ review }) => Boolean(review)],
    [{ jobTypes: [], causes: null }, () => true],
  ];
  for (const [filter, fits] of cases) {
    const wanted = all.filter(fits).map(({ id }) => id);
    const { content, totalElements } = await list(filter);
    expect([filter, content.map(({ id }: { id: string }) => id)]).toEqual([filter, wanted]);
    expect(totalElements).toBe(wanted.length);
  }
  expect(all.length).toBeGreaterThan(100);
  await expect(list({}, { sortBy: [{ field: 'farmId' }] })).rejects.toThrow("Can't sort");
});

test('what is to be done stands above what was done last, and no page repeats or loses a job', async () => {
  const { list, all, stored } = openList();
  const sortBy: SortByInput[] = ['completedDate', 'dueDate', 'createdAt'].map((field) => ({
    field,
    direction: 'DESC',
  }));
  const ids: string[] = [];
  for (let offset = 0; offset < all.length; offset += 10)
    ids.push(...(await list({}, { offset, limit: 10, sortBy })).content.map(({ id }: { id: string }) => id));
  expect(new Set(ids).size).toBe(all.length);

  const dates = ids.map((id) => stored(id)!.completedDate ?? '');
  const open = dates.lastIndexOf('') + 1;
  expect(open).toBeGreaterThan(10);
  expect(dates.slice(0, open).join('')).toBe('');
  expect(dates.slice(open)).toEqual(dates.slice(open).toSorted().toReversed());
  const days = ids.slice(0, open).map((id) => stored(id)!.dueDate);
  expect(days).toEqual(days.toSorted().toReversed());
});

test('an advisor sees jobs on fields of his crops and his own, of drafts only his own, and no other fields', async () => {
  const { store, field, createJob, saveDraft } = openList('manager');
  const { list, job, me } = openList('advisor', store);
  const total = (await list()).totalElements;
  const [apple, wheat] = [field('Eplehagen vest'), field('Strandjordet')];
  const onApple = await createJob({ jobType: 'HARVEST', fields: [apple, wheat] });
  const onWheat = await createJob({ jobType: 'HARVEST', fields: [wheat] });
  const forHim = await createJob({ jobType: 'HARVEST', fields: [wheat], assignedAccountId: me });
  const point = { point: { x: 11.2, y: 60.1 }, completed: false, fieldId: apple };
  const draft = await saveDraft({
    jobType: 'MULTI_LOCATION',
    multiLocationJobType: { name: 'Stones', jobPoints: [point] },
  });

  expect((await job(onApple.id)).fields).toMatchObject([{ name: 'Eplehagen vest' }]);
  expect(await job(onWheat.id)).toBeNull();
  expect(await job(forHim.id)).toMatchObject({ fields: [] });
  expect(await job(draft.id)).toBeNull();
  expect((await list()).totalElements).toBe(total + 2);
  expect((await list({ fieldIds: [wheat] })).totalElements).toBe(2);
});

test.each(['farmer', 'crew', 'advisor'])(
  'each figure is the length of the list that it opens, for %s',
  async (person) => {
    const { ask, farm, list, me, stored } = openList(person);
    const { stats } = (await ask(STATS, { farm })).getJobStats;
    const figure = (name: string) => stats.find(({ period }: { period: string }) => period === name).value;

    const due = await list({ jobStatuses: ['NOT_STARTED', 'IN_PROGRESS'], dueDateFrom: today, dueDateTo: today });
    const isShown = ({ id }: { id: string }) => {
      const { authorId, jobStatus, jobType } = stored(id)!;
      const isAccepted = authorId === me && jobStatus === 'NOT_STARTED' && jobType !== 'CUSTOM';
      return person !== 'advisor' || !isAccepted;
    };
    expect(figure('TODAY')).toBe(due.content.filter(isShown).length);
    expect(figure('TODAY')).toBeGreaterThan(0);
    const season = await list({
      jobStatuses: ['COMPLETED'],
      completedDateFrom: `${today.slice(0, 4)}-01-01T00:00:00+01:00`,
    });
    expect(figure('CURRENT_SEASON')).toBe(season.totalElements);
  },
);
