import { act, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useSyncUserLocale, useTranslations, useUpdateProfile } from '@/core/profile';
import { expectFresh } from '@/core/testing/expectFresh';
import { LocationTypeEnum } from '@/core/schema/enums';
import { openHook } from '@/core/testing/openFarm';
import { getFieldCategoriesLocalizedNames } from '@/farm/fields/crops';
import { useAllCategories, useFieldsData } from '@/farm/fields/data';
import { GET_CATEGORIES } from '@/farm/fields/documents';
import { useBoxes } from '@/farm/harvests/boxes/data';
import { useJustifications } from '@/farm/jobs/data';
import { useJobsList } from '@/farm/jobs/lists';
import { useProducts } from '@/farm/products/data';
import { switchLocale } from '@/i18n/store';

beforeEach(() => switchLocale('en'));
afterEach(() => void vi.useRealTimers());

/** What a farmer has on his screens while he looks at his profile */
async function openApp(person?: string) {
  const farm = await openHook(() => {
    useSyncUserLocale();
    useTranslations();
    return {
      fields: useFieldsData().fields,
      catalogue: useAllCategories().data,
      reasons: useJustifications().justifications,
      boxes: useBoxes(),
      jobs: useJobsList({}).rows,
      products: useProducts().rows,
      updateProfile: useUpdateProfile(),
    };
  }, person);
  const { result, client } = farm;
  const look = () => ({
    crop: getFieldCategoriesLocalizedNames(result.current.fields[0])[0],
    reason: result.current.reasons[0].name,
  });
  await waitFor(() => expect(look()).toEqual({ crop: 'Wheat (TRZAX)', reason: 'Threshold exceeded' }));
  await expectFresh(client);
  expect(farm.sent).not.toContain('GetTranslations'); // what a start reads is in his language
  return { ...farm, look };
}
const SPANISH = { crop: 'Trigo (TRZAX)', reason: 'Umbral superado' };

test('whoever changes the language has crops and reasons in the new one, on screen and off it', async () => {
  const { result, client, sent, look } = await openApp();
  const variables = { filterBy: { discriminator: LocationTypeEnum.SIEX } }; // of another farm that he has looked at
  const readOther = async () => (await client.query({ query: GET_CATEGORIES, variables })).data!.getCategories;
  await readOther();
  sent.length = 0;
  await act(() => result.current.updateProfile({ locale: 'es' }));
  await waitFor(() => expect(look()).toEqual(SPANISH));
  expect((await readOther()).map(({ localizedName }) => localizedName)).toContain('Trigo');
  expect(sent).not.toContain('GetFields'); // their outlines are long
  expect(sent).not.toContain('GetCategories');
  await expectFresh(client);
});

test('where the signal ends at that moment, the old ones stay until it is back', async () => {
  const { result, line, look } = await openApp();
  vi.useFakeTimers({ shouldAdvanceTime: true });
  line.meanwhile = { GetTranslations: () => (line.isCut = true) };
  await act(() => result.current.updateProfile({ locale: 'es' }));
  await act(() => vi.advanceTimersByTimeAsync(15_000));
  expect(look()).toEqual({ crop: 'Wheat (TRZAX)', reason: 'Threshold exceeded' });
  line.isCut = false;
  await act(() => vi.advanceTimersByTimeAsync(15_000));
  await waitFor(() => expect(look()).toEqual(SPANISH));
});
