import { useApolloClient } from '@apollo/client/react';
import type * as Api from '@/core/graphql/api';
import { changeHeldJob, useDeleteJobProductImage, useUploadJobProductImage } from '@/farm/jobs/changes';
import { usePhotoList } from '@/ui/photos/usePhotoList';

type Images = Api.JobFragment['productsImages'];

/** The photos of the products that a job uses. They join the held job at once: the tank mix opens with what it holds. */
export function useImageControls(jobId: string, productsImages: Images | undefined) {
  const client = useApolloClient();
  const uploadImage = useUploadJobProductImage();
  const deleteImage = useDeleteJobProductImage();
  const changeImages = (change: (images: NonNullable<Images>) => Images) =>
    changeHeldJob(client, jobId, (job) => ({ ...job, productsImages: change(job.productsImages ?? []) }));

  return usePhotoList(`job ${jobId}`, productsImages, {
    async upload({ uri, name, type }, key) {
      const image = await uploadImage({ jobId, file: { uri, name, type } }, key);
      changeImages((images) => [...images.filter(({ id }) => id !== image.id), image]);
      return image;
    },
    async remove({ id }) {
      const isGone = await deleteImage({ jobId, fileId: id });
      if (isGone) changeImages((images) => images.filter((image) => image.id !== id));
      return isGone;
    },
  });
}
