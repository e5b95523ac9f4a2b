import { createRequire } from 'node:module';
import type { Locator, Page } from '@playwright/test';
import { addDays, dayAt } from '../backend/days';
import { FARMS } from '../backend/features/farms';
import { FIELDS } from '../backend/features/fields/fields';
import { ACCOUNTS } from '../backend/features/people/accounts';
import type { RunningServer } from '../backend/server';
import type { AppLocale } from '../src/i18n/locales';
import type * as Words from '../src/i18n/testing/words';
import { leadMap, pressMap } from './map';

// To Node these tests are modules, and the sources of the app are none.
const { makeWords } = createRequire(import.meta.url)('../src/i18n/testing/words') as typeof Words;

type Tools = Awaited<ReturnType<typeof getTools>>;
type Look = (name: string) => Promise<void>;
/** Each begins at the first screen that its person sees. */
type Walk = { who?: string; go: (tools: Tools, look: Look) => Promise<void> };

/** A press finds what lies on top: dialogs and screens come after those below them. Texts are named in English. */
async function getTools(page: Page, { store }: RunningServer, language: AppLocale) {
  const words = await makeWords(language);
  const role = (kind: 'button' | 'tab' | 'menuitem' | 'radio' | 'checkbox', name: string | RegExp) =>
    page
      .getByRole(kind, { name: typeof name === 'string' ? words.first(name) : name })
      .filter({ visible: true })
      .last();
  const button = (name: string) =>
    page
      .getByRole('button', { name: words.exactly(name) })
      .filter({ visible: true })
      .last();
  const text = (name: string) => page.getByText(words.exactly(name)).filter({ visible: true }).last();
  const row = (testId: string, holding?: string | RegExp) =>
    page.getByTestId(testId).filter({ visible: true, hasText: holding }).first();
  const back = () => button('Back').or(button('Close')).last().click();
  return {
    page,
    words,
    role,
    button,
    text,
    row,
    press: (name: string) => button(name).click(),
    signIn: async (email: string) => {
      const opening = page.waitForEvent('popup');
      await button('Log in').click();
      await (await opening).getByRole('button', { name: email }).click();
    },
    pressField: async (name: string) => {
      const ring = store.first(FIELDS, { name })!.geometry[0].slice(1);
      const middle = (axis: 'x' | 'y') => ring.reduce((sum, corner) => sum + corner[axis], 0) / ring.length;
      await pressMap(page, { x: middle('x'), y: middle('y') });
    },
    /** The pencil of a block on a record's page */
    edit: (block: string) => role('button', words.last(block)).click(),
    back,
    /** Some steps lead back by more than one screen. */
    leaveUntil: async (place: Locator) => {
      while (!(await place.isVisible())) {
        await back();
        await settle(page);
      }
    },
    /** A tab of the bar, or of the menu behind its last place */
    openTab: async (name: string) => {
      const tab = page.getByRole('tab', { name: words.exactly(name) }).first();
      if (await tab.isVisible()) return tab.click();
      await page.getByRole('tab', { name: words.exactly('More') }).click();
      await role('menuitem', name).click();
    },
    create: async (name: string) => {
      await button('Add or create').click();
      await button(name).click();
    },
  };
}

const FARMER = 'farmer@tillora.example';
const FIELD = 'Eplehagen øst';

/** The entries of the farm's settings, and the buttons that lead on from there */
const SETTINGS = [
  ['Products & Treatments', 'Add new product', 'Create your own products'],
  ['Causes'],
  ['Teams'],
  ['Time settings'],
  ['Customers'],
  ['Equipment', 'Add new', 'Sprayer'],
  ['Units'],
  ['Irrigation zones', 'Add'],
  ['Valves'],
  ['Reports', 'Spray report'],
  ['Farm info'],
  ['Weather Stations', 'Connect METOS Weather Station'],
  ['Members', 'Invite'],
  ['Custom job types'],
  ['Note labels'],
  ['Data sharing'],
];

