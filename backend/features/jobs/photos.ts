import { forbidden } from '../../errors';
import type { Resolvers } from '../../schema/types';
import type { Context } from '../../context';
import type { Store } from '../../store/store';
import { toId } from '../../runs';
import { FILES, saveUpload } from '../files';
import { isManagedBy, jobOf } from './access';
import { JOBS, type JobImage } from './records';

export const photosOf = (store: Store, images: JobImage[] = []) =>
  images.flatMap(({ fileId }) => store.get(FILES, fileId) ?? []);

/** For what is deleted with its photos: whoever knows the address of one could open it for ever. */
export const removePhotos = (store: Store, images: JobImage[] = []): void =>
  images.forEach(({ fileId }) => store.remove(FILES, fileId));

/**
 * Deletes a photo, named by its id or by the key under which it was sent, and answers what is left. One that is gone
 * already is no reason to fail: the answer may have been lost.
 */
export function withoutPhoto(context: Context, images: JobImage[], idOrKey: string, farmId: string): JobImage[] {
  const id = toId(context, FILES, idOrKey, farmId);
  const left = images.filter(({ fileId }) => fileId !== id);
  if (left.length < images.length) context.store.remove(FILES, id);
  return left;
}

/** Photos of the products used, mostly of their batch numbers. */
export const jobPhotos: Resolvers = {
  Mutation: {
    uploadJobProductImage(_, { locationId, jobId, file }, context) {
      const { store, callerId } = context;
      const { id, productImages = [] } = jobOf(context, locationId, jobId);
      const photo = saveUpload(store, file);
      store.change(JOBS, id, { productImages: [...productImages, { fileId: photo.id, accountId: callerId }] });
      return { ...photo, isOwn: true };
    },

    deleteJobProductImage(_, { locationId, jobId, fileId }, context) {
      const { id, productImages = [] } = jobOf(context, locationId, jobId);
      const photo = productImages.find((image) => image.fileId === toId(context, FILES, fileId, locationId));
      if (photo && photo.accountId !== context.callerId && !isManagedBy(context, locationId))
        throw forbidden('Somebody else has added this photo');
      context.store.change(JOBS, id, { productImages: withoutPhoto(context, productImages, fileId, locationId) });
      return true;
    },
  },
  Job: {
    productsImages: ({ productImages = [] }, _, { store, callerId }) =>
      productImages.flatMap((image) =>
        photosOf(store, [image]).map((photo) => ({ ...photo, isOwn: image.accountId === callerId })),
      ),
  },
};
