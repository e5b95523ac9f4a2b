import { join } from 'node:path';
import type { Page } from '@playwright/test';
import { findAccountByEmail } from '../backend/features/people/accounts';
import { FIELD_NOTE_COMMENTS, FIELD_NOTES } from '../backend/features/notes/records';
import { expect, test } from './fixtures';
import { pressMap } from './map';

const PICTURES = join(import.meta.dirname, '../backend/seed/pictures');
const photos = ['fence.jpg', 'deadTree.jpg', 'canister.jpg'].map((name) => join(PICTURES, name));

const getTools = (page: Page) => {
  const button = (name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
  const text = (shown: string | RegExp) => page.getByText(shown, { exact: true }).filter({ visible: true }).last();
  const write = async (field: string) => {
    await button('Add or create').click();
    await text('Create note').click();
    await text('View list').click();
    await text(new RegExp(`^${field}`)).click();
  };
  return { button, text, write };
};

/** A bad line: this many requests of the name get through, and the next ones, this many, do not. */
async function cutLine(page: Page, operation: string, through: number, cut: number): Promise<void> {
  let count = 0;
  await page.route('**/graphql', (route) => {
    if (!route.request().postDataBuffer()?.includes(`mutation ${operation}(`)) return route.fallback();
    count += 1;
    return count > through && count <= through + cut ? route.abort() : route.fallback();
  });
}

test('a note keeps its three photos on a bad line, and is answered while it is open', async ({
  page,
  signIn,
  server: { store },
}) => {
  const { button, text, write } = getTools(page);
  const known = store.find(FIELD_NOTES).length;
  await signIn('farmer@tillora.example');
  await write('Eplehagen vest');
  await page.getByPlaceholder('Start typing...').fill('A tree has died');

  await cutLine(page, 'UploadFieldNoteImage', 1, 2); // the second photo, and its second try
  await button('Add').click();
  await text('Images').click();
  const choosing = page.waitForEvent('filechooser');
  await button('Open library').click();
  await (await choosing).setFiles(photos);
  await expect(text('Unfortunately, some images failed to upload.')).toBeVisible();
  await button('OK').click();
  await expect(button('Save')).toBeDisabled();
  await text('Retry').click();
  await expect(button('Save')).toBeEnabled();
  await button('Save').click();

  await text('A tree has died').click();
  await expect(text('1/3')).toBeVisible();
  const [note, ...others] = store.find(FIELD_NOTES).slice(known);
  expect([note.imageIds?.length, others]).toEqual([3, []]);

  const { id: authorId } = findAccountByEmail(store, 'advisor@tillora.example')!;
  const { id: fieldNoteId, farmId } = note;
  store.add(FIELD_NOTE_COMMENTS, { farmId, fieldNoteId, authorId, text: 'Cut it down before winter' });
  await expect(async () => {
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange'))); // the app comes back to the front
    await expect(text('Cut it down before winter')).toBeVisible({ timeout: 2000 });
  }).toPass({ timeout: 20_000 }); // a page that is still being read is not read twice at once
});

test('a note that was begun when the phone closed the app is one note, with its photo', async ({
  page,
  signIn,
  server: { store },
}) => {
  const { button, text, write } = getTools(page);
  const known = store.find(FIELD_NOTES).length;
  const words = page.getByPlaceholder('Start typing...');
  await signIn('farmer@tillora.example');
  await write('Eplehagen vest');
  await words.fill('A tree has died');
  await button('Add').click();
  await text('Images').click();
  const choosing = page.waitForEvent('filechooser');
  await button('Open library').click();
  await (await choosing).setFiles(photos[1]);
  await expect.poll(() => store.find(FIELD_NOTES).slice(known)[0]?.imageIds?.length).toBe(1);

  await page.reload();
  await expect(words).toHaveValue('A tree has died');
  await expect(page.getByRole('img').filter({ visible: true }).last()).toBeVisible();
  await button('Save').click();
  await expect(button('Save')).toHaveCount(0);
  const notes = store.find(FIELD_NOTES).slice(known);
  expect(notes).toMatchObject([{ description: 'A tree has died', imageIds: [expect.any(String)] }]);
  expect(notes[0].isDraft).toBeFalsy();

  await page.reload();
  await expect(page.getByRole('button', { name: 'Solberg gård' })).toBeVisible();
  await expect(words).toHaveCount(0);
});

test('what is counted at a place on one day is one dot there', async ({ page, signIn, server: { store } }) => {
  const { button, text, write } = getTools(page);
  const today = page.getByText('today', { exact: true }).locator('..').filter({ visible: true });
  await signIn('farmer@tillora.example');
  await text('More').click();
  await text('Notes').click();
  const before = parseInt((await today.textContent())!, 10);

  await write('Utsikten'); // never sprayed: the sign of a closed field would push the dot aside
  await text('Monitoring').click();
  await button('Cause').click();
  await text('Aphids').click();
  await page.getByPlaceholder('Amount').fill('6');
  await button('Exact location').click();
  await button('Use').click();
  await button('Save').click();
  await expect(text('6 Aphids estimated')).toBeVisible();

  const { point } = store.find(FIELD_NOTES).at(-1)!;
  const openCounts = async () => {
    await expect(page.getByTestId('monitoringNotes')).toHaveCount(2);
    await pressMap(page, point!);
  };
  await page.getByRole('tab', { name: 'Fields' }).click();
  await openCounts();
  await button('Add new').click();
  await page.getByPlaceholder('Amount').fill('1,5');
  await button('Save').click();
  await openCounts();
  await expect(text('7.5')).toBeVisible();
  await page.getByRole('tab', { name: 'List' }).click();
  await expect(page.getByText(/^\d\d\.\d\d(1\.5|6)$/)).toHaveText([/1\.5$/, /6$/]);
  await button('Close').click();
  await text('More').click();
  await text('Notes').click();
  await expect(today).toHaveText(new RegExp(`^${before + 2}`));
});
