import { CAUSES } from '../features/causes';
import { categoryId } from '../features/fields/categories';
import { OFFICIAL_CAUSES, officialCauseId } from '../features/officialCauses';
import { COMPANIES, LIBRARIES, LIBRARY_ACCESSES, LIBRARY_PRODUCTS } from '../features/products/libraries';
import { makeUses, readProductTable } from '../features/products/productTable';
import type { ProductOwner } from '../features/products/records';
import type { Store } from '../store/store';
import { addPicture } from './addPicture';

/** Partners by name, with their libraries. The columns are those of `readProductTable`. */
const PARTNERS: { name: string; picture?: string; libraries: Record<string, string> }[] = [
  {
    name: 'Mjøsa Fruit Growers',
    picture: 'fruitGrowers.png',
    libraries: {
      'Apple programme': `
        Skorvan Apple Rate    | FUNGICIDE              | Pyrimethanil 300 g/L | 9   | 0.9 l    | 28 | 2x7   | apple pear: appleScab
        Sulfur at Green Tip   | FUNGICIDE              | Sulfur 800 g/Kg      | M02 | 4 kg     | 7  | 6x7   | apple: appleScab powderyMildew
        Moth Virus Programme  | INSECTICIDE            | Granulovirus 10 g/L  | 31  | 0.1 l    | 1  | 8x8   | apple pear: codlingMoth
        Firm Fruit Calcium    | FERTILIZER             | CALCIUM 120 g/L      |     | 6 l      | 0  | 8x10  | apple pear
        June Thinning         | PLANT_GROWTH_REGULATOR | Metamitron 150 g/Kg  | NC  | 1.65 kg  | 60 | 2x7   | apple: fruitThinning
        Cold Store Protection | POST_HARVEST           | Fludioxonil 230 g/L  | 12  | 60 ml/hl | 0  | 1 | apple pear: greyMould
      `,
    },
  },
  {
    name: 'Agrolab Nord',
    picture: 'agrolab.png',
    libraries: {
      Berries: `
        Grey Mould Early     | FUNGICIDE   | Fenhexamid 500 g/Kg        | 17   | 1.5 kg       | 3 | 2x7  | strawberry raspberry: greyMould
        Grey Mould Late      | FUNGICIDE   | Bacillus subtilis 156 g/Kg | BM02 | 1 kg         | 0 | 6x5  | strawberry raspberry blueberry: greyMould
        Blossom Weevil Watch | INSECTICIDE | Pyrethrins 46 g/L          | 3A   | 0.6 l        | 1 | 2x7  | strawberry: weevils
        Predatory Mites      | OTHER       |                            | NC   | 50000 pieces | 0 | 3x14 | strawberry raspberry: spiderMites
      `,
      Cereals: `
        Ear Protection      | FUNGICIDE              | Prothioconazole 250 g/L  | 3  | 0.6 l  | 35 | 1 | wheat barley oats: fusarium
        Barley Rust Step One | FUNGICIDE              | Azoxystrobin 250 g/L     | 11 | 0.5 l  | 35 | 1 | barley: brownRust
        Thistles in Patches     | HERBICIDE              | Clopyralid 600 g/L       | 4  | 0.15 l | 90 | 1 | wheat barley oats: broadLeafWeeds
        Short Straw         | PLANT_GROWTH_REGULATOR | Trinexapac-ethyl 250 g/L | NC | 0.3 l  | 42 | 1 | barley oats: lodging
      `,
      Nutrition: `
        Spring NPK 22-3-10 | FERTILIZER | NITROGEN 220 g/Kg + PHOSPHATE 30 g/Kg + POTASSIUM 100 g/Kg |  | 500 kg |  |      | wheat barley oats
        Potato NPK 12-4-18 | FERTILIZER | NITROGEN 120 g/Kg + PHOSPHATE 40 g/Kg + POTASSIUM 180 g/Kg |  | 800 kg |  |      | potato carrot
        Iron Chelate       | FERTILIZER | IRON 60 g/Kg                                               |  | 1 kg   |  | 3x14 | strawberry apple
      `,
    },
  },
  {
    name: 'Lowland Potato Circle',
    libraries: {
      'Blight calendar': `
        Blight Week 1 to 4 | FUNGICIDE  | Mandipropamid 250 g/L | 40 | 0.6 l | 3  | 4x7   | potato: lateBlight
        Blight Week 5 to 9 | FUNGICIDE  | Fluazinam 500 g/L     | 29 | 0.4 l | 7  | 5x7   | potato: lateBlight
        Wireworm Rows      | NEMATICIDE | Fosthiazate 100 g/Kg  | 1B | 15 kg | 90 | 1 | potato: wireworms
      `,
    },
  },
];

export function openLibraries(store: Store, owner: ProductOwner): void {
  for (const { id } of store.find(LIBRARIES))
    store.add(LIBRARY_ACCESSES, { ...owner, libraryId: id, status: 'ACTIVE' });
}

export function addPartners(store: Store): void {
  for (const { name, picture, libraries } of PARTNERS) {
    const company = store.add(COMPANIES, { name, imageId: picture && addPicture(store, picture) });
    const causeId = (key: string) => {
      const { name: cause, type, description } = OFFICIAL_CAUSES.get(officialCauseId('GB', key))!;
      const record = { companyId: company.id, name: cause, type, description };
      return (store.first(CAUSES, { companyId: company.id, name: cause }) ?? store.add(CAUSES, record)).id;
    };
    for (const [title, table] of Object.entries(libraries)) {
      const library = store.add(LIBRARIES, { companyId: company.id, name: title });
      for (const line of readProductTable(table)) {
        const uses = makeUses(line, {
          style: 'area',
          categoryId: (crop) => categoryId('GLOBAL', crop),
          causeId,
        });
        const { type, ingredients, fracNumber } = line;
        store.add(LIBRARY_PRODUCTS, {
          libraryId: library.id,
          name: line.name,
          type,
          ingredients,
          productSpec: { fracNumber, reEntryInterval: type === 'FERTILIZER' ? undefined : 1 },
          treatments: uses.map((use) => ({ ...use, id: store.newId() })),
        });
      }
    }
  }
}
