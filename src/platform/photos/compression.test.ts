import { expect, test, vi } from 'vitest';
import { fitPhoto } from './compressPhoto';
import { MOST_BYTES, planCompression, planSecondPass } from './compression';

vi.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg', PNG: 'png' },
  manipulateAsync: async (_: string, [{ resize }]: [{ resize: object }], { format }: { format: string }) => ({
    uri: `smaller.${format}`,
    ...resize,
  }),
}));

const MB = 1024 * 1024;

test.each([
  ['just small enough', 9.5, 4000, 3000, undefined],
  ['of unknown size', 0, 4000, 3000, undefined],
  ['a little too large', 12, 4000, 3000, { quality: 0.752 }],
  ['far too large', 20, 4000, 3000, { quality: 0.677, resize: { width: 3295 } }],
  ['far too large and upright', 30, 3000, 4000, { quality: 0.451, resize: { height: 2690 } }],
  ['huge', 2000, 3000, 3000, { quality: 0.15, resize: { width: 600 } }],
  ['far too large, of unknown sides', 20, 0, 0, { quality: 0.451 }],
  ['small enough, and drawn by Safari alone', 2, 4000, 3000, { quality: 0.8 }, 'image/heic'],
])('a photo that is %s', (_, size, width, height, plan, type = 'image/jpeg') => {
  const found = planCompression({ size: size * MB, width, height, type });
  expect(found && { ...found, quality: Number(found.quality.toFixed(3)) }).toEqual(plan);
});

test('what came out too large has one more pass', () => {
  expect(planSecondPass({ quality: 0.8, resize: { width: 600 } }, 2 * MOST_BYTES)).toEqual({ quality: 0.8 * 0.45 });
  expect(planSecondPass({ quality: 0.1 }, 2 * MOST_BYTES)).toEqual({ quality: 0.1 });
  expect(planSecondPass({ quality: 0.8 }, MOST_BYTES)).toBeUndefined();
});

test.each([
  ['image/jpeg', 'smaller.jpeg'],
  ['image/png', 'smaller.png'],
  ['image/webp', 'smaller.png'],
])("a company's sign of the type %s keeps what is transparent in it", async (type, uri) => {
  const photo = { uri: 'sign', name: 'sign', type, width: 800, height: 600 };
  expect(await fitPhoto(photo, 400)).toMatchObject({ uri, width: 400 });
});
