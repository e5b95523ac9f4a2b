import { makeQueue } from '@/lib/queue';
import { noop } from '@/lib/values';
import { keptFiles } from '@/platform/files';
import { storage } from '@/platform/storage';
import type { ImageAttachment } from './attachment';

const STORAGE_KEY = 'unsentPhotos';
type KeptPhoto = { record: string; image: ImageAttachment };

const inTurn = makeQueue();
const readAll = async () => JSON.parse((await storage.get(STORAGE_KEY)) ?? '[]') as KeptPhoto[];
const writeAll = (photos: KeptPhoto[]) => storage.set(STORAGE_KEY, JSON.stringify(photos));
const isNot =
  (localId: string) =>
  ({ image }: KeptPhoto) =>
    image.localId !== localId;

/** Keeps a photo on the device until the server has it. Where there is no room for that, it lives as long as the app. */
export const keepPhoto = (record: string, image: ImageAttachment): Promise<void> =>
  inTurn(async () => {
    const kept = await readAll();
    const others = kept.filter(isNot(image.localId));
    if (others.length === kept.length && image.localImage) await keptFiles.keep(image.localId, image.localImage.uri);
    await writeAll([...others, { record, image }]);
  }).catch(noop);

export const forgetPhoto = (localId: string): Promise<void> =>
  inTurn(async () => {
    await writeAll((await readAll()).filter(isNot(localId)));
    await keptFiles.remove(localId);
  }).catch(noop);

export const forgetAllPhotos = (): Promise<void> =>
  inTurn(async () => {
    const kept = await readAll();
    await storage.remove(STORAGE_KEY);
    for (const { image } of kept) await keptFiles.remove(image.localId);
  }).catch(noop);

/** What the device still has of a record's photos, or of all. Whether they have arrived, nobody knows. */
export const readKeptPhotos = (record?: string): Promise<ImageAttachment[]> =>
  inTurn(async () => {
    const found: ImageAttachment[] = [];
    for (const { image } of (await readAll()).filter((photo) => !record || photo.record === record)) {
      const uri = await keptFiles.find(image.localId);
      const localImage = image.localImage && uri ? { ...image.localImage, uri } : undefined;
      if (localImage || image.isUnwanted) found.push({ ...image, localImage, wasSent: true, hasFailed: true });
    }
    return found;
  }).catch(() => []);
