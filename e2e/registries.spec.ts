import { dayAt } from '../backend/days';
import { FARMS } from '../backend/features/farms';
import { FIELDS } from '../backend/features/fields/fields';
import { HARVESTS } from '../backend/features/harvests/records';
import { JOBS } from '../backend/features/jobs/records';
import { ACCOUNTS } from '../backend/features/people/accounts';
import { COMPANY_ACCESSES } from '../backend/features/registries/records';
import type { Store } from '../backend/store/store';
import { expect, test } from './fixtures';

const verify = (store: Store, email: string) =>
  store.change(ACCOUNTS, store.first(ACCOUNTS, { email })!.id, { isEmailVerified: true });

test('a new grower in Spain takes his farm over, and a lost answer makes no second one', async ({
  page,
  server,
  signIn,
}) => {
  verify(server.store, 'new@tillora.example');
  await signIn('new@tillora.example');
  await page.getByLabel('First name').fill('Nora');
  await page.getByLabel('Last name').fill('Vega');
  await page.getByRole('button', { name: 'Next' }).click();
  await page.getByTestId('country').click();
  await page.getByRole('button', { name: 'Search' }).click();
  await page.getByPlaceholder('Search').fill('spain');
  await page.getByText('Spain', { exact: true }).click();
  await page.getByRole('button', { name: 'Next' }).click();

  await page.getByRole('button', { name: 'Import from REA' }).click();
  await page.getByTestId('personalId').fill('12345678Z');
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByTestId('region').click();
  await page.getByText('Castilla y León').click();
  await page.getByRole('button', { name: 'Import my farms' }).click();
  await page.getByTestId('password').fill('2468');
  await page.getByTestId('otp').fill('000000');
  await page.getByRole('button', { name: 'Log in' }).click();
  await expect(page.getByText('Incorrect user, password or OTP code')).toBeVisible();
  await page.getByTestId('otp').fill('135790');
  await page.getByRole('button', { name: 'Log in' }).click();
  await page.getByRole('radio', { name: '07-071-0002' }).click();
  await page.getByRole('button', { name: 'Import my farm' }).click();
  await page.getByTestId('farmName').fill('Finca Nueva');

  let isLost = false;
  await page.route('**/graphql', async (route) => {
    if (isLost || !route.request().postData()?.includes('ImportSiexLocation')) return route.continue();
    isLost = true;
    await route.fetch(); // it arrives, and its answer doesn't
    return route.abort();
  });
  await page.getByRole('button', { name: 'Import my farm' }).click();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByRole('button', { name: 'Import my farm' }).click();
  await expect(page.getByRole('button', { name: 'Finca Nueva' })).toBeVisible();
  const [farm, ...others] = server.store.find(FARMS, { name: 'Finca Nueva' });
  expect(others).toEqual([]);
  expect(server.store.find(FIELDS, { farmId: farm.id })).toHaveLength(3);
});

test('a sync brings new land and keeps what the farm has written; the record book counts month by month', async ({
  page,
  server,
  signIn,
}) => {
  const { store } = server;
  const { id: farmId } = store.first(FARMS, { name: 'Viña Solberg' })!;
  const cut = store.first(FIELDS, { farmId, name: 'Camino Real' })!;
  store.change(FIELDS, cut.id, { name: 'Junto al camino' });
  // Around the midnight between the last two months, as the farm's clock has it
  const [year, month] = dayAt('Europe/Madrid').split('-').map(Number);
  const [lastMonth, thisMonth] = [2, 1].map((back) => new Date(year, month - back, 1));
  const { id: authorId } = store.first(ACCOUNTS, { email: 'farmer@tillora.example' })!;
  const job = { farmId, authorId, fieldIds: [cut.id], jobType: 'SPRAYING', jobStatus: 'COMPLETED' };
  const midnight = await page.evaluate(
    ([year, month]) => new Date(year, month, 1).getTime(),
    [thisMonth.getFullYear(), thisMonth.getMonth()],
  );
  for (const minutes of [-10, 10]) {
    const completedDate = new Date(midnight + minutes * 60_000).toISOString().slice(0, 19);
    store.add(JOBS, { ...job, completedDate, startDate: completedDate } as never);
  }
  const day = `${lastMonth.getFullYear()}-${String(lastMonth.getMonth() + 1).padStart(2, '0')}-15`;
  for (const weight of [800, 450.5])
    store.add(HARVESTS, {
      farmId,
      authorId,
      date: day,
      fieldIds: [cut.id],
      categoryId: 'siex-wheat',
      variety: 'Nogal',
      countingUnit: 'WEIGHT',
      weightData: { weight, unit: 'KILOGRAM' },
    } as never);

  await signIn('farmer@tillora.example');
  await page.getByRole('button', { name: 'Solberg gård' }).click();
  await page.getByRole('button', { name: 'Viña Solberg' }).click();
  await page.getByRole('button', { name: 'Farm settings' }).click();
  await page.getByRole('button', { name: 'Sync' }).dblclick();
  await expect.poll(() => store.find(FIELDS, { farmId }).length).toBe(8);
  await page.getByRole('button', { name: 'Sync' }).click();
  await expect(page.getByText('8', { exact: true })).toBeVisible();
  const after = store.get(FIELDS, cut.id)!;
  expect(after.name).toBe('Junto al camino');
  expect(after.areaSize / cut.areaSize).toBeCloseTo(0.85);
  await page.getByRole('button', { name: 'Back' }).click();

  const openMonth = async (place: number) => {
    await page.getByRole('tab', { name: 'Cuaderno' }).click();
    await page.getByTestId(`tab${place}`).click();
  };
  for (const place of [10, 11]) {
    await openMonth(place);
    await page.getByRole('button', { name: 'Spray jobs 1' }).click();
    await expect(page.getByTestId('jobItem')).toHaveCount(1);
  }
  await openMonth(10);
  await page.getByText('1.250,5 kg').click();
  await expect(page.getByTestId('harvestItem')).toHaveCount(2);
});

test('a company that asks for data is the first page, and gets what is chosen', async ({ page, server, signIn }) => {
  await signIn('neighbour@tillora.example');
  await page.getByRole('button', { name: 'Continue' }).waitFor();
  await expect(page.getByText('Mjøsa Fruit Growers requests access to your farm data')).toBeVisible();
  await page.getByRole('button', { name: 'Continue' }).click();
  await page.getByRole('button', { name: 'Wheat' }).click();
  await page.getByRole('switch', { name: 'View harvest logs' }).click();
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByRole('tab', { name: 'Fields' })).toBeVisible();
  const { id: farmId } = server.store.first(FARMS, { name: 'Petersenhof' })!;
  expect(server.store.find(COMPANY_ACCESSES, { farmId })[0]).toMatchObject({
    status: 'ACTIVE',
    categoryIds: ['global-apple', 'global-plum'],
    harvest: true,
    jobs: false,
  });
  await page.reload();
  await expect(page.getByRole('tab', { name: 'Fields' })).toBeVisible();
});
