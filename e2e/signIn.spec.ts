import { ACCOUNTS, DEVICES } from '../backend/features/people/accounts';
import { expect, test } from './fixtures';

test('signs in, stays signed in, and leaves nothing behind at the sign-out', async ({ page, server, signIn }) => {
  // Pressed again, the button brings the same window to the front, with all that is in it.
  await page.goto('/');
  const opening = page.waitForEvent('popup');
  const logIn = page.getByRole('button', { name: 'Log in' });
  await logIn.click();
  const signInWindow = await opening;
  const address = signInWindow.getByPlaceholder('New e-mail address');
  await address.fill('ola@tillora.example');
  await logIn.click();
  await expect(address).toHaveValue('ola@tillora.example');
  expect(page.context().pages()).toHaveLength(2);
  // Changed his mind: the window is closed, and nobody complains.
  await signInWindow.close();
  await expect(page.getByRole('button', { name: 'Log in' })).toBeEnabled();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);

  await signIn('farmer@tillora.example');
  await expect(page.getByRole('button', { name: 'Solberg gård' })).toBeVisible();
  await page.reload();
  await expect(page.getByRole('button', { name: 'Solberg gård' })).toBeVisible();
  await expect.poll(() => server.store.find(DEVICES)).toHaveLength(1);
  const stored = await page.evaluate(() => JSON.stringify(localStorage));
  expect(stored).toContain('authData');
  expect(stored, 'tokens are never stored in the clear').not.toContain('accessToken');

  const otherTab = await page.context().newPage();
  await otherTab.goto('/');
  await expect(otherTab.getByRole('button', { name: 'Solberg gård' })).toBeVisible();
  await page.getByRole('button', { name: 'Profile' }).click();
  await page.getByRole('button', { name: 'Sign out' }).click();
  await expect(page.getByRole('button', { name: 'Log in' })).toBeEnabled();
  await expect(otherTab.getByRole('button', { name: 'Log in' })).toBeEnabled();
  expect(server.store.find(DEVICES)).toHaveLength(0);
  // The push service's own name for this browser is not the user's.
  await expect.poll(() => page.evaluate(() => Object.keys(localStorage))).toEqual(['push-token']);
  // Who comes next is the same person in both, also where somebody was about to sign in.
  const openingBeside = otherTab.waitForEvent('popup');
  await otherTab.getByRole('button', { name: 'Log in' }).click();
  const windowBeside = await openingBeside;
  await signIn('crew@tillora.example');
  await expect(otherTab.getByRole('button', { name: 'Profile PN' })).toBeVisible();
  await expect.poll(() => windowBeside.isClosed()).toBe(true);
});

test('a browser that keeps nothing lets its user in, for as long as the page is open', async ({
  page,
  context,
  signIn,
}) => {
  await context.addInitScript(() => {
    const refuse = () => {
      throw new DOMException('The operation is insecure.', 'SecurityError');
    };
    for (const name of ['localStorage', 'sessionStorage'])
      Object.defineProperty(window, name, { get: refuse, configurable: true });
  });
  await signIn('farmer@tillora.example');
  await expect(page.getByRole('button', { name: 'Solberg gård' })).toBeVisible();
});

test('the next user of a device finds nothing of the last one, however slow the line is', async ({
  page,
  server,
  signIn,
}) => {
  const findAccount = (name: string) => server.store.first(ACCOUNTS, { email: `${name}@tillora.example` })!;
  server.store.change(ACCOUNTS, findAccount('farmer').id, { locale: 'es' });
  server.store.change(ACCOUNTS, findAccount('manager').id, { locale: null });
  await signIn('farmer@tillora.example');
  await page.getByRole('button', { name: 'Solberg gård' }).click();
  await page.getByRole('button', { name: 'Viña Solberg' }).click();
  await expect(page.getByRole('tab', { name: 'Cuaderno' })).toBeVisible();

  await page.route('**/*', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 500));
    await route.continue().catch(() => {});
  });
  await page.getByRole('button', { name: 'Perfil' }).click();
  await page.getByRole('button', { name: 'Cerrar sesión' }).click();
  await signIn('manager@tillora.example');
  await expect(page.getByRole('button', { name: 'Solberg gård' })).toBeVisible();
  await expect.poll(() => findAccount('manager').locale).toBe('en');
});

test.describe('with access tokens that last three seconds', () => {
  test.use({ backend: { tokenSeconds: 3 } });

  test('a renewal goes unnoticed', async ({ page, signIn }) => {
    await signIn('farmer@tillora.example');
    await page.getByRole('button', { name: 'Solberg gård' }).click();
    await expect(page.getByRole('button', { name: 'Viña Solberg' })).toBeVisible();
    const renewal = page.waitForResponse((response) => response.url().endsWith('/oidc/token'));
    await page.waitForTimeout(3500);
    // Whatever is asked now is answered, and the open sheet stays open.
    await page.getByRole('button', { name: 'Viña Solberg' }).click();
    expect((await renewal).ok()).toBe(true);
    await expect(page.getByRole('tab', { name: 'Cuaderno' })).toBeVisible();
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
  });
});

test('an identity without an account learns why it is not let in', async ({ page, signIn }) => {
  await signIn('stranger@tillora.example');
  await expect(page.getByText('Authentication Error')).toBeVisible();
  await expect(page.getByText('stranger@tillora.example using a google')).toBeVisible();
  await page.getByRole('button', { name: 'Sign out' }).click();
  await expect(page.getByRole('button', { name: 'Log in' })).toBeVisible();
});
