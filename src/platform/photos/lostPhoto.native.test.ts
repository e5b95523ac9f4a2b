import { expect, test, vi } from 'vitest';
import { pickPhotos } from '.';
import { lostPhoto } from './lostPhoto';

const { kept, folder } = vi.hoisted(() => ({ kept: new Map<string, string>(), folder: [] as object[] }));
vi.mock('../storage', () => ({
  storage: {
    get: async (key: string) => kept.get(key) ?? null,
    set: async (...entry: [string, string]) => kept.set(...entry),
    remove: async (key: string) => kept.delete(key),
  },
}));
vi.mock('expo-file-system', () => {
  class File {
    constructor(file: object) {
      Object.assign(this, file);
    }
  }
  class Directory {
    exists = true;
    list = () => folder.map((file) => new File(file));
  }
  return { File, Directory, Paths: {} };
});
vi.mock('expo-image-manipulator', () => ({ manipulateAsync: async (uri: string) => ({ uri }), SaveFormat: {} }));
vi.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: async () => ({ assets: [], added: addFile('chosen', 9) }),
  UIImagePickerPreferredAssetRepresentationMode: {},
}));
vi.mock('../permissions', () => ({}));
vi.mock('./lostPhoto', () => vi.importActual('./lostPhoto.native'));
vi.mock('./picker', () => vi.importActual('./picker.native'));

const addFile = (uri: string, size: number, lastModified = Date.now()) =>
  folder.push({ uri, name: uri, size, lastModified });

test.each([
  ['taken', 9, 'note 1', ['new']],
  ['not taken', 0, 'note 1', []],
  ['taken for another record', 9, 'note 2', []],
])('when the app is closed with its camera open, a photo that was %s', async (_, size, record, found) => {
  folder.length = 0;
  addFile('earlier', 9, Date.now() - 60_000);
  void lostPhoto.during('note 1', () => new Promise(() => {}));
  await vi.waitFor(() => expect(kept.size).toBe(1));
  addFile('new', size);
  expect((await lostPhoto.take(record)).map(({ uri }) => uri)).toEqual(found);
  expect(await lostPhoto.take(record)).toEqual([]);
});

test('a photo that has come is not taken for a lost one', async () => {
  await lostPhoto.during('note 1', async () => addFile('new', 9));
  expect(await lostPhoto.take('note 1')).toEqual([]);
});

test('a photo that was chosen for another record meanwhile is not taken for a lost one', async () => {
  void lostPhoto.during('note 1', () => new Promise(() => {}));
  await vi.waitFor(() => expect(kept.size).toBe(1));
  await pickPhotos('gallery', { record: 'note 2' });
  expect(await lostPhoto.take('note 1')).toEqual([]);
});
