import { nanoid } from 'nanoid/non-secure';
import { createStore, type StoreApi } from 'zustand';
import { makeQueue } from '@/lib/queue';
import { lostPhoto } from '@/platform/photos/lostPhoto';
import type { ImageAttachment, StoredImage } from './attachment';
import { forgetAllPhotos, forgetPhoto, keepPhoto, readKeptPhotos } from './keptPhotos';

type PhotoList = {
  images: ImageAttachment[];
  /** Those that the record itself has. Others get there with its next save. */
  stored: readonly StoredImage[];
  /** How many are just leaving the server */
  removals: number;
  inTurn: ReturnType<typeof makeQueue>;
};

/** Lists with a photo that the server does not have yet, by their records */
const unsent = new Map<string, StoreApi<PhotoList>>();
const isUnsent = ({ remoteImage }: ImageAttachment) => !remoteImage;

function makePhotoList(record: string): StoreApi<PhotoList> {
  const list = createStore<PhotoList>(() => ({ images: [], stored: [], removals: 0, inTurn: makeQueue() }));
  list.subscribe(({ images }, { images: before }) => {
    const [waiting, waited] = [images.filter(isUnsent), before.filter(isUnsent)];
    if (waiting.length > 0) unsent.set(record, list);
    else unsent.delete(record);
    for (const image of waiting) {
      const { isUnwanted } = waited.find(({ localId }) => localId === image.localId) ?? { isUnwanted: null };
      if (isUnwanted !== image.isUnwanted) keepPhoto(record, image);
    }
    for (const { localId } of waited) if (!waiting.some((image) => image.localId === localId)) forgetPhoto(localId);
  });
  return list;
}

export const isOneOf = (photos: readonly StoredImage[], { remoteImage }: ImageAttachment): boolean =>
  photos.some(({ id }) => id === remoteImage?.id);

/** Takes over what the server has of a record's photos, beside those that were added here. */
export const takeStored = (list: StoreApi<PhotoList>, stored: readonly StoredImage[]): void =>
  list.setState(({ images, stored: before }) => ({
    stored,
    images: [
      ...stored.map((remoteImage) => {
        const held = images.find((image) => image.remoteImage?.id === remoteImage.id);
        return held ?? { localId: nanoid(), remoteImage };
      }),
      ...images.filter((image) => !isOneOf(before, image) && !isOneOf(stored, image)),
    ],
  }));

/**
 * The photos of a record. Those that are not on the server yet may exist nowhere else: whoever leaves them behind finds
 * them there when he comes back. `added` are those that only his form knows, which was open when the app was closed.
 */
export function openPhotoList(
  record: string,
  stored: readonly StoredImage[],
  added: readonly StoredImage[],
): StoreApi<PhotoList> {
  const list = unsent.get(record) ?? makePhotoList(record);
  const sent = added.map((remoteImage) => ({ localId: nanoid(), remoteImage }));
  list.setState(({ images }) => ({ images: [...sent, ...images.filter(isUnsent)] }));
  takeStored(list, stored);
  return list;
}

/** Whether somebody would miss a photo if all that wait were forgotten. */
export async function hasUnsentPhotos(): Promise<boolean> {
  const held = [...unsent.values()].flatMap((list) => list.getState().images.filter(isUnsent));
  return [...held, ...(await readKeptPhotos())].some(({ isUnwanted }) => !isUnwanted);
}

/** For a form that is given up. What is on its way by then stays on the server, like what has arrived. */
export const forgetPhotosOf = (form: string): void =>
  unsent.forEach((list, record) => record.endsWith(form) && list.setState({ images: [] }));

/** For the sign-out. What still waits is never sent: the next user's token would go with it. */
export const forgetUnsentPhotos = async (): Promise<void> => {
  unsent.forEach((list) => list.setState({ images: [] }));
  await forgetAllPhotos();
  await lostPhoto.forget();
};
