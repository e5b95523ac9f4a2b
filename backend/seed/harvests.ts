/*
 * Registers what was picked, either for a finished job or from a table of harvests without one.
 * The amounts in the table are texts that `readAmount` turns into pieces, kilograms or boxes. For
 * boxes it looks up size and unit in the store, so `addBoxes` has to run before `addHarvests`.
 * Fields are found by name and must be there too, while a team that is not found is left out.
 * `addMoreHarvests` copies what is stored until a wanted total is reached.
 */
import { addDays, dayAt } from '../days';
import { FIELDS } from '../features/fields/fields';
import { BOXES } from '../features/harvests/boxes';
import { addHarvest } from '../features/harvests/changes';
import { HARVESTS } from '../features/harvests/records';
import { TEAMS } from '../features/hours/records';
import { JOBS, type JobRecord } from '../features/jobs/records';
import type { HarvestInput } from '../schema/types';
import type { Store, Stored } from '../store/store';
import { addPicture } from './addPicture';
import type { People } from './people';
import { readTable } from '../tables';
import { lastTwo } from './lastTwo';

/** What a harvest job has brought in, registered in two parts. */
export function harvestIn(store: Store, { id, farmId }: Stored<JobRecord>, kilograms: number): void {
  // Read anew by id, because the record passed in may be older than the job's completion.
  // Assignee, due date and completion date must be set by now.
  const { assignedAccountId, dueDate, fieldIds, completedDate } = store.get(JOBS, id)!;
  // The first variety of the first field stands for the whole harvest, even where the job covers
  // several fields.
  const [{ categoryId, name }] = store.get(FIELDS, fieldIds[0])!.varieties;
  // The shares add up to the whole: 500 kilograms become 300 and 200, both with the same date and
  // job.
  for (const share of [0.6, 0.4])
    addHarvest(
      { store, callerId: assignedAccountId!, origin: '' },
      farmId,
      {
        date: dueDate!,
        fieldIds,
        categoryId,
        variety: name,
        quality: 4,
        countingUnit: 'WEIGHT',
        weightData: { weight: kilograms * share, unit: 'KILOGRAM' },
        jobId: id,
      },
      completedDate!,
    );
}

/** Box, size, and the unit of the scales. Buyers abroad want theirs. */
const OWN_BOXES = `
  Crate       | 12  | kg
  Pallet box  | 300 | kg
  Export tray | 11  | lbs
`;

/** What was picked without a job each year: day, fields, variety, amount, quality, who did it, and what he wrote about it. */
const PICKED = `
  06-30 | Jordbærbakken                 | Korona     | 64 Crate       | 4 | Berry pickers |
  07-06 | Bringebærfeltet               | Glen Ample | 85 Export tray | 5 | Berry pickers | For the ferry at six
  07-22 | Drivhuset                     | Euphoria   | 960            | 4 |               |
  08-14 | Drivhuset                     | Euphoria   | 1240           | 3 |               | Many are bent
  08-26 | Eplehagen vest, Eplehagen øst | Discovery  | 148 Crate      | 5 | Apple pickers | The first of the year
  09-06 | Plommehagen                   | Opal       | 90 Crate       | 4 | Apple pickers |
  09-14 | Plommehagen                   | Victoria   | 3 Pallet box   | 3 |               | Juice
`;

/** An amount of the tables: kilograms, boxes of a kind, or pieces */
export function readAmount(
  store: Store,
  farmId: string,
  amount: string,
): Pick<HarvestInput, 'countingUnit' | 'boxData' | 'pieceData' | 'weightData'> {
  // '64 Crate' gives the count 64 and the name 'Crate'; '960' gives 960 and an empty name, which
  // means pieces. A text that does not start with a digit has no match and throws here.
  const [, count, name] = /^(\d+) ?(.*)$/.exec(amount)!;
  if (!name) return { countingUnit: 'PIECES', pieceData: { count: Number(count) } };
  // Tested before the boxes, so a kind of box named 'kg' could never be reached.
  if (name === 'kg') return { countingUnit: 'WEIGHT', weightData: { weight: Number(count), unit: 'KILOGRAM' } };
  const { size, unit } = store.first(BOXES, { farmId, name })!;
  // Units other than 'lbs' become kilograms: '85 Export tray' is 85 boxes of 11 pounds.
  const boxData = { count: Number(count), name, size, unit: unit === 'lbs' ? 'POUND' : 'KILOGRAM' } as const;
  return { countingUnit: 'BOXES', boxData };
}

export function addBoxes(store: Store, farmId: string): void {
  for (const [name, size, unit] of readTable(OWN_BOXES)) store.add(BOXES, { farmId, name, size: Number(size), unit });
}

export function addHarvests(store: Store, farmId: string, { manager }: People): void {
  const today = dayAt('Europe/Oslo');
  for (const [day, names, variety, amount, quality, teamName, comment] of readTable(PICKED)) {
    const fields = names.split(', ').map((name) => store.first(FIELDS, { farmId, name })!);
    const team = store.first(TEAMS, { farmId, name: teamName });
    for (const date of lastTwo(day, today))
      addHarvest(
        { store, callerId: manager, origin: '' },
        farmId,
        {
          date,
          fieldIds: fields.map(({ id }) => id),
          categoryId: fields[0].varieties.find(({ name }) => name === variety)!.categoryId,
          variety,
          quality: Number(quality),
          comment,
          ...readAmount(store, farmId, amount),
          ...(team && { teamIds: [team.id], teamMemberIds: team.memberIds, teamLeadIds: [team.teamLeadId] }),
          ...(variety === 'Discovery' && {
            imageIds: [addPicture(store, 'apples.jpg', { farmId, accountId: manager, for: 'harvest' })],
          }),
        },
        `${date}T14:40:00`,
      );
  }
}

/** For benchmarks: what was picked on the farm, again and again this year */
export function addMoreHarvests(store: Store, farmId: string, harvestCount: number): void {
  // `harvestCount` is the total to reach, not the number to add. At least one harvest must be
  // there to copy.
  const harvests = store.find(HARVESTS, { farmId });
  const year = dayAt('Europe/Oslo').slice(0, 4);
  for (let index = harvests.length; index < harvestCount; index++) {
    const { id: _, ...harvest } = harvests[index % harvests.length];
    // The days run through the year and begin again after 365: index 400 falls 35 days after New
    // Year, on 5 February.
    store.add(HARVESTS, { ...harvest, date: addDays(`${year}-01-01`, index % 365) });
  }
}
