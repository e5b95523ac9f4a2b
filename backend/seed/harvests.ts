import { FIELDS } from '../features/fields/fields';
import { addHarvest } from '../features/harvests/changes';
import { JOBS, type JobRecord } from '../features/jobs/records';
import type { Store, Stored } from '../store/store';

/** What a harvest job has brought in, registered in two parts. */
export function harvestIn(store: Store, { id, farmId }: Stored<JobRecord>, kilograms: number): void {
  const { assignedAccountId, dueDate, fieldIds, completedDate } = store.get(JOBS, id)!;
  const [{ categoryId, name }] = store.get(FIELDS, fieldIds[0])!.varieties;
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
