import { expect, test, vi } from 'vitest';
import { showAlert } from '@/platform/alert';
import { pickPhotos } from '@/platform/photos';
import { choosePhotos } from './choosePhotos';

vi.mock('@/platform/alert', () => ({ showAlert: vi.fn() }));
vi.mock('@/platform/photos', () => ({ pickPhotos: vi.fn() }));

test.each([
  [['a.jpg', 'b.heic', 'c.png'], [['a.jpg', 'c.png']], /show b\.heic\./],
  [['b.heic', 'c.heic'], [], /show b\.heic, c\.heic\./],
])('of %j, only what the browser can draw is taken, and the rest is named', async (names, taken, message) => {
  const photos = names.map((name) => ({ uri: '', name, type: '', width: name.endsWith('heic') ? 0 : 4, height: 3 }));
  vi.mocked(pickPhotos).mockResolvedValue(photos);
  const take = vi.fn();
  choosePhotos((chosen) => take(chosen.map(({ name }) => name)));
  vi.mocked(showAlert).mock.lastCall![2]![1].onPress!();
  await vi.waitFor(() => expect(vi.mocked(showAlert).mock.lastCall![1]).toMatch(message));
  expect(take.mock.calls).toEqual(taken.map((one) => [one]));
});
