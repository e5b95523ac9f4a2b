import { nanoid } from 'nanoid/non-secure';
import { useEffect, useEffectEvent, useState } from 'react';
import { useStore } from 'zustand';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alert';
import type { PickedPhoto } from '@/platform/photos';
import { compressPhoto } from '@/platform/photos/compressPhoto';
import { lostPhoto } from '@/platform/photos/lostPhoto';
import { useFound, useKept } from '../forms/keptForms';
import { findKeptFile, readKeptPhotos } from './keptPhotos';
import type { ImageAttachment, StoredImage } from './attachment';
import { choosePhotos } from './choosePhotos';
import { isOneOf, openPhotoList, takeStored } from './photoList';

type ServerCalls = {
  /** Gives the stored photo, or nothing when it could not be stored. The key names this photo in each try. */
  upload: (photo: PickedPhoto, recordKey: string) => Promise<StoredImage | null | undefined>;
  /** Gives whether the photo is gone. One whose answer was lost has its key in place of the id. */
  remove: (image: StoredImage) => Promise<boolean | null | undefined>;
};

/**
 * The photos of a record that is being edited, such as "job 12". A new one has the key of its form in its name: there may be
 * several. Picked photos show at once and are sent one after the other: a weak signal brings one of them whole before it has
 * the halves of five. One that fails stays, also when the app is closed. It is sent again by a press, or when the record is
 * opened the next time. The server calls may fail as they like: nothing of it reaches the caller.
 */
