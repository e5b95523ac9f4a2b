import { EQUIPMENT } from '../backend/features/equipment';
import { expect, test } from './fixtures';

test('a Spanish farm takes over its sprayer from the official register', async ({ page, signIn, server }) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true }).last();
  await signIn('farmer@tillora.example');
  await button('Solberg gård').click();
  await button('Viña Solberg').click();
  await button('Farm settings').click();
  await button(/^Equipment/).click();

  await button('ROMA: 2601093').click();
  await button(/^Sprayer/).click();
  await page.getByLabel('Equipment name').fill('Trailed sprayer');
  await page.getByLabel('Tank size').fill('1200');
  await page.getByLabel('Application rate').fill('312,5');
  await expect(button('Save')).toBeDisabled(); // the registry wants to know when it was inspected
  await button('Date of last inspection').click();
  await button('Use').click();
  await button('Save').click();

  await expect(page.getByText('Trailed sprayer (REA)')).toBeVisible();
  await expect(page.getByText('312.5 l/ha')).toBeVisible();
  await expect(button('ROMA: 2601093')).toBeDisabled();
  expect(server.store.first(EQUIPMENT, { name: 'Trailed sprayer' })).toMatchObject({
    registrationNumber: '2601093',
    externalSource: 'REA',
    rate: { value: '312.5', unit: 'LITER_PER_HECTARE' },
  });
});