/** Every main screen of the app, in walks that don't need each other */
export const TOUR: Record<string, Walk> = {
  newcomer: {
    go: async ({ page, button, press, signIn }, look) => {
      await page.getByRole('heading').first().waitFor(); // of the first slide
      await look('welcome');
      await signIn('new@tillora.example');
      await page.getByTestId('firstName').waitFor();
      await look('his name');
      await page.getByTestId('firstName').fill('Nora');
      await page.getByTestId('lastName').fill('Vega');
      await press('Next');
      await page.getByTestId('country').waitFor();
      await look('his country');
      await page.getByTestId('country').click();
      await look('countries');
      await page.getByRole('button').filter({ visible: true }).nth(2).click(); // the first one after the header's
      await press('Next');
      await page.getByRole('textbox').filter({ visible: true }).fill('Vega');
      await look('name of the farm');
      await press('Next');
      await button('Add a field').waitFor();
      await look('first field');
    },
  },
  fields: {
    who: FARMER,
    go: async ({ page, press, button, back, create }, look) => {
      await look('fields');
      await press('Search fields');
      await look('search for fields');
      await press('Add or create');
      await look('create menu');
      await press('Close');
      await page.getByRole('button', { name: 'Solberg gård' }).click();
      await look('farms');
      await page.keyboard.press('Escape');
      await create('Add field');
      await button('Finish').waitFor();
      await look('drawing of a field');
      await back();
    },
  },
  fieldDetails: {
    who: FARMER,
    go: async ({ page, words, press, pressField }, look) => {
      await press('Search fields'); // on a small map it lies under a weather station
      await leadMap(page, () => page.getByPlaceholder(words.exactly('Search fields')).fill(FIELD));
      await pressField(FIELD);
      await page.getByTestId('sheetHeader').waitFor();
      const tabs = page.getByRole('tab').filter({ visible: true });
      for (const tab of await tabs.all()) {
        await tab.click();
        await look(`a field's ${(await tab.innerText()).toLowerCase()}`);
      }
    },
  },
  jobs: {
    who: FARMER,
    go: async ({ page, openTab, row, back, button, text, press, edit }, look) => {
      await openTab('Jobs');
      await row('jobItem', 'Berry guard').waitFor();
      await look('jobs');
      await press('Type');
      await look('filter of jobs');
      await page.goBack();
      await row('jobItem', 'Berry guard').click();
      await button('Tank mix').waitFor();
      await look('planned job');
      await edit('Comments');
      await look('comments');
      await back();
      await back();
      await text('Done this season').click();
      await row('jobItem', 'Spray').click();
      await button('Tank mix').waitFor();
      await look('completed job');
    },
  },
  spraying: {
    who: FARMER,
    go: async ({ page, create, press, back, role, button, text, words }, look) => {
      const tick = (name: RegExp) => role('checkbox', name).click();
      await create('Create job');
      await button('Spray').waitFor();
      await look('types of jobs');
      await press('Spray');
      await button('View list').waitFor();
      await look('map of fields for a job');
      await press('View list');
      await tick(/^Eplehagen øst/);
      await look('fields for a job');
      await press('Next');
      await button('Add cause').waitFor();
      await look('empty treatment');
      await press('Add cause');
      await role('checkbox', /./).waitFor();
      await role('checkbox', /./).click();
      await look('causes for a job');
      await press('Close');
      await press('Add treatment');
      await page.getByPlaceholder(words.exactly('Search')).last().fill('sulfur');
      await tick(/^Spray sulfur 80/);
      await look('products for a job');
      await role('button', 'Done').click();
      await button('Next').waitFor();
      await look('treatment');
      await press('Next');
      await role('radio', /^Mist blower, orchard/).click();
      await look('equipment for a job, and tank mix');
      await press('Next');
      await look('who does a job');
      await press('Next');
      await text('Select date').waitFor();
      await look('day of a job');
      await press('Next');
      await button('Plan job').waitFor();
      await look('preview of a job');
      await press('Tank mix');
      await look('tank mix');
      await back();
      await press('Start now');
      await look('safety questions');
      for (const question of await page.getByRole('checkbox').all()) await question.click();
      await press('Start job');
      await button('Start').waitFor();
      await look('run of a job');
    },
  },
  harvest: {
    who: FARMER,
    go: async ({ openTab, row, back, button, create, text }, look) => {
      await openTab('Harvest');
      await row('harvestItem').waitFor();
      await look('harvest');
      await row('harvestItem').click();
      await text('Harvest date').waitFor();
      await look('harvest record');
      await back();
      await create('Add harvest');
      await button('Save').waitFor();
      await look('harvest form');
      await back();
    },
  },
  notes: {
    who: FARMER,
    go: async ({ page, openTab, row, back, press, create, role }, look) => {
      await openTab('Notes');
      await row('noteItem').waitFor();
      await look('notes');
      await row('noteItem').click();
      await look('note');
      await back();
      await create('Create note');
      await press('View list');
      await look('field for a note');
      await page.getByText(FIELD).filter({ visible: true }).last().click();
      await look('note form');
      await role('tab', 'Monitoring').click();
      await look('monitoring');
    },
  },
  stock: {
    who: FARMER,
    go: async ({ page, openTab, row, back, create, press }, look) => {
      await openTab('Inventory');
      await row('stockItem').waitFor();
      await look('stock');
      await row('stockItem').click();
      await look('product in stock');
      await back();
      await create('Add inventory movement');
      await look('types of movements');
      await press('Purchase');
      await look('product to buy');
      await page.getByText('Calcium nitrate').filter({ visible: true }).last().click();
      await look('purchase');
    },
  },
  hours: {
    who: FARMER,
    go: async ({ openTab, row, back, create }, look) => {
      await openTab('Hours');
      await row('timesheetItem').waitFor();
      await look('hours');
      await row('timesheetItem').click();
      await look('timesheet');
      await back();
      await create('Clock in');
      await look('clock in');
      await back();
      await create('Submit timesheet');
      await look('timesheet form');
      await back();
    },
  },
  sales: {
    who: FARMER,
    go: async ({ openTab, row, back, create }, look) => {
      await openTab('Sales');
      await row('saleItem').waitFor();
      await look('sales');
      await row('saleItem').click();
      await look('sale');
      await back();
      await create('Add sale');
      await look('sale form');
      await back();
      await openTab('Storage');
      await row('inventoryItem').waitFor();
      await look('storage');
      await row('inventoryItem').click();
      await look('batch');
    },
  },
  settings: {
    who: FARMER,
    go: async ({ press, role, button, leaveUntil }, look) => {
      await press('Farm settings');
      await look('farm settings');
      for (const [name, ...ways] of SETTINGS) {
        await role('button', name).click();
        await button('Back').waitFor();
        await look(name);
        for (const way of ways) {
          await role('button', way).click();
          await look(`${name}: ${way}`);
        }
        await leaveUntil(role('button', SETTINGS[0][0]));
      }
    },
  },
  profile: {
    who: FARMER,
    go: async ({ role, back }, look) => {
      await role('button', 'Notifications').click();
      await look('notifications');
      await back();
      await role('button', 'Profile').click();
      await look('profile');
      await role('button', 'Personal information').click();
      await look('personal information');
      await back();
      await role('button', 'Notifications').click();
      await look('messages');
    },
  },
  spain: {
    who: FARMER,
    go: async ({ page, openTab }, look) => {
      await page.getByRole('button', { name: 'Solberg gård' }).click();
      await page.getByRole('button', { name: 'Viña Solberg' }).click();
      await openTab('Cuaderno');
      await look('record book');
    },
  },
};

