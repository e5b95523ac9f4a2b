import { act, renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { showAlert } from '@/platform/alert';
import { device } from '@/platform/device';
import { pickPhotos } from '@/platform/photos';
import type { StoredImage } from './attachment';
import { forgetPhotosOf, forgetUnsentPhotos } from './photoList';
import { usePhotoList } from './usePhotoList';

vi.mock('@/platform/alert', () => ({ showAlert: vi.fn() }));
const { disk } = vi.hoisted(() => ({ disk: new Map<string, string>() }));
vi.mock('@/platform/files', () => ({
  keptFiles: {
    keep: async (key: string, uri: string) => !!disk.set(key, uri),
    find: async (key: string) => disk.get(key),
    remove: async (key: string) => void disk.delete(key),
  },
}));
vi.mock('@/platform/photos', () => ({ pickPhotos: vi.fn() }));
vi.mock('@/platform/photos/compressPhoto', () => ({
  compressPhoto: async (photo: { name: string }) => (photo.name === 'large' ? { ...photo, uri: 'smaller' } : photo),
}));
beforeEach(async () => {
  await forgetUnsentPhotos();
  vi.mocked(showAlert).mockClear();
});

const photo = (name: string) => ({ uri: `file:///${name}`, name, type: 'image/jpeg', width: 4, height: 3 });
const isBad = ({ name }: { name: string }) => name.startsWith('bad');
const getAlerts = () => vi.mocked(showAlert).mock.calls.map((call) => call[1]);

function openList(remove = vi.fn(async () => true)) {
  const upload = async (picked: ReturnType<typeof photo>) => {
    await Promise.resolve();
    if (picked.name === 'bad line') throw new Error('offline');
    return isBad(picked) ? null : { id: picked.name, path: `https://files.example/${picked.name}` };
  };
  return renderHook(() => usePhotoList('job 1', [{ id: 'old', path: 'https://files.example/old' }], { upload, remove }))
    .result;
}

/** The server answers when the test says so: `answer()` stores the photo that is on its way, `fail()` cuts the line. */
function openSlowList() {
  const asked: string[] = [];
  const waiting: { resolve: (image: StoredImage) => void; reject: (error: Error) => void }[] = [];
  const remove = vi.fn(async () => true);
  const upload = ({ name }: { name: string }) => {
    asked.push(name);
    return new Promise<StoredImage>((resolve, reject) => waiting.push({ resolve, reject }));
  };
  const open = (...stored: StoredImage[]) => renderHook(() => usePhotoList('job 1', stored, { upload, remove }));
  const { result, unmount } = open();
  const answer = () => act(async () => waiting.shift()!.resolve({ id: asked.at(-1)!, path: '' }));
  const fail = () => act(async () => waiting.shift()!.reject(new Error('offline')));
  const add = (...names: string[]) => act(async () => void result.current.addPhotos(names.map(photo)));
  const getNames = () => result.current.images.map(({ localImage }) => localImage!.name);
  return { result, open, unmount, asked, remove, answer, fail, add, getNames };
}

test.each([
  [['a', 'b'], [], undefined],
  [['a', 'bad line', 'b'], ['bad line'], 'Unfortunately, some images failed to upload.'],
  [['bad', 'bad line'], ['bad', 'bad line'], 'Unfortunately, images failed to upload.'],
  [['bad'], ['bad'], 'Unfortunately, the image failed to upload.'],
])('of %j, %j fail and stay in the list', async (picked, failed, message) => {
  const list = openList();
  await act(() => list.current.addPhotos(picked.map(photo)));
  const { images, loading } = list.current;
  expect(images.map(({ localImage }) => localImage?.name ?? 'old')).toEqual(['old', ...picked]);
  expect(images.filter(({ hasFailed }) => hasFailed).map(({ localImage }) => localImage!.name)).toEqual(failed);
  expect(loading).toBe(failed.length > 0); // a save would leave them behind
  expect(getAlerts()).toEqual(message ? [message] : []);
});

test('a photo that is too large for the server goes up smaller, whatever record it is for', async () => {
  const upload = vi.fn(async () => ({ id: 'large', path: '' }));
  const { result } = renderHook(() => usePhotoList('job 1', [], { upload, remove: async () => true }));
  await act(() => result.current.addPhotos([photo('large')]));
  expect(upload.mock.calls).toEqual([[expect.objectContaining({ uri: 'smaller' }), expect.any(String)]]);
});

test('picked photos show at once and go up one after the other', async () => {
  const { result, asked, answer, add, getNames } = openSlowList();
  await add('a', 'b');
  await add('c');
  expect(getNames()).toEqual(['a', 'b', 'c']);
  for (const sent of [['a'], ['a', 'b'], ['a', 'b', 'c']]) {
    expect(asked).toEqual(sent);
    expect(result.current.loading).toBe(true);
    await answer();
  }
  expect(result.current.loading).toBe(false);
});

test('a save waits while a phone still reads the photos that were chosen', async () => {
  let give = (_photos: []) => {};
  vi.mocked(pickPhotos).mockReturnValue(new Promise((resolve) => (give = resolve)));
  device.system = 'ios';
  const result = openList();
  await waitFor(() => expect(result.current.loading).toBe(false));
  result.current.pickImages();
  act(() => vi.mocked(showAlert).mock.lastCall![2]![1].onPress!());
  expect(result.current.loading).toBe(true);
  await act(async () => give([]));
  expect(result.current.loading).toBe(false);
  device.system = 'web';
});

test('a photo that failed is sent again by a press', async () => {
  const { result, asked, answer, fail, add } = openSlowList();
  await add('a');
  await fail();
  await fail();
  expect(result.current.images).toMatchObject([{ hasFailed: true }]);
  await act(async () => void result.current.sendAgain(result.current.images[0]));
  expect(result.current.images).toMatchObject([{ hasFailed: false }]);
  await answer();
  expect(result.current.images).toMatchObject([{ remoteImage: { id: 'a' }, hasFailed: false }]);
  expect(asked).toEqual(['a', 'a', 'a']);
});

test('a photo that has left the card or gallery since is sent from where the device keeps it', async () => {
  const sent: string[] = [];
  const upload = async ({ uri }: { uri: string }) => void sent.push(uri);
  const { result } = renderHook(() => usePhotoList('job 1', [], { upload, remove: async () => true }));
  await act(() => result.current.addPhotos([photo('a')]));
  disk.set(result.current.images[0].localId, 'copy');
  await act(() => result.current.sendAgain(result.current.images[0]));
  expect(sent).toEqual(['file:///a', 'copy']);
});

test('a photo whose answer was lost is sent again as the same one', async () => {
  const keys: string[] = [];
  const upload = async (picked: ReturnType<typeof photo>, key: string) => {
    keys.push(key);
    if (keys.length === 1) throw new Error('The answer was lost');
    return { id: picked.name, path: '' };
  };
  const { result } = renderHook(() => usePhotoList('job 1', [], { upload, remove: async () => true }));
  await act(() => result.current.addPhotos([photo('a')]));
  expect(keys).toEqual([keys[0], keys[0]]);
  expect(result.current.images).toMatchObject([{ remoteImage: { id: 'a' } }]);
  expect(showAlert).not.toHaveBeenCalled();
});

test('a photo leaves the list only when the server has let it go', async () => {
  const remove = vi
    .fn(async () => true)
    .mockResolvedValueOnce(false)
    .mockRejectedValueOnce(new Error('offline'));
  const list = openList(remove);
  const [old] = list.current.images;
  for (const isGone of [false, false, true]) {
    await act(async () => expect(await list.current.deleteImage(old)).toBe(isGone));
    expect(list.current.images).toHaveLength(isGone ? 0 : 1);
  }
  expect(showAlert).toHaveBeenCalledTimes(2);
});

test('a photo that is removed before it has arrived holds up nothing, and is deleted if it arrives after all', async () => {
  const { result, asked, remove, answer, add, getNames } = openSlowList();
  await add('a', 'b', 'c');
  const [onItsWay, waiting] = result.current.images;
  await act(async () => expect(await result.current.deleteImage(onItsWay)).toBe(true));
  await act(async () => expect(await result.current.deleteImage(waiting)).toBe(true));
  expect(getNames()).toEqual(['c']);
  expect(remove).not.toHaveBeenCalled();

  await answer();
  expect(remove.mock.calls).toEqual([[{ id: 'a', path: '' }]]);
  await waitFor(() => expect(asked).toEqual(['a', 'c']));
  await answer();
  expect(result.current.loading).toBe(false);

  // The bin was pressed before it arrived, and the question answered after that.
  await add('d');
  const asksAbout = result.current.images[1];
  await answer();
  await act(async () => expect(await result.current.deleteImage(asksAbout)).toBe(true));
  expect(remove).toHaveBeenLastCalledWith({ id: 'd', path: '' });
  expect(getNames()).toEqual(['c']);
});

test('a removed photo that the server keeps all the same shows again', async () => {
  const { result, remove, answer, add, getNames } = openSlowList();
  remove.mockResolvedValueOnce(false);
  await add('a');
  await act(async () => expect(await result.current.deleteImage(result.current.images[0])).toBe(true));
  await answer();
  expect(getNames()).toEqual(['a']);
  expect(getAlerts()).toEqual(['Unable to delete image.']);
});

test('a photo that the server had before its answer came is there once, and gone once it is removed', async () => {
  const { open, unmount, remove, answer, add } = openSlowList();
  await add('a', 'b');
  unmount();
  const { result } = open({ id: 'a', path: '' });
  await answer();
  expect(result.current.images).toMatchObject([{ remoteImage: { id: 'a' } }, { localImage: { name: 'b' } }]);
  await act(async () => void result.current.deleteImage(result.current.images[1]));
  act(() => void open({ id: 'a', path: '' }, { id: 'b', path: '' }));
  await answer();
  expect(remove.mock.calls).toEqual([[{ id: 'b', path: '' }]]);
  expect(result.current.images).toMatchObject([{ remoteImage: { id: 'a' } }]);
});

test('what was not sent when the app was closed is sent when the record is opened again', async () => {
  const { unmount, fail, add } = openSlowList();
  await add('a', 'b');
  await fail();
  await fail();
  unmount();
  await waitFor(() => expect(disk.size).toBe(2));
  vi.resetModules(); // as after a restart
  const anew = await import('./usePhotoList');
  const keys: string[] = [];
  const upload = async ({ name, uri }: ReturnType<typeof photo>, key: string) => {
    keys.push(key);
    return { id: name, path: uri };
  };
  const { result } = renderHook(() => anew.usePhotoList('job 1', [], { upload, remove: async () => true }));
  expect(result.current.loading).toBe(true); // a save that is quicker than the device would leave them behind
  await waitFor(() =>
    expect(result.current.images).toMatchObject([{ remoteImage: { id: 'a' } }, { remoteImage: { id: 'b' } }]),
  );
  await waitFor(() => expect(disk.size).toBe(0));
  expect(result.current.images.map(({ localId }) => localId)).toEqual(keys);
});

test('what waits for a half-filled record stays there when another one, begun above it, is given up', async () => {
  const calls = { upload: async () => null, remove: async () => true };
  const open = (form: string) => renderHook(() => usePhotoList(`new harvest of 1 in ${form}`, [], calls)).result;
  const [below, above] = [open('below'), open('above')];
  const getNames = () => [below, above].map(({ current }) => current.images.map(({ localImage }) => localImage?.name));
  await act(() => below.current.addPhotos([photo('a')]));
  await act(() => above.current.addPhotos([photo('b')]));
  expect(getNames()).toEqual([['a'], ['b']]);
  act(() => forgetPhotosOf('above'));
  expect(getNames()).toEqual([['a'], []]);
});

test('a photo of a new record is there when its form opens again, but not in that of another tab', async () => {
  const openTab = async (record: string) => {
    vi.resetModules();
    const anew = await import('./usePhotoList');
    const calls = { upload: async () => null, remove: async () => true };
    const { result } = renderHook(() => anew.usePhotoList(record, [], calls));
    await waitFor(() => expect(result.current.loading).toBe(result.current.images.length > 0));
    return result;
  };
  const first = await openTab('new harvest of 1 in a');
  await act(() => first.current.addPhotos([photo('a')]));
  const earlier = await openTab('new sale of 1'); // as an earlier version of the app named it
  await act(() => earlier.current.addPhotos([photo('b')]));
  await waitFor(() => expect(disk.size).toBe(2));
  expect((await openTab('new harvest of 1 in b')).current.images).toEqual([]);
  expect((await openTab('new harvest of 1 in a')).current.images).toMatchObject([{ localImage: { name: 'a' } }]);
  expect((await openTab('new sale of 1 in b')).current.images).toMatchObject([{ localImage: { name: 'b' } }]);

  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 31 * 24 * 60 * 60 * 1000); // those forms are gone for good
  const next = await openTab('new sale of 1 in c');
  await act(() => next.current.addPhotos([photo('c')]));
  await waitFor(() => expect([...disk.values()]).toEqual(['file:///c']));
  vi.restoreAllMocks();
});

