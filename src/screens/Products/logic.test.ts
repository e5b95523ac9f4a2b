import { expect, test } from 'vitest';
import { JobTypeEnum } from '@/core/schema/enums';
import type { TreatmentListItemType } from '@/farm/jobDraft/treatments';
import { getWaysToAdd } from '@/farm/products/add/waysToAdd';
import { t } from '@/i18n';
import { getTabTitle, makeSourceTabs } from './library/sourceTabs';
import { canConfirm, togglePick } from './picker/picks';

const company = (id: string, name: string) => ({ id, name, image: null });
const library = (id: string, name: string, productsCount: number) => ({
  library: { id, name, numberOfSubscribers: 1 },
  productsCount,
});

test('each source with products has a tab, and only the one in use is written out', () => {
  const stats = {
    totalProducts: 5,
    governmentProducts: 0,
    ownProducts: 2,
    partnersProductsStats: [
      {
        company: company('1', 'Agrolab'),
        libraryProducts: 3,
        librariesStats: [library('7', 'Berries', 3), library('8', 'Cereals', 0)],
      },
    ],
  };
  const tabs = makeSourceTabs(stats, t);
  expect(tabs.map(({ title, amount, filterBy }) => [title, amount, filterBy])).toEqual([
    ['All', 5, {}],
    ['Berries - Agrolab', 3, { libraryId: '7' }],
    ['My own', 2, { isOwn: true }],
  ]);
  expect(tabs.map((tab) => getTabTitle(tab, false))).toEqual(['All', 'Berrie...', 'My own']);
  expect(getTabTitle(tabs[1], true)).toBe('Berries - Agrolab');
});

const { Spraying, Fertilizer, SowPlant } = JobTypeEnum;
const companies = [{ company: company('1', 'Agrolab'), libraries: [{ id: '7', name: 'Berries' }] }];

test.each([
  ['with something left in the catalogue', { hasOfficial: true }, ['government', 'partner', 'own']],
  ['with an empty catalogue', {}, ['partner', 'own']],
  ['for a job', { jobType: SowPlant }, ['partner', 'own']],
  ['of the Spanish registry', { isSIEXLocation: true }, ['government', 'own FERTILIZER']],
  ['of the Spanish registry, for spraying', { isSIEXLocation: true, jobType: Spraying }, ['government']],
  ['of the Spanish registry, for fertilizing', { isSIEXLocation: true, jobType: Fertilizer }, ['own FERTILIZER']],
  ['of the Spanish registry, for sowing', { isSIEXLocation: true, jobType: SowPlant }, []],
])('the ways to add a product on a farm %s', (_, situation, expected) => {
  const ways = getWaysToAdd({ isSIEXLocation: false, hasOfficial: false, companies, ...situation });
  expect(ways.map((way) => ('type' in way ? `${way.id} ${way.type}` : way.id))).toEqual(expected);
});

const item = (id: string, amount = '1') =>
  ({ id: `item ${id}`, amount, originalTreatment: { id } }) as unknown as TreatmentListItemType;

test('a pick keeps the rate that was typed until it is taken back', () => {
  const edited = item('a', '2.5');
  const picks = togglePick([edited], item('b'), false);
  expect(picks).toEqual([edited, item('b')]);
  expect(togglePick(picks, item('a'), false)).toEqual([item('b')]);
  expect(togglePick(togglePick(picks, item('a'), false), item('a'), false)).toEqual([item('b'), item('a')]);
});

test('where a job takes one product, the next pick takes the place of the last', () => {
  expect(togglePick([item('a')], item('b'), true)).toEqual([item('b')]);
  expect(togglePick([item('a')], item('a'), true)).toEqual([]);
  expect(
    [[], ['a'], ['a', 'b']].map((ids) =>
      canConfirm(
        ids.map((id) => item(id)),
        true,
      ),
    ),
  ).toEqual([false, true, false]);
});
