import { nanoid } from 'nanoid/non-secure';
import { createStore, type StoreApi } from 'zustand';
import { makeQueue } from '@/lib/inTurn';
import type { PickedPhoto } from '@/platform/photos';

/** A photo as the server keeps it. */
export type StoredImage = { id: string; path: string };

/** One photo of a list that is being edited. It has no remote image until it is on the server. */
export type ImageAttachment = {
  localId: string;
  localImage?: PickedPhoto;
  remoteImage?: StoredImage;
  /** It could not be sent, and waits until somebody tries again. */
  hasFailed?: boolean;
  /** It was removed before it had arrived. */
  isUnwanted?: boolean;
};

type PhotoList = {
  images: ImageAttachment[];
  /** How many are just leaving the server */
  removals: number;
  inTurn: ReturnType<typeof makeQueue>;
};

/** Lists with a photo that the server does not have yet, by their records */
const unsent = new Map<string, StoreApi<PhotoList>>();
const isUnsent = ({ remoteImage }: ImageAttachment) => !remoteImage;

function makePhotoList(record: string): StoreApi<PhotoList> {
  const list = createStore<PhotoList>(() => ({ images: [], removals: 0, inTurn: makeQueue() }));
  list.subscribe(({ images }) => {
    if (images.some(isUnsent)) unsent.set(record, list);
    else unsent.delete(record);
  });
  return list;
}

/**
 * The photos of a record. Those that are not on the server yet may exist nowhere else: whoever leaves them behind finds
 * them there when he comes back.
 */
export function openPhotoList(record: string, stored: readonly StoredImage[]): StoreApi<PhotoList> {
  const list = unsent.get(record) ?? makePhotoList(record);
  list.setState(({ images }) => ({
    images: [
      ...stored.map((remoteImage) => {
        const held = images.find((image) => image.remoteImage?.id === remoteImage.id);
        return held ?? { localId: nanoid(), remoteImage };
      }),
      ...images.filter(isUnsent),
    ],
  }));
  return list;
}

/** For the sign-out. What still waits is never sent: the next user's token would go with it. */
export const forgetUnsentPhotos = () => [...unsent.values()].forEach((list) => list.setState({ images: [] }));
