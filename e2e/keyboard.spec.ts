import type { Locator, Page } from '@playwright/test';
import { expect, test } from './fixtures';
import { leadMap, readBounds } from './map';

/** Presses Tab until it has led there, and only past what can be seen. */
async function walkTo(page: Page, target: Locator): Promise<void> {
  const isThere = () => target.evaluate((element) => element === document.activeElement);
  for (let steps = 0; steps < 50 && !(await isThere()); steps++) {
    await page.keyboard.press('Tab');
    await expect(page.locator('[aria-hidden=true] :focus')).toHaveCount(0);
  }
  await expect(target).toBeFocused();
}

test('without a mouse a grower hears where he must not go, and draws a field', async ({ page, signIn }) => {
  await signIn('farmer@tillora.example');
  await readBounds(page);
  await expect(page).toHaveTitle('Fields');
  const fields = page.getByRole('button', { name: 'Fields', exact: true });
  await walkTo(page, fields);
  await page.keyboard.press('Tab');
  await expect(page.getByRole('button', { name: /^Bekkeåkeren/ })).toBeFocused();
  await expect(page.getByRole('button', { name: /^Eplehagen vest .*Use protection equipment until/ })).toBeVisible();
  await page.keyboard.press('Enter');
  await expect(page.getByText('Details', { exact: true }).filter({ visible: true })).toBeVisible(); // of that field

  await walkTo(page, page.getByRole('button', { name: 'Back' }));
  await page.keyboard.press('Enter');
  await expect(page.getByTestId('jobItem')).not.toHaveCount(0); // drawn in the tab behind
  const create = page.getByRole('button', { name: 'Add or create' });
  const addField = page.getByRole('button', { name: 'Add field' });
  await walkTo(page, create);
  await page.keyboard.press('Enter');
  await expect(addField).toBeFocused();
  await page.keyboard.press('Escape'); // he looks at something else first
  await expect(create).toBeFocused();
  await page.keyboard.press('Tab');
  await walkTo(page, create);
  await page.keyboard.press('Enter');
  await expect(addField).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(page).toHaveTitle('New field');
  await readBounds(page);
  const map = page.getByRole('region', { name: 'Map' });
  await walkTo(page, map);
  for (const way of ['ArrowRight', 'ArrowDown', 'ArrowLeft']) {
    await page.keyboard.press('Enter');
    await leadMap(page, () => page.keyboard.press(way));
  }
  await expect(page.getByText('Total area')).not.toHaveText(/\s0\.00\s/);
});

test('without a mouse a row is ticked by the space bar, once for each press, and the list stays where it is', async ({
  page,
  signIn,
}) => {
  await signIn('farmer@tillora.example');
  for (const name of ['Add or create', 'Create job', 'Spray', 'View list']) {
    const button = page.getByRole('button', { name, exact: true }).filter({ visible: true });
    await walkTo(page, button);
    await page.keyboard.press('Space');
  }
  const field = page.getByRole('checkbox', { name: /^Eplehagen vest/ });
  await walkTo(page, field);
  const place = await field.boundingBox();
  for (const isTicked of [true, false]) {
    for (let held = 0; held < 4; held++) await page.keyboard.down('Space'); // the key repeats
    await page.keyboard.up('Space');
    await expect(field).toBeChecked({ checked: isTicked });
  }
  await page.keyboard.press('Enter');
  await expect(field).toBeChecked();
  expect(await field.boundingBox()).toEqual(place);
});

test('what is typed on a phone stays in sight above its keyboard, with the button that saves it', async ({
  page,
  signIn,
}) => {
  await signIn('farmer@tillora.example');
  await page.getByRole('button', { name: 'Add or create' }).click();
  await page.getByText('Add harvest').click();
  const comment = page.getByLabel('Comment');
  await comment.click();
  const top = await page.evaluate(() => {
    const height = innerHeight / 2; // no browser of a test has a keyboard on its screen
    Object.defineProperty(visualViewport!, 'height', { value: height });
    visualViewport!.dispatchEvent(new Event('resize'));
    return height;
  });
  await expect(comment).toBeInViewport({ ratio: 0.9 });
  const save = (await page.getByRole('button', { name: 'Save', exact: true }).boundingBox())!;
  expect(save.y + save.height).toBeLessThan(top);
});
