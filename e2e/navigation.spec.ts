import { expect, pressBack, test } from './fixtures';

test('a farmer finds his way through tabs, menus and farms', async ({ page, signIn }) => {
  await signIn('farmer@tillora.example');
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByRole('menuitem', { name: 'Hours' }).click();
  await page.getByRole('button', { name: 'Solberg gård' }).click();
  await page.getByRole('button', { name: 'Viña Solberg' }).click();
  // Other tabs there, and the farm is remembered.
  await expect(page.getByRole('tab', { name: 'Cuaderno' })).toBeVisible();
  await page.reload();
  await page.getByRole('button', { name: 'Add or create' }).click();
  await page.getByRole('button', { name: 'Add sale' }).click();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('button', { name: 'Viña Solberg' })).toBeVisible();
});

test('the back button of the browser leaves a screen, and not the app', async ({ page, signIn }) => {
  await signIn('crew@tillora.example');
  await page.getByRole('button', { name: 'Notifications' }).click();
  await page.waitForFunction('history.state?.place'); // nobody is as quick as this journey
  await pressBack(page);
  await expect(page.getByRole('button', { name: 'Solberg gård' })).toBeVisible();
  // The same after the app's own way back
  await page.getByRole('button', { name: 'Farm settings' }).click();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('tab', { name: 'Notes' }).click();
  await pressBack(page);
  await expect(page.getByRole('tab', { name: 'Fields' })).toHaveAttribute('aria-selected', 'true');
});

test('menus and dialogs take the back button first, then the form does', async ({ page, signIn }) => {
  await signIn('farmer@tillora.example');
  await page.getByRole('tab', { name: 'More' }).click();
  await expect(page.getByRole('menuitem', { name: 'Hours' })).toBeVisible();
  await pressBack(page);
  await expect(page.getByRole('menuitem')).toHaveCount(0);

  // The menu closes, and a screen opens in the same moment.
  await page.getByRole('button', { name: 'Add or create' }).click();
  await page.getByRole('button', { name: 'Add field' }).click();
  await expect(page.getByText('Total area: 0.00 daa')).toBeVisible();
  await pressBack(page);

  await page.getByRole('button', { name: 'Farm settings' }).click();
  await page.getByRole('button', { name: /^Equipment/ }).click();
  await page.getByRole('button', { name: 'Add new' }).click();
  await page.getByRole('button', { name: /^Sprayer/ }).click();
  await page.getByLabel('Equipment name').fill('Trailed sprayer');
  await page.getByRole('button', { name: 'Date of last inspection' }).click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await pressBack(page);
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByLabel('Equipment name')).toHaveValue('Trailed sprayer');
  await pressBack(page);
  await page.getByRole('button', { name: 'Discard' }).click(); // he is asked first: nothing of it is saved
  await expect(page.getByLabel('Equipment name')).toHaveCount(0);
});

test('whoever presses twice has not answered the question that the first press brought up', async ({
  page,
  signIn,
}) => {
  await signIn('farmer@tillora.example');
  await page.getByRole('button', { name: 'Farm settings' }).click();
  await page.getByRole('button', { name: /^Customers/ }).click();
  const menu = page.getByRole('button', { name: 'More: Kaféen på brygga' });
  const entry = page.getByRole('menuitem', { name: 'Archive' });
  const question = page.getByRole('alertdialog');
  await menu.click();
  const [place, { width, height }] = [(await entry.boundingBox())!, page.viewportSize()!];
  await entry.click();
  const answer = (await question.getByRole('button', { name: 'Archive' }).boundingBox())!;
  await question.getByRole('button', { name: 'Cancel' }).click();

  // The question stands in the middle of the window: now its answer comes up under the thumb.
  await page.setViewportSize({ width, height: Math.round(height + 2 * (place.y - answer.y)) });
  await menu.click();
  await entry.click({ clickCount: 2, delay: 50 });
  await expect(question).toBeVisible();
});

test('after a reload in the middle of a plan, the tabs behind it read no more than their first page', async ({
  page,
  signIn,
}) => {
  await signIn('farmer@tillora.example');
  await page.getByRole('button', { name: 'Add or create' }).click();
  await page.getByRole('button', { name: 'Create job' }).click();
  await page.getByText('Spray', { exact: true }).click();
  const next = page.getByRole('button', { name: 'Next' }).filter({ visible: true });
  await expect(next).toBeVisible();
  const pages: number[] = [];
  page.on('request', (request) => {
    const { operationName, variables } = request.postDataJSON() ?? {};
    if (operationName === 'GetTimesheets') pages.push(variables.pageInput.offset);
  });
  await page.reload();
  await expect(next).toBeVisible();
  await expect.poll(() => pages.length, { timeout: 20_000 }).toBeGreaterThan(1); // hours are drawn ahead
  await page.waitForTimeout(2000);
  expect(Math.max(...pages)).toBe(0);
});

test('a tab that the browser has ended keeps its farm and its form, and a new one opens the farm chosen last', async ({
  page,
  context,
  signIn,
}) => {
  test.slow(); // it opens the app four times
  await signIn('farmer@tillora.example');
  await expect(page.getByRole('button', { name: 'Solberg gård' })).toBeVisible();
  const behind = await context.newPage();
  await behind.goto('/');
  await behind.getByRole('button', { name: 'Add or create' }).click();
  await behind.getByRole('button', { name: 'Add harvest' }).click();
  await behind.getByLabel('Amount').fill('430');

  await page.getByRole('button', { name: 'Solberg gård' }).click();
  await page.getByRole('button', { name: 'Viña Solberg' }).click();
  await expect(page.getByRole('tab', { name: 'Cuaderno' })).toBeVisible();
  await behind.reload();
  await expect(behind.getByLabel('Amount')).toHaveValue('430');
  await behind.getByRole('button', { name: 'Back' }).click();
  await behind.getByRole('button', { name: 'Discard' }).click();
  await expect(behind.getByRole('button', { name: 'Solberg gård' })).toBeVisible();

  await behind.close();
  const next = await context.newPage();
  await next.goto('/');
  await expect(next.getByRole('tab', { name: 'Cuaderno' })).toBeVisible();
});
