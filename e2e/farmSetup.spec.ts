import type { Page } from '@playwright/test';
import { MEMBERS } from '../backend/access';
import { FARMS } from '../backend/features/farms';
import { ACCOUNTS } from '../backend/features/people/accounts';
import { expect, test } from './fixtures';

/** A press finds what lies on top: screens come after those below them. */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();

/** From the choice of fields to the people of the job */
async function configureSpraying(page: Page): Promise<void> {
  await button(page, 'View list').click();
  await page.getByRole('checkbox').filter({ visible: true }).nth(1).click();
  await button(page, 'Next').click();
  await button(page, 'Add cause').click();
  await page.getByRole('checkbox').filter({ visible: true }).first().click();
  await button(page, 'Close').click();
  await button(page, 'Add treatment').click();
  await page.getByRole('checkbox').filter({ visible: true }).first().click();
  await button(page, /^Done/).click();
  await button(page, 'Next').click();
  await page.getByRole('radio', { name: /^Mist blower, orchard/ }).click();
  await button(page, 'Next').click();
}

async function invite(page: Page, kind: RegExp, name: string, email: string): Promise<void> {
  await button(page, kind).click();
  await page.getByLabel('Name', { exact: true }).fill(name);
  await page.getByLabel('E-mail').fill(email);
  await button(page, 'Send').click();
}

test('a new farm is led to its first spraying, and knows when its setup is done', async ({ page, signIn, server }) => {
  const { store } = server;
  const farm = store.find(FARMS, { name: 'Solberg Obsthof' })[0];
  for (const { id, role } of store.find(MEMBERS, { farmId: farm.id })) if (role !== 'FARMER') store.remove(MEMBERS, id);
  await signIn('farmer@tillora.example');
  await button(page, 'Solberg gård').click();
  await button(page, /^Solberg Obsthof/).click();
  const openSettings = async (percentage: string) => {
    await button(page, 'Farm settings').click();
    await expect(page.getByText(`Farm setup ${percentage}`)).toBeVisible();
  };
  await openSettings('50%');
  await button(page, 'Back').click();

  await button(page, /^Record first spray job/).click();
  await configureSpraying(page);
  await button(page, 'Next').click(); // he does it himself
  await button(page, 'Next').click(); // today
  await button(page, 'Plan job').click();
  await expect(page.getByTestId('jobItem').first()).toBeVisible();
  await openSettings('75%');

  await button(page, /^Members/).click();
  await button(page, 'Invite').click();
  await invite(page, /^Crew/, 'Anne Marie Berg', 'anne@berg.example');
  await expect(page.getByText('Anne Marie Berg (pending)')).toBeVisible();
  expect(store.first(ACCOUNTS, { email: 'anne@berg.example' })).toMatchObject({ lastName: 'Berg' });
  await button(page, 'Back').click();
  await expect(page.getByText('Farm setup 100%')).toBeVisible();
});

test('who is missing for a job is invited on the way, and can have it', async ({ page, signIn }) => {
  await signIn('farmer@tillora.example');
  await button(page, 'Add or create').click();
  await page.getByText('Create job').click();
  await page.getByText('Spray', { exact: true }).click();
  await configureSpraying(page);
  await button(page, 'Invite people').click();
  await invite(page, /^Crew/, 'Anne Berg', 'anne@berg.example');
  await page.getByRole('radio', { name: 'anne@berg.example (pending)' }).click();
  await button(page, 'Next').click();
  await button(page, 'Next').click();
  await expect(page.getByText('Spray summary')).toBeVisible();
});
