import { consumptionOf } from '../backend/features/jobs/consumption';
import { FIELDS } from '../backend/features/fields/fields';
import { JOBS } from '../backend/features/jobs/records';
import { expect, test } from './fixtures';

test('what the grower reads while he fills the tank is what the job has', async ({
  page,
  signIn,
  server: { store },
}) => {
  const shown = (role: 'button' | 'checkbox', name: string | RegExp) =>
    page.getByRole(role, { name, exact: true }).filter({ visible: true }).last(); // what lies on top
  const press = (name: string | RegExp) => shown('button', name).click();
  const tick = (name: RegExp) => shown('checkbox', name).click();
  const amounts = (product: string) =>
    page.getByText(product, { exact: true }).filter({ visible: true }).first().locator('..');

  await signIn('farmer@tillora.example');
  await press('Add or create');
  await press('Create job');
  await press('Spray');
  await press('View list');
  await tick(/^Eplehagen øst/);
  await tick(/^Jordbærbakken/);
  await press('Next');

  await press('Add cause');
  await tick(/^Apple scab/);
  await press('Close');
  await press('Add treatment');
  await page.getByPlaceholder('Search').last().fill('aphid');
  await tick(/^Aphid away/);
  await page.getByPlaceholder('Search').last().fill('sulfur');
  await tick(/^Spray sulfur 80.*Apple/);
  await page.getByPlaceholder('Search').last().fill('guard');
  await tick(/^Berry guard.*Strawberry/);
  await press(/^Done/);
  await shown('button', /^Delete Aphid away/).dblclick(); // an impatient thumb takes only this one out

  // 35 kg instead of 3.5: the label allows 4.
  await page.getByLabel('Quantity').first().fill('35');
  await expect(page.getByText(/^Application rate 35\skg\/ha exceeds max. allowed 4\skg\/ha/)).toBeVisible();
  await page.getByLabel('Quantity').first().fill('3,5');
  await expect(page.getByText(/^Application rate/)).toBeHidden();
  // The other one goes by plants, and nobody has counted the strawberries.
  await page.getByLabel('Quantity').last().fill('0,25');
  await page.getByRole('button', { name: 'Units' }).last().click();
  await page.getByText('g/tree', { exact: true }).click();
  await expect(shown('button', 'Next')).toBeDisabled();
  await press(/^Click here to fix/);
  await page.getByLabel('Total number of plants, Jordbærbakken').fill('200000');
  await press('Save');
  await press('Next');

  await page.getByRole('radio', { name: /^Mist blower, orchard/ }).click();
  await page.getByLabel('Application rate').fill('312,5');
  await press('Adjust');
  // A thumb that scrolls on to the rows comes down on the slider, and does not go quite straight.
  const slider = page.getByRole('slider');
  await slider.hover(); // waits until the sheet stands
  const { x, y } = (await slider.boundingBox())!;
  const finger = await page.context().newCDPSession(page);
  for (const moved of [0, 8, 16, 24, 32])
    await finger.send('Input.dispatchTouchEvent', {
      type: moved ? 'touchMove' : 'touchStart',
      touchPoints: [{ x: x + 250 + moved / 3, y: y + 20 - moved }],
    });
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  await page.getByRole('radio', { name: 'Every 2nd row' }).click();
  await press('Apply');
  const hectares = ['Eplehagen øst', 'Jordbærbakken'].reduce(
    (sum, name) => sum + store.first(FIELDS, { name })!.areaSize / 10_000,
    0,
  );
  expect(hectares).toBeCloseTo(12.517, 2);
  // 12.517 ha at half of 312.5 l are 1956 l: 1.304 tanks of 1500 l. 3.5 kg a hectare, and 0.25 g for each of 217 600.
  await expect(amounts('Water')).toHaveText('Water1 500 l1 956 l');
  await expect(amounts('Spray sulfur 80')).toHaveText('Spray sulfur 8033.60 kg43.81 kg');
  await expect(amounts('Berry guard')).toHaveText('Berry guard41.72 kg54.40 kg');

  await press('Next'); // he does it himself
  await press('Next');
  await press('Next'); // today
  await expect(amounts('Spray sulfur 80')).toHaveText('Spray sulfur 8033.60 kg43.81 kg');
  await press('Plan job');
  await expect(page.getByTestId('jobItem').first()).toBeVisible();
  const { water, products } = consumptionOf(store, store.find(JOBS).at(-1)!);
  expect(water!.amount).toBeCloseTo(1955.8, 0);
  expect(products.map(({ amount }) => Number(amount!.toFixed(2)))).toEqual([43.81, 54.4]);
});
