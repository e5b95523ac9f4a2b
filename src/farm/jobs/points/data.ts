import { useApolloClient } from '@apollo/client/react';
import type { ApolloCache } from '@apollo/client';
import type * as Api from '@/core/graphql/api';
import { changeLatest } from '@/core/graphql/changeLatest';
import { TYPENAME_JOB_POINT } from '@/core/schema/typenames';
import { usePhotoList } from '@/ui/photos/usePhotoList';
import { useDeleteJobPointImage, useEditJobPoint, useRemovePoint, useUploadJobPointImage } from '../changes';
import { useReadJob } from '../data';
import { MultiLocationJobPointFragment } from '../graphql/fragments';
import { convertToJobPointInput, type JobPoint } from './inputs';

/** Gives a point as the server has it now, or nothing for one that is gone. */
export function useReadJobPoint() {
  const readJob = useReadJob();
  return async (jobId: string, pointId: string): Promise<JobPoint | undefined> =>
    (await readJob(jobId))?.multiLocationJobType?.jobPoints?.find(({ id }) => id === pointId);
}

/** Changes some of a point. The server takes whole ones only: the rest is sent as somebody may have left it meanwhile. */
export function useChangeJobPoint() {
  const readPoint = useReadJobPoint();
  const editPoint = useEditJobPoint();
  return (jobId: string, jobPointId: string, changes: Partial<Api.MultiLocationJobPointInput>) =>
    changeLatest(
      () => readPoint(jobId, jobPointId),
      (point) => editPoint({ jobId, jobPointId, input: { ...convertToJobPointInput(point), ...changes } }),
    );
}

export function useDeleteJobPoint() {
  const { cache } = useApolloClient();
  const removePoint = useRemovePoint();
  return async (jobId: string, jobPointId: string): Promise<void> => {
    await removePoint({ jobId, jobPointId });
    cache.evict({ id: `${TYPENAME_JOB_POINT}:${jobPointId}` }); // lists leave out what is gone
  };
}

/** Lays what is known anew over a held point. */
function updateJobPointInCache(
  cache: ApolloCache,
  jobPointId: string,
  patch: (point: JobPoint) => Partial<JobPoint>,
): void {
  cache.updateFragment<JobPoint>(
    {
      id: `${TYPENAME_JOB_POINT}:${jobPointId}`,
      fragment: MultiLocationJobPointFragment,
      fragmentName: 'MultiLocationJobPointFragment',
    },
    (point) => point && { ...point, ...patch(point) },
  );
}

/** The photos of a point. They are stored as soon as they are picked, whatever becomes of the form. */
export function useImageControls(jobId: string, jobPointId: string, images: JobPoint['images']) {
  const { cache } = useApolloClient();
  const uploadImage = useUploadJobPointImage();
  const deleteImage = useDeleteJobPointImage();
  return usePhotoList(`place ${jobPointId}`, images, {
    async upload({ uri, name, type }, key) {
      const image = await uploadImage({ jobPointId, file: { uri, name, type } }, key);
      updateJobPointInCache(cache, jobPointId, ({ images: held = [] }) => ({
        images: [...(held ?? []).filter(({ id }) => id !== image.id), image], // there if the answer before was lost
      }));
      return image;
    },
    async remove({ id }) {
      const isGone = await deleteImage({ jobId, jobPointId, imageId: id });
      if (isGone)
        updateJobPointInCache(cache, jobPointId, (point) => ({
          images: point.images?.filter((image) => image.id !== id),
        }));
      return isGone;
    },
  });
}
