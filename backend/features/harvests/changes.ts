import { officeOf, recordOf, requireRole } from '../../access';
import type { Context } from '../../context';
import { badInput, forbidden, notFound, refusal } from '../../errors';
import { readPoint } from '../../geometry';
import { checkPast } from '../../limits';
import { tell } from '../../notices';
import type { HarvestInput, HarvestUpdateInput, Resolvers } from '../../schema/types';
import { toId } from '../../runs';
import { hasOneOf } from '../../store/search';
import type { Kind, Stored } from '../../store/store';
import { categoryOf } from '../fields/categories';
import { FIELDS } from '../fields/fields';
import { checkPhotos, FILES, saveUpload } from '../files';
import { TEAM_MEMBERS, TEAMS } from '../hours/records';
import { jobOf } from '../jobs/access';
import { checkMember } from '../jobs/input';
import { addBatches, correctBatches, isSold, removeBatches } from './batches';
import { harvestOf } from './harvests';
import { checkCount, HARVESTS, type HarvestRecord } from './records';

const BEST_QUALITY = 5;

/** The one amount that the counting unit names; the others are cleared. */
function readAmount(input: HarvestUpdateInput) {
  checkCount(input);
  const { countingUnit, boxData, pieceData, weightData } = input;
  return { countingUnit, boxData: boxData ?? null, pieceData: pieceData ?? null, weightData: weightData ?? null };
}

const PEOPLE = { teamIds: TEAMS, teamMemberIds: TEAM_MEMBERS } as const;

/** Ids can be guessed, and the harvest shows the names behind them. */
function checkPeople({ store }: Context, farmId: string, input: HarvestUpdateInput, held?: HarvestRecord): void {
  for (const [name, kind] of Object.entries(PEOPLE) as [keyof typeof PEOPLE, Kind<{ farmId: string }>][])
    if (input[name]?.some((id) => !held?.[name]?.includes(id) && store.get(kind, id)?.farmId !== farmId))
      throw notFound(kind.name);
  for (const id of input.teamLeadIds ?? []) if (!held?.teamLeadIds?.includes(id)) checkMember(store, farmId, id);
}

/** What a harvest has already may be gone from the farm by now: that is no reason to refuse its correction. */
function readHarvest<Input extends HarvestUpdateInput>(
  context: Context,
  farmId: string,
  input: Input,
  held?: HarvestRecord,
): Input {
  const { categoryId, quality, imageIds, pointInput } = input;
  const variety = input.variety.trim();
  if (!variety) throw badInput('A harvest has a variety');
  if (!Number.isInteger(quality) || quality < 0 || quality > BEST_QUALITY)
    throw badInput(`The quality of a harvest is 1 to ${BEST_QUALITY}, or 0 for none`);
  if (pointInput) readPoint(pointInput);
  checkPhotos(context.store, farmId, 'harvest', imageIds, held?.imageIds);
  checkPeople(context, farmId, input, held);
  return { ...input, ...readAmount(input), variety, categoryId: categoryOf(categoryId).id };
}

/** Writes a harvest down and puts it into storage. */
export function addHarvest(
  context: Context,
  farmId: string,
  input: HarvestInput,
  createdAt?: string,
): Stored<HarvestRecord> {
  const fieldIds = [...new Set(input.fieldIds)].map((id) => recordOf(context, FIELDS, farmId, id).id);
  if (!fieldIds.length) throw badInput('A harvest comes from a field');
  const harvest = context.store.add(HARVESTS, {
    ...readHarvest(context, farmId, { ...input, fieldIds }),
    farmId,
    authorId: context.callerId,
    ...(createdAt && { createdAt }),
  });
  addBatches(context.store, harvest);
  return harvest;
}

function checkJob(context: Context, farmId: string, jobId: string | null | undefined): void {
  const job = jobId ? jobOf(context, farmId, jobId) : undefined;
  if (job && job.jobType !== 'HARVEST') throw badInput('This job is no harvest');
  if (requireRole(context, farmId).role === 'DRIVER' && job?.assignedAccountId !== context.callerId)
    throw forbidden('You register the harvests of your own jobs');
}

/** A harvest to be changed: the crew changes what it has registered itself. */
function ownHarvest(context: Context, farmId: string, id: string): Stored<HarvestRecord> {
  const harvest = harvestOf(context, farmId, id);
  if (requireRole(context, farmId).role === 'DRIVER' && harvest.authorId !== context.callerId)
    throw forbidden('Somebody else has registered this harvest');
  return harvest;
}

export const harvestChanges: Resolvers = {
  Mutation: {
    createHarvest(_, { locationId, harvestInput }, context) {
      checkPast(harvestInput.date);
      checkJob(context, locationId, harvestInput.jobId);
      const harvest = addHarvest(context, locationId, harvestInput);
      tell(context, officeOf(context.store, locationId), 'HARVEST_CREATED', harvest);
      return harvest;
    },

    editHarvest(_, { locationId, harvestId, input }, context) {
      const held = ownHarvest(context, locationId, harvestId);
      checkPast(input.date);
      if (isSold(context.store, harvestId))
        throw refusal('HARVEST_COULD_NOT_BE_UPDATED', 'A sale has taken from this harvest');
      const harvest = context.store.change(HARVESTS, held.id, readHarvest(context, locationId, input, held));
      correctBatches(context.store, harvest);
      return harvest;
    },

    deleteHarvest(_, { locationId, harvestId }, context) {
      const { store } = context;
      const harvest = ownHarvest(context, locationId, harvestId);
      if (isSold(store, harvestId)) throw refusal('HARVEST_COULD_NOT_BE_DELETED', 'A sale has taken from this harvest');
      removeBatches(store, harvestId);
      for (const id of harvest.imageIds ?? []) store.remove(FILES, id);
      store.remove(HARVESTS, harvestId);
      return harvest;
    },

    uploadHarvestImage: (_, { locationId, file }, { store, callerId }) =>
      saveUpload(store, file, { farmId: locationId, accountId: callerId, for: 'harvest' }),

    deleteHarvestImage(_, { locationId, harvestId, fileId: idOrKey }, context) {
      const { id, imageIds } = ownHarvest(context, locationId, harvestId);
      const fileId = toId(context, FILES, idOrKey, locationId);
      if (!imageIds?.includes(fileId)) return true; // the first answer was lost
      context.store.change(HARVESTS, id, { imageIds: imageIds.filter((imageId) => imageId !== fileId) });
      context.store.remove(FILES, fileId);
      return true;
    },

    deleteHarvestImageById(_, { fileId: idOrKey }, context) {
      const { store, callerId } = context;
      const fileId = toId(context, FILES, idOrKey);
      const file = store.get(FILES, fileId);
      if (!file) return true;
      if (file.upload?.accountId !== callerId) throw forbidden('Somebody else has added this photo');
      if (file.upload.for !== 'harvest') throw badInput('This is no photo of a harvest');
      if (store.search(HARVESTS, hasOneOf('imageIds', [fileId])).length) throw badInput('A harvest has this photo');
      store.remove(FILES, fileId);
      return true;
    },
  },
};
