import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { noop } from '@/lib/values';
import { openAppSettings } from '../permissions';
import { lostPhoto } from './lostPhoto';
import { openPicker } from './picker';

export type PickedPhoto = { uri: string; name: string; type: string; width: number; height: number };

/** The camera or gallery of this platform, which gives nothing when the user changes his mind */
export type OpenPicker = (source: 'camera' | 'gallery', multiple: boolean) => Promise<PickedPhoto[]>;

/** Android may close the app while its camera is open, and tells nobody of the photo then. */
export type LostPhoto = {
  during: <Result>(record: string, takePhoto: () => Promise<Result>) => Promise<Result>;
  /** What was photographed for the record when the app was closed */
  take: (record: string) => Promise<PickedPhoto[]>;
  forget: () => Promise<void>;
};

/** `record` is whose photos they are: a photo that is lost on the way waits under this name, see `LostPhoto`. */
export type PickOptions = { multiple?: boolean; record?: string };

/** The system asks nobody again who has refused for good. His press leads to where he can allow it. */
async function mayUseCamera(): Promise<boolean> {
  const before = await getCameraPermissionsAsync();
  const { granted, canAskAgain } = await requestCameraPermissionsAsync();
  if (!granted && !canAskAgain && !before.canAskAgain) await openAppSettings();
  return granted;
}

/**
 * Photos from the camera or the gallery; an empty list when the user picks none or refuses the permission. It fails where
 * one can't be read: a photo that lies in the cloud needs a signal. In the browser both open the file dialog.
 */
export async function pickPhotos(
  source: 'camera' | 'gallery',
  { multiple = false, record = '' }: PickOptions = {},
): Promise<PickedPhoto[]> {
  if (source === 'camera' && !(await mayUseCamera())) return [];
  // Photos of the gallery are put beside those of the camera, and one of them would be taken for the lost one.
  if (source === 'gallery') lostPhoto.forget().catch(noop);
  return source === 'camera' ? lostPhoto.during(record, () => openPicker(source, false)) : openPicker(source, multiple);
}