export function usePhotoList(
  record: string,
  stored: readonly StoredImage[] | null | undefined,
  { upload, remove }: ServerCalls,
) {
  const found = useFound<StoredImage[]>('photos');
  // Outside of React: an upload that ends asks what has become of its photo meanwhile.
  const [list] = useState(() => openPhotoList(record, stored ?? [], found?.value ?? []));
  const { images, removals, inTurn } = useStore(list);
  const shown = images.filter(({ isUnwanted }) => !isUnwanted);
  const sent = shown.flatMap(({ remoteImage }) => remoteImage ?? []);
  const added = shown.filter((image) => !isOneOf(stored ?? [], image));
  const [isChoosing, setChoosing] = useState(false);
  useKept(
    'photos',
    added.flatMap(({ remoteImage }) => remoteImage ?? []),
    added.length > 0 || isChoosing, // Android may close the app while its camera is open
  );

  const setImages = (change: (images: ImageAttachment[]) => ImageAttachment[]) =>
    list.setState((held) => ({ images: change(held.images) }));
  const find = (localId: string) => list.getState().images.find((image) => image.localId === localId);
  const change = (localId: string, changes: Partial<ImageAttachment>) =>
    setImages((held) => held.map((image) => (image.localId === localId ? { ...image, ...changes } : image)));
  const drop = (localId: string) => setImages((held) => held.filter((image) => image.localId !== localId));

  const removeFromServer = async (image: StoredImage): Promise<boolean> => {
    const count = (more: number) => list.setState((held) => ({ removals: held.removals + more }));
    count(1);
    const isGone = await remove(image).catch(() => false);
    count(-1);
    if (!isGone) showAlert(t('labels.error'), t('errors.deleteImage.message'));
    return !!isGone;
  };

  /** For a photo that was removed, and may have arrived all the same. If nobody can be asked, it waits unseen. */
  const takeBack = async (localId: string): Promise<void> => {
    const isGone = !find(localId)?.wasSent || (await remove({ id: localId, path: '' }).catch(() => false));
    if (isGone) drop(localId);
    else change(localId, { hasFailed: true });
  };

  /** Says whether it failed. */
  const send = async (localId: string): Promise<boolean> => {
    const { localImage, isUnwanted, wasSent } = find(localId) ?? {};
    if (!localImage || isUnwanted) {
      await takeBack(localId);
      return false;
    }
    change(localId, { wasSent: true, hasFailed: false });
    const keptFile = wasSent ? await findKeptFile(localId) : undefined;
    const photo = await compressPhoto({ ...localImage, uri: keptFile ?? localImage.uri });
    const call = async () => find(localId) && upload(photo, localId);
    // Once more: only the answer may have been lost, and a photo picked again would be a second one.
    const remoteImage =
      (await call()
        .catch(call)
        .catch(() => null)) ?? undefined;
    const image = find(localId);
    if (!image) return false; // the user has signed out
    // Only the answer was late: whoever has left the record and come back meanwhile found the same photo there already.
    setImages((held) =>
      held.filter((one) => one.localId === localId || one.remoteImage?.id !== (remoteImage?.id ?? '')),
    );
    if (image.isUnwanted) {
      if (!remoteImage) await takeBack(localId);
      else if (await removeFromServer(remoteImage)) drop(localId);
      else change(localId, { remoteImage, isUnwanted: false }); // the server keeps it
      return false;
    }
    change(localId, { remoteImage, hasFailed: !remoteImage });
    return !remoteImage;
  };
  const sendAll = async (photos: ImageAttachment[]) => {
    const failures = await Promise.all(photos.map(({ localId }) => inTurn(() => send(localId))));
    reportFailedUploads(failures.filter(Boolean).length, photos.length);
  };

  const addPhotos = async (photos: PickedPhoto[]) => {
    const added = photos.map((localImage) => ({ localId: nanoid(), localImage }));
    setImages((held) => [...held, ...added]);
    await sendAll(added);
  };

  const [isTakenUp, setTakenUp] = useState(false);
  const takeUp = useEffectEvent(async () => {
    const kept = await readKeptPhotos(record);
    setImages((held) => [...held, ...kept.filter(({ localId }) => !held.some((image) => image.localId === localId))]);
    const waiting = list.getState().images.filter(({ hasFailed }) => hasFailed);
    for (const { localId } of waiting) {
      change(localId, { hasFailed: false });
      void inTurn(() => send(localId));
    }
    const lost = await lostPhoto.take(record).catch(() => []);
    if (lost.length > 0) void addPhotos(lost);
  });
  useEffect(() => void takeUp().then(() => setTakenUp(true)), []);
  const storedIds = stored?.map(({ id }) => id).join();
  const follow = useEffectEvent(() => takeStored(list, stored ?? []));
  useEffect(() => follow(), [storedIds]);

  const deleteImage = async ({ localId }: ImageAttachment): Promise<boolean> => {
    const { remoteImage, hasFailed } = find(localId) ?? {}; // it may have arrived while he was asked
    if (!remoteImage) {
      change(localId, { isUnwanted: true });
      if (hasFailed) void inTurn(() => takeBack(localId)); // else it is on its way, and deleted when it has arrived
      return true;
    }
    const isGone = await removeFromServer(remoteImage);
    if (isGone) drop(localId);
    return isGone;
  };

  return {
    images: shown,
    /** Of those that are on the server: what a new record will name */
    imageIds: sent.map(({ id }) => id),
    /**
     * Whether a photo is not on the server yet, or is just leaving it. A save waits until it was chosen, and sent or removed,
     * and until the device has told which ones it still holds: they would be left behind.
     */
    loading: isChoosing || !isTakenUp || removals > 0 || shown.some(({ remoteImage }) => !remoteImage),
    pickImages: () => choosePhotos(addPhotos, { multiple: true, record }, setChoosing),
    addPhotos,
    /** Tries once more what has failed. */
    sendAgain: (image: ImageAttachment) => {
      change(image.localId, { hasFailed: false });
      return sendAll([image]);
    },
    deleteImage,
  };
}

function reportFailedUploads(failed: number, all: number) {
  if (failed === 0) return;
  const allFailed = failed > 1 ? t('errors.uploadImage.allFailed.many') : t('errors.uploadImage.allFailed.one');
  showAlert(t('errors.uploadImage.title'), failed === all ? allFailed : t('errors.uploadImage.someFailed'));
}
