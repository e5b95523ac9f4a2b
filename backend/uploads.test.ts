import { expect, test, vi } from 'vitest';
import { readUploads } from './uploads';

test('nobody fills the disk with photos', async () => {
  const photo = { arrayBuffer: async () => new ArrayBuffer(0), size: 1.5 * 2 ** 30 };
  await readUploads({ photo }, 'one');
  await expect(readUploads({ photo }, 'one')).rejects.toThrow('too many photos');
  await readUploads({ photo }, 'another');
});

test('a file that stands in a hundred places of a request is read once', async () => {
  const file = new File(['a face'], 'me.png');
  const read = vi.spyOn(file, 'arrayBuffer');
  const { one, others } = await readUploads({ one: file, others: Array(100).fill(file), name: 'Kai' });
  expect(read).toHaveBeenCalledTimes(1);
  expect(others[99]).toBe(one);
});
