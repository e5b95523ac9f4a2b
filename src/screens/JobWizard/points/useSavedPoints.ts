import { useEffect, useRef, useState } from 'react';
import { isNotFound, useApiErrorHandler } from '@/core/graphql/useApiErrorHandler';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { useCreateJobPoint } from '@/farm/jobs/changes';
import { type Job, useReadJob } from '@/farm/jobs/data';
import { useChangeJobPoint, useDeleteJobPoint } from '@/farm/jobs/points/data';
import { convertToJobPointInput } from '@/farm/jobs/points/inputs';
import { useUnsavedPoints } from '@/farm/jobs/points/unsaved';
import { makeQueue } from '@/lib/queue';
import type { TextKey } from '@/i18n';
import { noop, wait } from '@/lib/values';
import { isSamePlace, type MarkedPoint, type Place, type PointInput } from './logic';

const isSaved = ({ savedId }: { savedId?: string }) => savedId !== undefined;

/**
 * The places of a saved job. A new one is on the map as soon as it is marked, and on its way to the server: where the
 * signal is weak, the next tree is reached before the answer. One that could not be sent stays, and goes with the next.
 */
export function useSavedPoints(jobId: string, job: Job | null) {
  const handleError = useApiErrorHandler();
  const createPoint = useCreateJobPoint();
  const changePoint = useChangeJobPoint();
  const deletePoint = useDeleteJobPoint();
  const readJob = useReadJob();
  /** Each question waits for the answer to the one before: none that comes late hides a newer point. */
  const [inTurn] = useState(makeQueue);
  const { points: added, getPoints: getAdded, add, change, remove, moveToNewJob } = useUnsavedPoints(jobId);
  const [moved, setMoved] = useState<Readonly<Record<string, Place>>>({});
  const isLineDown = useRef(false);

  /** Of a job that is gone the screen tells by itself. */
  const tell = async (error: unknown, message: TextKey) => {
    const isGone = isNotFound(error) && (await readJob(jobId).catch(() => undefined)) === null;
    if (!isGone) handleError(error, message);
  };

  const findUnsent = () => getAdded().find((point) => !isSaved(point));

  /** The first that fails ends it: the others would wait as long for nothing. */
  const sendAll = async () => {
    for (let next = findUnsent(); next; next = findUnsent()) {
      const { key, input } = next;
      const { id: savedId } = await createPoint({ jobId, input }, key);
      change(key, { savedId });
    }
    isLineDown.current = false;
  };
  const sendAndRead = async () => {
    await sendAll();
    await readJob(jobId);
    await wait(0); // the screen has the job a moment later: until then they would be nowhere, and could be marked twice
    remove(isSaved);
  };
  /** One that was on its way when it was pressed is no longer kept here: the server knows it by its key. */
  const findSavedId = async ({ id, isUnsent, ...input }: MarkedPoint) => {
    if (!isUnsent) return id;
    const kept = getAdded().find(({ key }) => key === id);
    return kept ? kept.savedId : (await createPoint({ jobId, input }, id)).id;
  };
  const synchronize = () => inTurn(sendAndRead);
  useKeepFresh(synchronize);
  /** By the time it is its turn, an earlier one may have taken these points along. */
  const sendAdded = () => inTurn(async () => getAdded().length > 0 && sendAndRead());
  useEffect(() => {
    sendAdded().catch(noop); // marked before the app was closed
  }, []);

  const held: MarkedPoint[] = (job?.multiLocationJobType?.jobPoints ?? []).map((point) => ({
    ...convertToJobPointInput(point),
    id: point.id,
    ...moved[point.id],
  }));
  const unconfirmed = added.filter(({ savedId }) => !held.some(({ id }) => id === savedId));

  return {
    points: [...held, ...unconfirmed.map(({ key, input }) => ({ ...input, id: key, isUnsent: true }))],
    moveToNewJob,
    hasUnsent: () => findUnsent() !== undefined,
    discardUnsent: () => remove((point) => !isSaved(point)),
    /** Whoever goes on with the job takes all of its points along. */
    sendUnsent: async () => {
      if (findUnsent()) await inTurn(sendAll);
    },

    add(input: PointInput) {
      const isMarked = [...held, ...getAdded().map((point) => point.input)].some(isSamePlace(input));
      if (!isMarked) add(input);
      sendAdded().catch((error: unknown) => {
        // Told once: he marks the next trees all the same, and sees which ones are paler.
        if (!isLineDown.current && findUnsent()) void tell(error, 'errors.createJobPoint.message');
        isLineDown.current = true;
      });
    },

    async move({ id }: MarkedPoint, place: Place) {
      setMoved((places) => ({ ...places, [id]: place }));
      try {
        await inTurn(() => changePoint(jobId, id, place));
      } catch (error) {
        void tell(error, 'errors.editJobPoint.message');
        synchronize().catch(noop); // perhaps only the answer was lost
      }
      // Its marker is drawn where the server has it, unless it was moved again.
      setMoved(({ [id]: last, ...others }) => (last === place ? others : { ...others, [id]: last }));
    },

    async remove(point: MarkedPoint) {
      await inTurn(async () => {
        const savedId = await findSavedId(point);
        if (savedId) await deletePoint(jobId, savedId);
        remove(({ key }) => key === point.id);
      });
      synchronize().catch(noop);
    },
  };
}
