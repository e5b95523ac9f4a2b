import { addDays, dayAt } from '../days';
import { CAUSES } from '../features/causes';
import { categoryId } from '../features/fields/categories';
import { FIELDS } from '../features/fields/fields';
import { addHarvest } from '../features/harvests/changes';
import { TIMESHEETS } from '../features/hours/records';
import { closeFields } from '../features/jobs/closing';
import { JOB_COMMENTS, JOBS } from '../features/jobs/records';
import { bookConsumption } from '../features/jobs/stock';
import { FIELD_NOTE_COMMENTS, FIELD_NOTES } from '../features/notes/records';
import { notify } from '../notices';
import type { HarvestInput, NotificationTypeEnum } from '../schema/types';
import type { Store, Stored } from '../store/store';
import { toCoordinate } from './land';
import { TRAP } from './notes';
import type { People } from './people';
import { begin, finish, type Planner } from './season';

const hoursAgo = (hours: number) => new Date(Date.now() - hours * 3_600_000).toISOString().slice(0, 19);
/** The farm's day: an hour before midnight in Greenwich it is tomorrow there. */
const inDays = (days: number) => addDays(dayAt('Europe/Oslo'), days);

/** What happened on the farm in the last days, oldest first, and who was told. */
export function addActivity(store: Store, farmId: string, people: People, plan: Planner): void {
  const { farmer, manager, crew, advisor } = people;
  const fieldId = (name: string) => store.first(FIELDS, { farmId, name })!.id;
  const office = [farmer, manager];
  const tell = (
    accountIds: string[],
    type: NotificationTypeEnum,
    by: string,
    about: Stored<object>,
    parentId?: string,
  ) => {
    const { id: entityId, createdAt } = about;
    const seen = createdAt < hoursAgo(48);
    notify(store, accountIds, { farmId, type, createdById: by, entityId, parentId, createdAt, seen });
  };

  for (let day = 12; day > 0; day--) {
    const input: HarvestInput = {
      date: inDays(-day),
      fieldIds: [fieldId('Eplehagen øst')],
      categoryId: categoryId('GLOBAL', 'apple'),
      variety: 'Summerred',
      quality: 3 + (day % 3),
      countingUnit: 'WEIGHT',
      weightData: { weight: 900 + 35 * day, unit: 'KILOGRAM' },
      teamLeadIds: [crew],
    };
    const harvest = addHarvest({ store, callerId: crew, origin: '' }, farmId, input, hoursAgo(24 * day - 5));
    tell(office, 'HARVEST_CREATED', crew, harvest);
  }

  const planned = plan(['crew', 'SPRAYING', 'Eplehagen vest', 'Spray sulfur 80'], inDays(-1), 'NOT_STARTED');
  finish(store, planned, 3, hoursAgo(31.5));
  const spraying = store.change(JOBS, planned.id, {
    // A field that is closed, to see how that looks.
    treatments: planned.treatments!.map((treatment) => ({ ...treatment, reEntryInterval: 3, withholdingPeriod: 14 })),
  });
  bookConsumption(store, spraying.id, spraying);
  tell(office, 'JOB_COMPLETED', crew, { ...spraying, createdAt: hoursAgo(28) });
  const comment = store.add(JOB_COMMENTS, {
    jobId: spraying.id,
    accountId: crew,
    note: 'Left out the last row, the wind came up.',
    createdAt: hoursAgo(27),
  });
  tell(office, 'JOB_NOTE_CREATED', crew, comment, spraying.id);

  const fieldNote = store.add(FIELD_NOTES, {
    farmId,
    fieldId: fieldId('Jordbærbakken'),
    point: toCoordinate([760, 560]),
    authorId: advisor,
    description: 'First grey mould on the lower leaves near the road. Have another look after the rain.',
    category: 'PESTS_AND_DISEASES',
    sharedWithAdvisor: true,
    createdAt: hoursAgo(26),
  });
  tell([...office, crew], 'FIELD_NOTE_CREATED', advisor, fieldNote);
  const answer = store.add(FIELD_NOTE_COMMENTS, {
    farmId,
    fieldNoteId: fieldNote.id,
    authorId: manager,
    text: 'I will go there tomorrow morning.',
    createdAt: hoursAgo(20),
  });
  tell([...office, advisor], 'FIELD_NOTE_COMMENT_CREATED', manager, answer, fieldNote.id);

  const fertilising = plan(['crew', 'FERTILIZER', 'Storåkeren', 'NPK 21-4-10'], inDays(0), 'IN_PROGRESS');
  begin(store, fertilising, 1.5, hoursAgo(2));
  tell([farmer, crew], 'JOB_ASSIGNED', manager, { ...fertilising, createdAt: hoursAgo(7) });

  store.add(FIELD_NOTES, {
    farmId,
    fieldId: fieldId('Eplehagen øst'),
    point: TRAP,
    authorId: manager,
    description: 'Codling moth trap at the third row',
    causeIds: [store.first(CAUSES, { farmId, name: 'Codling moth' })!.id],
    category: 'TRAPPING',
    amount: 7,
    createdAt: hoursAgo(6),
  });

  const timesheet = store.add(TIMESHEETS, {
    farmId,
    teamLeadId: crew,
    startTime: `${hoursAgo(13)}Z`,
    endTime: `${hoursAgo(5)}Z`,
    fieldIds: [fieldId('Eplehagen øst')],
    workLogs: [{ id: store.newId(), workType: 'Harvest', duration: 435 }],
    createdAt: hoursAgo(5),
  });
  tell(office, 'TIMESHEET_CLOCKED_OUT', crew, timesheet);

  const proposal = plan(['advisor', 'SPRAYING', 'Jordbærbakken', 'Berry guard'], inDays(2), 'DRAFT');
  tell(office, 'JOB_RECOMMENDED', advisor, { ...proposal, createdAt: hoursAgo(2) });

  closeFields(
    store,
    farmId,
    store.find(FIELDS, { farmId }).map(({ id }) => id),
  );
}
