import { keptFiles } from '@/platform/files';
import { createWaitingList } from '@/platform/storage';
import { tellNoRoom } from '../tellNoRoom';
import type { ImageAttachment } from './attachment';

type KeptPhoto = { key: string; record: string; image: ImageAttachment; keptAt?: number };

const MONTH_MS = 30 * 24 * 60 * 60 * 1000;
/** The form of a new record that was closed with the app opens again within days, or never. */
const isLeftOver = ({ record, keptAt = Infinity }: KeptPhoto) =>
  record.startsWith('new ') && Date.now() - keptAt > MONTH_MS;

/** Photos stay on the device until the server has them. */
const keptPhotos = createWaitingList<KeptPhoto>('unsentPhotos', {
  onNoRoom: tellNoRoom,
  readEarlier: (kept: Omit<KeptPhoto, 'key'>[]) => kept.map((photo) => ({ key: photo.image.localId, ...photo })),
  files: {
    keep: async ({ key, image: { localImage } }) => !localImage || keptFiles.keep(key, localImage.uri),
    remove: keptFiles.remove,
  },
});

const change = (next: (photos: readonly KeptPhoto[]) => readonly KeptPhoto[]) =>
  keptPhotos.setState(({ waiting }) => ({ waiting: next(waiting) }));
const leaveOut = (photos: readonly KeptPhoto[], localId: string) =>
  photos.filter((photo) => photo.key !== localId && !isLeftOver(photo));

export const keepPhoto = (record: string, image: ImageAttachment): void =>
  change((photos) => [...leaveOut(photos, image.localId), { key: image.localId, record, image, keptAt: Date.now() }]);

export const forgetPhoto = (localId: string): void => change((photos) => leaveOut(photos, localId));

export const forgetAllPhotos = keptPhotos.clear;

/** Where its file lies for another try: what a camera or gallery has handed over may be gone by then. */
export async function findKeptFile(localId: string): Promise<string | undefined> {
  await keptPhotos.untilKept();
  return keptFiles.find(localId).catch(() => undefined);
}

/** What the device still has of a record's photos, or of all. Whether they have arrived, nobody knows. */
export async function readKeptPhotos(record?: string): Promise<ImageAttachment[]> {
  await keptPhotos.untilKept();
  const found: ImageAttachment[] = [];
  for (const photo of keptPhotos.getState().waiting) {
    const { image } = photo;
    // "new harvest of 12" is how an earlier version of the app named it, without its form.
    if (record && !`${record} `.startsWith(`${photo.record} `)) continue;
    const uri = await keptFiles.find(image.localId).catch(() => undefined);
    const localImage = image.localImage && uri ? { ...image.localImage, uri } : undefined;
    if (localImage || image.isUnwanted) found.push({ ...image, localImage, wasSent: true, hasFailed: true });
  }
  return found;
}
