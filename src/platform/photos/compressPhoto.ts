import { type FileAddress, readFile } from '../files';
import { type Encoding, planCompression, planSecondPass } from './compression';
import type { PickedPhoto } from '.';

const getSize = async (file: FileAddress) => ((await readFile(file)) as { size: number }).size;

async function encode(
  photo: PickedPhoto,
  { quality, resize }: Encoding,
  form: 'JPEG' | 'PNG' = 'JPEG',
): Promise<PickedPhoto> {
  const { manipulateAsync, SaveFormat } = await import('expo-image-manipulator');
  const changes = resize ? [{ resize }] : [];
  const format = SaveFormat[form];
  const { uri, width, height } = await manipulateAsync(photo.uri, changes, { compress: quality, format });
  return { ...photo, uri, width, height, type: `image/${format}` };
}

/** Makes a photo small enough for the server. One that can't be encoded is sent as it is. */
export async function compressPhoto(photo: PickedPhoto): Promise<PickedPhoto> {
  try {
    const plan = planCompression({ ...photo, size: await getSize(photo) });
    if (!plan) return photo;
    const smaller = await encode(photo, plan);
    const nextPlan = planSecondPass(plan, await getSize(smaller));
    return nextPlan ? await encode(smaller, nextPlan) : smaller;
  } catch {
    return photo;
  }
}

/**
 * Scales a photo down into a square of so many pixels. One that can't be encoded is sent as it is. A company's sign may
 * have no background: as JPEG it would get a black one.
 */
export async function fitPhoto(photo: PickedPhoto, side: number): Promise<PickedPhoto> {
  const { width, height } = photo;
  if (Math.max(width, height) <= side) return photo;
  const resize = width >= height ? { width: side } : { height: side };
  const form = photo.type === 'image/jpeg' ? 'JPEG' : 'PNG';
  return encode(photo, { quality: 0.8, resize }, form).catch(() => photo);
}