test('a photo whose answers were lost does not come back once it is removed, even where the line is still dead', async () => {
  const { result, open, unmount, remove, fail, add } = openSlowList();
  await add('a');
  await fail();
  await fail();
  const [{ localId }] = result.current.images;
  remove.mockRejectedValueOnce(new Error('offline'));
  await act(async () => expect(await result.current.deleteImage(result.current.images[0])).toBe(true));
  expect([result.current.images, result.current.loading]).toEqual([[], false]);
  unmount();
  open();
  await waitFor(() => expect(remove).toHaveBeenCalledTimes(2));
  expect(remove.mock.calls).toEqual([[{ id: localId, path: '' }], [{ id: localId, path: '' }]]);
  expect(showAlert).toHaveBeenCalledOnce(); // when it could not be sent
});

test('photos that others add or remove meanwhile follow, and those of a form that is not saved yet stay', async () => {
  const calls = { upload: async ({ name }: { name: string }) => ({ id: name, path: '' }), remove: vi.fn() };
  const { result, rerender } = renderHook(
    ({ ids }) =>
      usePhotoList(
        'job 1',
        ids.map((id) => ({ id, path: '' })),
        calls,
      ),
    { initialProps: { ids: ['a', 'b'] } },
  );
  await act(() => result.current.addPhotos([photo('mine')]));
  rerender({ ids: ['b', 'c'] });
  expect(result.current.imageIds).toEqual(['b', 'c', 'mine']);
  rerender({ ids: ['b', 'mine'] });
  rerender({ ids: ['b'] });
  expect(result.current.imageIds).toEqual(['b']);
});

test('whoever leaves the screen finds what was not sent when he comes back, unless he has signed out', async () => {
  const { open, unmount, asked, answer, fail, add } = openSlowList();
  await add('a', 'b');
  unmount();
  await fail();
  await fail();
  await answer();
  const { result } = open({ id: 'b', path: '' });
  expect(result.current.images).toMatchObject([{ remoteImage: { id: 'b' } }, { localImage: { name: 'a' } }]);
  await waitFor(() => expect(asked).toEqual(['a', 'a', 'b', 'a']));
  await act(forgetUnsentPhotos);
  await fail();
  expect(asked).toEqual(['a', 'a', 'b', 'a']); // once only: the next user's token would go with it
  expect(open().result.current.images).toEqual([]);
});
