import { nanoid } from 'nanoid/non-secure';
import { keptFiles } from '@/platform/files';
import { createWaitingList } from '@/platform/storage';
import { claim, isClaimed } from '@/platform/tabs';
import { tellNoRoom } from '../tellNoRoom';
import type { ImageAttachment } from './attachment';

type KeptPhoto = { key: string; record: string; image: ImageAttachment; run?: string };

/** Each tab of a browser is a run of its own. */
const RUN = nanoid();
const getClaim = (run: string) => `photos of ${run}`;
let release: (() => void) | undefined;
/** Two tabs may write down a new harvest each: what one has photographed is nothing for the other, as long as it is open. */
const isOfOtherTab = async ({ run = RUN }: KeptPhoto) => run !== RUN && isClaimed(getClaim(run));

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
const leaveOut = (photos: readonly KeptPhoto[], localId: string) => photos.filter(({ key }) => key !== localId);

export function keepPhoto(record: string, image: ImageAttachment): void {
  release ??= claim(getClaim(RUN));
  change((photos) => [...leaveOut(photos, image.localId), { key: image.localId, record, image, run: RUN }]);
}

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
    if (record && photo.record !== record) continue;
    if (record?.startsWith('new ') && (await isOfOtherTab(photo))) continue;
    const uri = await keptFiles.find(image.localId).catch(() => undefined);
    const localImage = image.localImage && uri ? { ...image.localImage, uri } : undefined;
    if (localImage || image.isUnwanted) found.push({ ...image, localImage, wasSent: true, hasFailed: true });
  }
  return found;
}
