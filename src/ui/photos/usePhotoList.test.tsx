import { act, renderHook, waitFor } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { showAlert } from '@/platform/alert';
import { usePhotoList } from './usePhotoList';

vi.mock('@/platform/alert', () => ({ showAlert: vi.fn() }));
beforeEach(() => vi.mocked(showAlert).mockClear());

const photo = (name: string) => ({ uri: `file:///${name}`, name, type: 'image/jpeg', width: 4, height: 3 });
const isBad = ({ name }: { name: string }) => name.startsWith('bad');

function openList(remove = vi.fn(async () => true)) {
  const upload = async (picked: ReturnType<typeof photo>) => {
    await Promise.resolve();
    if (picked.name === 'bad line') throw new Error('offline');
    return isBad(picked) ? null : { id: picked.name, path: `https://files.example/${picked.name}` };
  };
  return renderHook(() => usePhotoList([{ id: 'old', path: 'https://files.example/old' }], { upload, remove })).result;
}

test.each([
  [['a', 'b'], ['old', 'a', 'b'], undefined],
  [['a', 'bad line', 'b'], ['old', 'a', 'b'], 'Unfortunately, some images failed to upload.'],
  [['bad', 'bad line'], ['old'], 'Unfortunately, images failed to upload.'],
  [['bad'], ['old'], 'Unfortunately, the image failed to upload.'],
])('picking %j leaves %j', async (picked, left, message) => {
  const list = openList();
  act(() => void list.current.addPhotos(picked.map(photo)));
  // All show at once, and a save has to wait.
  expect(list.current.images).toHaveLength(picked.length + 1);
  expect(list.current.loading).toBe(true);
  await waitFor(() => expect(list.current.loading).toBe(false));
  await waitFor(() => expect(list.current.images.map(({ remoteImage }) => remoteImage?.id)).toEqual(left));
  expect(vi.mocked(showAlert).mock.calls.map((call) => call[1])).toEqual(message ? [message] : []);
});

test('a photo whose answer was lost is sent again as the same one', async () => {
  const keys: string[] = [];
  const upload = async (picked: ReturnType<typeof photo>, key: string) => {
    keys.push(key);
    if (keys.length === 1) throw new Error('The answer was lost');
    return { id: picked.name, path: '' };
  };
  const { result } = renderHook(() => usePhotoList([], { upload, remove: async () => true }));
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

test('a photo that still uploads cannot be removed', async () => {
  const remove = vi.fn(async () => true);
  const list = openList(remove);
  await act(async () => {
    expect(await list.current.deleteImage({ localId: 'x', localImage: photo('a') })).toBe(false);
  });
  expect(remove).not.toHaveBeenCalled();
});
