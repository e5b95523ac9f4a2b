import { findLostControls } from './accessibility';
import { expect, test } from './fixtures';

/** A browser that shows all twice as large has half of the window's width left. */
const WINDOWS = {
  'on the smallest phones': { width: 320, height: 568 },
  'at 200 %': { width: 195, height: 422 },
};

for (const [name, viewport] of Object.entries(WINDOWS)) {
  test.describe(name, () => {
    test.use({ viewport });

    test('everything stays in the window on the way to a spraying', async ({ page, signIn }) => {
      const button = (label: string) =>
        page.getByRole('button', { name: label, exact: true }).filter({ visible: true }).last();
      const text = (label: string) => page.getByText(label, { exact: true }).filter({ visible: true }).first();
      const check = async (place: string) => expect.soft(await findLostControls(page), place).toEqual([]);

      await signIn('farmer@tillora.example');
      await page.getByRole('tab', { name: 'Jobs' }).click();
      await page.getByTestId('jobItem').filter({ hasText: 'Berry guard' }).first().waitFor();
      await check('the jobs');
      await page.getByTestId('jobItem').filter({ hasText: 'Berry guard' }).first().click();
      await expect(text('Comments')).toBeVisible();
      await check('a planned spraying');
      await button('Back').click();

      await button('Add or create').click();
      await text('Create job').click();
      await expect(text('Spray')).toBeVisible();
      await check('the types of jobs');
      await text('Spray').click();
      await button('View list').click();
      await page.getByRole('checkbox', { name: /^Eplehagen øst/ }).click();
      await check('the fields');
      await button('Next').click();
      await expect(button('Add treatment')).toBeVisible();
      await check('causes and treatments');

      // The grey button leads to what is missing.
      await button('Next').click({ force: true });
      await expect(page.getByRole('alert').filter({ hasText: 'still missing' })).toBeVisible();
      await check('causes and treatments, with a reason');
      await button('Add treatment').click();
      await page
        .getByRole('checkbox', { name: /^Aphid away/ })
        .first()
        .click();
      await check('the products');
    });
  });
}
