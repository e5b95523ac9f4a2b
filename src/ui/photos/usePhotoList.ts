import { nanoid } from 'nanoid/non-secure';
import { useState } from 'react';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alert';
import { type PickedPhoto, pickPhotos } from '@/platform/photos';

/** A photo as the server keeps it. */
export type StoredImage = { id: string; path: string };

/** One photo of a list that is being edited. It uploads while it has a local image and no remote one. */
export type ImageAttachment = { localId: string; localImage?: PickedPhoto; remoteImage?: StoredImage };

type ServerCalls = {
  /** Gives the stored photo, or nothing when it could not be stored. The key names this photo in each try. */
  upload: (photo: PickedPhoto, recordKey: string) => Promise<StoredImage | null | undefined>;
  /** Gives whether the photo is gone. */
  remove: (image: StoredImage) => Promise<boolean | null | undefined>;
};

/**
 * The photos of a record that is being edited. Picked photos show at once and upload side by side; those that fail
 * leave the list, and one alert says so. The server calls may fail as they like: nothing of it reaches the caller.
 */
export function usePhotoList(stored: readonly StoredImage[] | null | undefined, { upload, remove }: ServerCalls) {
  const [images, setImages] = useState<ImageAttachment[]>(() =>
    (stored ?? []).map((remoteImage) => ({ localId: nanoid(), remoteImage })),
  );
  const [runningCalls, setRunningCalls] = useState(0);
  const track = async <Result>(call: Promise<Result>) => {
    setRunningCalls((count) => count + 1);
    const result = await call.catch(() => null);
    setRunningCalls((count) => count - 1);
    return result;
  };

  const addPhotos = async (photos: PickedPhoto[]) => {
    const added = photos.map((localImage) => ({ localId: nanoid(), localImage }));
    setImages((current) => [...current, ...added]);
    const uploaded = new Map<string, StoredImage | null | undefined>();
    await Promise.all(
      added.map(async ({ localId, localImage }) => {
        const send = () => upload(localImage, localId);
        // Once more: only the answer may have been lost, and a photo picked again would be a second one.
        uploaded.set(localId, await track(send().catch(send)));
      }),
    );
    reportFailedUploads([...uploaded.values()].filter((image) => !image).length, photos.length);
    setImages((current) =>
      current.flatMap((image) => {
        if (!uploaded.has(image.localId)) return image;
        const remoteImage = uploaded.get(image.localId);
        return remoteImage ? { ...image, remoteImage } : [];
      }),
    );
  };

  const pickFrom = async (source: 'camera' | 'gallery') => {
    const photos = await pickPhotos(source, { multiple: true });
    if (photos.length > 0) await addPhotos(photos);
  };

  return {
    images,
    /** Whether an upload or a removal runs. A save waits for it. */
    loading: runningCalls > 0,
    pickImages: () =>
      showAlert(t('prompts.imageOptions.title'), t('prompts.imageOptions.message'), [
        { text: t('prompts.imageOptions.camera'), onPress: () => void pickFrom('camera') },
        { text: t('prompts.imageOptions.library'), onPress: () => void pickFrom('gallery') },
        { text: t('labels.cancel'), style: 'cancel' },
      ]),
    addPhotos,
    deleteImage: async ({ localId, remoteImage }: ImageAttachment): Promise<boolean> => {
      const isGone = !!remoteImage && (await track(remove(remoteImage)));
      if (isGone) setImages((current) => current.filter((image) => image.localId !== localId));
      else showAlert(t('errors.api.title'), t('errors.deleteImage.message'));
      return !!isGone;
    },
  };
}

function reportFailedUploads(failed: number, all: number) {
  if (failed === 0) return;
  const allFailed = failed > 1 ? t('errors.uploadImage.allFailed.many') : t('errors.uploadImage.allFailed.one');
  showAlert(t('errors.uploadImage.title'), failed === all ? allFailed : t('errors.uploadImage.someFailed'));
}