/** Waits until nothing loads and nothing moves any more. */
export async function settle(page: Page): Promise<void> {
  await page.getByTestId('loader').filter({ visible: true }).first().waitFor({ state: 'hidden' });
  let before = '';
  for (let equal = 0; equal < 2;) {
    await page.waitForTimeout(100);
    const now = (await page.evaluate('document.body.innerText + document.querySelectorAll("*").length')) as string;
    equal = now === before ? equal + 1 : 0;
    before = now;
  }
}

export async function goOnTour(
  { who, go }: Walk,
  page: Page,
  server: RunningServer,
  look: Look,
  language: AppLocale = 'en',
): Promise<void> {
  const { store } = server;
  // On the first days of a season its lists are empty. Here all farms' have begun half a year ago.
  const seasonCutoffDate = addDays(dayAt('Europe/Oslo'), -182).slice('2026-'.length);
  for (const { id } of store.find(FARMS)) store.change(FARMS, id, { seasonCutoffDate });
  for (const { id } of store.find(ACCOUNTS)) store.change(ACCOUNTS, id, { locale: language, isEmailVerified: true });
  const tools = await getTools(page, server, language);
  await page.goto('/');
  if (who) {
    await tools.signIn(who);
    await tools.button('Add or create').waitFor();
  }
  await go(tools, async (name) => {
    await settle(page);
    await look(name);
  });
}
