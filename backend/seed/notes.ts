import { toMoment } from '../days';
import { CAUSES } from '../features/causes';
import { FIELDS } from '../features/fields/fields';
import { LABELS } from '../features/notes/labels';
import { FIELD_NOTES } from '../features/notes/records';
import type { Store } from '../store/store';
import { addPicture } from './addPicture';
import { toCoordinate } from './land';
import type { People } from './people';

const DAY_MS = 86_400_000;
const daysAgo = (days: number) => toMoment(Date.now() - days * DAY_MS);

/** Where the moths of the eastern orchard are counted each week */
export const TRAP = toCoordinate([290, 600]);

/** What people on the farm have written down in the last weeks, oldest first. Everybody has read it. */
export function addNotes(store: Store, farmId: string, { manager, crew }: People): void {
  for (const name of ['Pruning', 'Scouting', 'To be repaired']) store.add(LABELS, { farmId, name });
  const fieldId = (name: string) => store.first(FIELDS, { farmId, name })!.id;
  const moth = store.first(CAUSES, { farmId, name: 'Codling moth' })!;
  const countMoths = (days: number, amount: number) =>
    store.add(FIELD_NOTES, {
      farmId,
      fieldId: fieldId('Eplehagen øst'),
      point: TRAP,
      authorId: manager,
      causeIds: [moth.id],
      category: 'TRAPPING',
      amount,
      sharedWithAdvisor: true,
      createdAt: daysAgo(days),
    });

  countMoths(28, 1);
  countMoths(21, 4);
  store.add(FIELD_NOTES, {
    farmId,
    fieldId: fieldId('Eplehagen vest'),
    point: toCoordinate([180, 520]),
    authorId: crew,
    description: 'Deer have come in where the fence is down, and barked a tree.',
    labels: ['To be repaired'],
    imageIds: [addPicture(store, 'fence.jpg'), addPicture(store, 'deadTree.jpg')],
    sharedWithAdvisor: true,
    createdAt: daysAgo(17),
  });
  countMoths(14, 11);
  countMoths(7, 9);
}
