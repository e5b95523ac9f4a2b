import { Directory, File, Paths } from 'expo-file-system';
import { manipulateAsync, SaveFormat } from 'expo-image-manipulator';
import { storage } from '../storage';
import type { LostPhoto } from '.';

const KEY = '@photos/camera';
type Opened = { record: string; at: number };

/** Where the library has the camera put its photos. Of one that it has read, only the smaller copy stays. */
const listPhotos = () => {
  const folder = new Directory(Paths.cache, 'ImagePicker');
  return folder.exists ? folder.list().filter((file) => file instanceof File) : [];
};

export const lostPhoto: LostPhoto = {
  async during(record, takePhoto) {
    await storage.set(KEY, JSON.stringify({ record, at: Date.now() } satisfies Opened)).catch(() => {});
    try {
      return await takePhoto();
    } finally {
      await storage.remove(KEY).catch(() => {});
    }
  },
  async take(record) {
    const opened = JSON.parse((await storage.get(KEY)) ?? 'null') as Opened | null;
    if (opened?.record !== record) return [];
    await storage.remove(KEY);
    // Empty as long as nobody has taken any
    const file = listPhotos().find(({ size, lastModified }) => size > 0 && (lastModified ?? 0) >= opened.at);
    if (!file) return [];
    const photo = await manipulateAsync(file.uri, [], { compress: 0.8, format: SaveFormat.JPEG });
    return [{ ...photo, name: file.name, type: 'image/jpeg' }];
  },
  forget: () => storage.remove(KEY),
};
