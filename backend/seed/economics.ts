import { dayAt, readMoment } from '../days';
import { TEAMS, TIMESHEETS } from '../features/hours/records';
import { saveSettings } from '../features/hours/settings';
import { CUSTOM_JOB_TYPES, JOBS, type JobRecord } from '../features/jobs/records';
import type { JobTypeEnum } from '../schema/types';
import type { Store } from '../store/store';
import type { People } from './people';
import { finish, type Planner } from './season';
import { readTable } from '../tables';
import { lastTwo } from './lastTwo';

/** Treatments that went beyond what the label allows: day, fields, product, and the rate where it was not the usual one */
const BEYOND_THE_LABEL = `
  06-04 | Jordbærbakken | Berry guard |
  06-14 | Jordbærbakken | Berry guard |
  07-28 | Eplehagen øst | Mite oil    | 32
`;

/** The year before the farm had the app, entered since: month and day, type, fields, product */
const ENTERED_LATER = `
  04-20 | FERTILIZER | Eplehagen vest, Eplehagen øst | Calcium nitrate
  05-08 | SPRAYING   | Eplehagen vest, Eplehagen øst | Scab stop 70 + Spray sulfur 80
  05-19 | SPRAYING   | Eplehagen vest, Eplehagen øst | Scab stop 70
  06-02 | SPRAYING   | Jordbærbakken                 | Berry guard
  06-11 | SPRAYING   | Bekkeåkeren, Kirkejordet      | Barley clean
`;

const WORK_TYPES: Partial<Record<JobTypeEnum, string>> = {
  SPRAYING: 'Spray',
  FERTILIZER: 'Fertilize',
  FERTIGATE: 'Fertigate',
  IRRIGATE_FERTIGATE: 'Irrigate/Fertigate',
  MULTI_LOCATION: 'Multi-location',
  HARVEST: 'Harvest',
};

const DAYS_OF_TODAY = 14;

/** Whoever went along on the jobs of two seasons has his hours there. */
function addHours(store: Store, farmId: string): void {
  const teams = store.find(TEAMS, { farmId });
  const recently = Date.now() - DAYS_OF_TODAY * 86_400_000;
  const workTypeOf = ({ jobType, customJobTypeId }: JobRecord) =>
    store.get(CUSTOM_JOB_TYPES, customJobTypeId)?.name ?? WORK_TYPES[jobType] ?? 'Other';
  for (const job of store.find(JOBS, { farmId, jobStatus: 'COMPLETED' })) {
    const team = teams.find(({ teamLeadId }) => teamLeadId === job.assignedAccountId);
    const [start, end] = [readMoment(job.startDate!), readMoment(job.completedDate!)];
    if (!team || start > recently) continue;
    store.add(TIMESHEETS, {
      farmId,
      teamLeadId: team.teamLeadId,
      teamId: team.id,
      teamMemberId: team.memberIds.at(-1),
      startTime: `${job.startDate}Z`,
      endTime: `${job.completedDate}Z`,
      fieldIds: job.fieldIds,
      leftFieldIds: [],
      workLogs: [{ id: store.newId(), workType: workTypeOf(job), duration: (end - start) / 60_000, jobId: job.id }],
      createdAt: job.completedDate!,
    });
  }
}

/** What makes the pages of a field worth reading: hours with a price, three years of treatments, and broken labels */
export function addFieldHistory(store: Store, farmId: string, people: People, plan: Planner): void {
  const today = dayAt('Europe/Oslo');
  for (const [day, names, product, amount] of readTable(BEYOND_THE_LABEL))
    for (const date of lastTwo(day, today).slice(0, 1)) {
      const job = plan(['crew', 'SPRAYING', names, product], date, 'NOT_STARTED');
      const treatments = job.treatments!.map((use) => ({ ...use, amount: Number(amount) || use.amount }));
      finish(store, store.change(JOBS, job.id, { treatments }), 1);
    }
  for (const [day, type, names, product] of readTable(ENTERED_LATER))
    finish(store, plan(['crew', type, names, product], `${Number(today.slice(0, 4)) - 2}-${day}`, 'NOT_STARTED'), 2);
  addHours(store, farmId);
  saveSettings({ store, callerId: people.farmer, origin: '' }, farmId, { pricePerHour: 250, currency: 'NOK' });
}
