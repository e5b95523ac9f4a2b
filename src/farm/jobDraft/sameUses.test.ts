import { expect, test } from 'vitest';
import { categoryOf } from '../../../backend/features/fields/categories';
import { shareFor } from '../../../backend/features/jobs/uses';
import type { TreatmentListItemType } from './treatments';
import type { DraftField } from './types';
import { toPlanned } from './uses';

type Land = Parameters<ReturnType<typeof shareFor>>[0];

const findCrop = (crop: string) => categoryOf(crop.includes('-') ? crop : `global-${crop}`);

/** "apple:0 potato": the potatoes have taken the whole orchard */
const readField = (crops: string) =>
  crops.split(' ').map((text) => {
    const [crop, share] = text.split(':');
    return { crop: findCrop(crop), percentage: share && Number(share) };
  });

/** The crops of each field, those that one product is used for, and onto which fields each of these uses goes */
test.each<[fields: string[], uses: string[], goesOnto: string[][]]>([
  [['apple', 'potato'], ['apple'], [['apple', 'potato']]],
  [
    ['apple', 'potato'],
    ['apple', 'potato'],
    [['apple'], ['potato']],
  ],
  [
    ['apple', 'apple potato'],
    ['apple', 'potato'],
    [['apple', 'apple potato'], ['apple potato']],
  ],
  [
    ['apple', 'potato'],
    ['apple', 'plum'],
    [['apple', 'potato'], []],
  ],
  [['plum'], ['apple', 'potato'], [['plum'], []]],
  [['apple:0 potato'], ['apple', 'potato'], [[], ['apple:0 potato']]],
  [
    ['apple', 'potato'],
    ['apple', 'apple', 'plum'],
    [['apple', 'potato'], ['apple', 'potato'], []],
  ],
  [
    ['swiss-apple', 'swiss-cabbage'], // a cabbage has no EPPO code
    ['apple', 'cabbage'],
    [['swiss-apple'], ['swiss-cabbage']],
  ],
])(
  'on %j, a product for %j goes onto %j, as the app asks its label and as the server mixes it',
  (fields, uses, all) => {
    const treatments = uses.map((crop) => ({
      amount: '1',
      unit: 'KILOGRAM_PER_HECTARE',
      originalProduct: { id: 'p' },
      originalTreatment: { varietyCategory: findCrop(crop) },
    })) as unknown as TreatmentListItemType[];
    const drafts = fields.map((id) => ({
      id,
      varieties: readField(id).map(({ crop, ...variety }) => ({ ...variety, varietyCategory: crop })),
    })) as unknown as DraftField[];
    expect(treatments.map((use) => toPlanned(use, treatments, drafts).fields.map(({ id }) => id))).toEqual(all);

    const records = uses.map((crop) => ({
      categoryId: findCrop(crop).id,
      product: { id: 'p' },
    })) as unknown as Parameters<typeof shareFor>[1];
    const land = fields.map((crops) => ({
      varieties: readField(crops).map(({ crop, ...variety }) => ({ ...variety, categoryId: crop.id })),
    })) as Land[];
    const mixed = records.map((use) => fields.filter((_, index) => shareFor(use, records)(land[index]) > 0));
    expect(mixed).toEqual(all);
  },
);

test("the farm's copy of a product and its advisor's are one: what both put onto the apples adds up for the label", () => {
  const [apples, potatoes] = ['apple', 'potato'].map((crop) => ({
    id: crop,
    varieties: [{ varietyCategory: findCrop(crop) }],
  })) as unknown as DraftField[];
  const uses = ['own', 'advised'].map((id) => ({
    amount: '1',
    unit: 'KILOGRAM_PER_HECTARE',
    originalProduct: { id, takenFromId: 'offer' },
    originalTreatment: { varietyCategory: findCrop('apple') },
  })) as unknown as TreatmentListItemType[];
  const asked = toPlanned(uses[0], uses, [apples, potatoes]);
  expect(asked).toMatchObject({ planned: { applicationRate: 2 }, fields: [apples, potatoes] });
});
