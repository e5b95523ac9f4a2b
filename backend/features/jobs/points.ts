import { recordOf, requireRole } from '../../access';
import type { Context } from '../../context';
import { badInput, notFound } from '../../errors';
import { readPoint } from '../../geometry';
import type { MultiLocationJobPointInput, MultiLocationJobTypeInput, Resolvers } from '../../schema/types';
import type { Store, Stored } from '../../store/store';
import { canSeeField, FIELDS, fieldsOf } from '../fields/fields';
import { saveUpload } from '../files';
import { photosOf, removePhotos, withoutPhoto } from './photos';
import { isDraft, isOpen, jobOf, requireRight } from './access';
import { copyFieldsOf } from './fields';
import { JOB_POINTS, JOBS, type JobImage, type JobPointRecord, type JobRecord } from './records';

const isAt =
  ({ x, y }: MultiLocationJobPointInput['point']) =>
  ({ point }: JobPointRecord) =>
    point.x === x && point.y === y;

/**
 * A field that the caller can't see is none: a job there would keep the farm from changing it. A point that lies there, or
 * where a field was that is gone, stays: the caller can't name it. `held` are the job's points before.
 */
function readJobPoint(
  context: Context,
  farmId: string,
  input: MultiLocationJobPointInput,
  held: JobPointRecord[] = [],
) {
  const { point, completed, comment, fieldId } = input;
  const isSeen = canSeeField(context, farmId);
  const named = context.store.get(FIELDS, fieldId);
  const heldId = held.find(isAt(point))?.fieldId;
  const former = context.store.get(FIELDS, heldId);
  const unnamedId = former && isSeen(former) ? null : heldId;
  const nextId = named && isSeen(named) ? named.id : unnamedId;
  return { point: readPoint(point), completed, comment: comment ?? null, fieldId: nextId ?? null };
}

/** A multi-location job is on the fields that its points lie in. */
function followPoints(store: Store, job: Stored<JobRecord>): Stored<JobRecord> {
  const points = store.find(JOB_POINTS, { jobId: job.id });
  const fieldIds = [...new Set(points.flatMap(({ fieldId }) => fieldId ?? []))];
  const fieldCopyIds = copyFieldsOf(store, { ...job, fieldIds }, job.jobStatus === 'COMPLETED');
  return store.change(JOBS, job.id, { fieldIds, fieldCopyIds });
}

/**
 * The whole new list. Points that are sent have no id, but name the photos that they keep. One that has not moved is still
 * the same record: somebody may be at work on it.
 */
export function replacePoints(
  context: Context,
  job: Stored<JobRecord>,
  { name, jobPoints }: MultiLocationJobTypeInput,
): Stored<JobRecord> {
  const { store } = context;
  if (!name.trim()) throw badInput('A multi-location job needs a name');
  const held = store.find(JOB_POINTS, { jobId: job.id });
  const photos = held.flatMap(({ images = [] }) => images);
  const left = [...held];
  for (const input of jobPoints) {
    const images = photos.filter(({ fileId }) => input.images?.includes(fileId));
    const point = { ...readJobPoint(context, job.farmId, input, held), images };
    const same = left.find(isAt(input.point));
    if (same) {
      left.splice(left.indexOf(same), 1);
      store.change(JOB_POINTS, same.id, point);
    } else store.add(JOB_POINTS, { ...point, farmId: job.farmId, jobId: job.id });
  }
  for (const { id } of left) store.remove(JOB_POINTS, id);
  const isKept = ({ fileId }: JobImage) => jobPoints.some(({ images }) => images?.includes(fileId));
  removePhotos(
    store,
    photos.filter((photo) => !isKept(photo)),
  );
  return followPoints(store, store.change(JOBS, job.id, { multiLocationName: name.trim() }));
}

/** Crew and advisors mark places in a draft only. */
function draftOf(context: Context, farmId: string, jobId: string): Stored<JobRecord> {
  const job = jobOf(context, farmId, jobId);
  if (job.jobType !== 'MULTI_LOCATION') throw badInput('Only multi-location jobs have points');
  requireRight(context, job, isDraft(job));
  return job;
}

/** A point to work on, which others than farmer and manager do until the job is done; an advisor in his own jobs. */
function pointOf(context: Context, farmId: string, pointId: string): Stored<JobPointRecord> {
  const point = recordOf(context, JOB_POINTS, farmId, pointId);
  const job = jobOf(context, farmId, point.jobId);
  const isHis = [job.authorId, job.assignedAccountId].includes(context.callerId);
  const isAdvisor = requireRole(context, farmId).role === 'ADVISOR';
  requireRight(context, job, (isOpen(job) || isDraft(job)) && (isHis || !isAdvisor));
  return point;
}

export const jobPoints: Resolvers = {
  Mutation: {
    createJobPoint(_, { locationId, jobId, input }, context) {
      const { store } = context;
      const job = draftOf(context, locationId, jobId);
      const point = store.add(JOB_POINTS, {
        ...readJobPoint(context, locationId, input),
        farmId: locationId,
        jobId: job.id,
      });
      followPoints(store, job);
      return point;
    },

    editJobPoint(_, { locationId, jobPointId, input }, context) {
      const { store } = context;
      const held = pointOf(context, locationId, jobPointId);
      const point = store.change(JOB_POINTS, held.id, readJobPoint(context, locationId, input, [held]));
      followPoints(store, store.get(JOBS, held.jobId)!);
      return point;
    },

    deleteJobPoint(_, { locationId, jobId, jobPointId }, context) {
      const { store } = context;
      const job = draftOf(context, locationId, jobId);
      const point = store.get(JOB_POINTS, jobPointId);
      if (point && point.jobId !== job.id) throw notFound(JOB_POINTS.name);
      removePhotos(store, point?.images);
      store.remove(JOB_POINTS, jobPointId);
      followPoints(store, job);
      return true;
    },

    uploadJobPointImage(_, { locationId, jobPointId, file }, context) {
      const { store, callerId } = context;
      const { id, images = [] } = pointOf(context, locationId, jobPointId);
      const photo = saveUpload(store, file);
      store.change(JOB_POINTS, id, { images: [...images, { fileId: photo.id, accountId: callerId }] });
      return photo;
    },

    deleteJobPointImage(_, { locationId, jobPointId, imageId }, context) {
      const { id, images = [] } = pointOf(context, locationId, jobPointId);
      context.store.change(JOB_POINTS, id, { images: withoutPhoto(context, images, imageId, locationId) });
      return true;
    },
  },
  MultiLocationJobPoint: {
    field: ({ farmId, fieldId }, _, context) =>
      fieldsOf({ farmId, fieldIds: fieldId ? [fieldId] : [] }, null, context)[0] ?? null,
    images: ({ images }, _, { store }) => photosOf(store, images),
  },
};
