import { categoryId } from '../features/fields/categories';
import { CAUSES } from '../features/causes';
import type { FarmRecord } from '../features/farms';
import { LIBRARY_PRODUCTS } from '../features/products/libraries';
import { CATALOGUE_COUNTRIES } from '../features/officialCauses';
import { officialProducts } from '../features/products/officialProducts';
import { takeOver, type OfferedProduct } from '../features/products/offers';
import { PRODUCTS, TREATMENTS, type ProductOwner } from '../features/products/records';
import { makeUses, readProductTable, type Surroundings } from '../features/products/productTable';
import type { LocationTypeEnum } from '../schema/types';
import type { Store } from '../store/store';
import { openLibraries } from './partners';

/** What growers have written down by themselves. The causes are those of `addCauses`. */
const OWN_PRODUCTS = readProductTable(`
  NPK 21-4-10       | FERTILIZER             | NITROGEN 210 g/Kg + PHOSPHATE 40 g/Kg + POTASSIUM 100 g/Kg |     | 450 kg   |    |      | wheat barley oats
  NPK 12-4-18 micro | FERTILIZER             | NITROGEN 120 g/Kg + PHOSPHATE 40 g/Kg + POTASSIUM 180 g/Kg |     | 600 kg   |    |      | potato carrot strawberry grape
  Calcium nitrate   | FERTILIZER             | NITROGEN 155 g/Kg + CALCIUM 190 g/Kg                       |     | 150 kg   |    |      | apple strawberry raspberry grape
  Leaf calcium      | FERTILIZER             | CALCIUM 120 g/L                                            |     | 5 l      | 0  | 8x10 | apple: calciumForFirmFruit
  Liquid boron      | FERTILIZER             | BORO 150 g/L                                               |     | 1 l      |    | 2x14 | apple potato olive
  Epsom salt        | FERTILIZER             | MAGNESIUM 98 g/Kg                                          |     | 10 kg    |    | 3x10 | apple potato grape: magnesiumShortage
  Cattle slurry     | FERTILIZER             | NITROGEN 4 g/Kg                                            |     | 30000 kg |    | 1    | wheat barley oats
  Spray sulfur 80   | FUNGICIDE              | Sulfur 800 g/Kg                                            | M02 | 4 kg     | 7  | 6x7  | apple strawberry: powderyMildew appleScab
  Scab stop 70      | FUNGICIDE              | Dithianon 700 g/Kg                                         | M09 | 0.75 kg  | 42 | 5x7  | apple: appleScab
  Berry guard       | FUNGICIDE              | Fenhexamid 500 g/Kg                                        | 17  | 1.5 kg   | 3  | 3x7  | strawberry raspberry: greyMould
  Blight cover      | FUNGICIDE              | Fluazinam 500 g/L                                          | 29  | 0.4 l    | 7  | 8x7  | potato: potatoBlight
  Barley clean      | FUNGICIDE              | Prothioconazole 250 g/L                                    | 3   | 0.8 l    | 35 | 2x14 | barley wheat oats: netBlotch
  Moth virus        | INSECTICIDE            | Granulovirus 10 g/L                                        | 31  | 0.1 l    | 1  | 8x8  | apple: codlingMoth
  Aphid away        | INSECTICIDE            | Flonicamid 500 g/Kg                                        | 29  | 0.14 kg  | 21 | 2x21 | apple potato: aphids
  Weevil spray      | INSECTICIDE            | Pyrethrins 46 g/L                                          | 3A  | 0.6 l    | 1  | 2x7  | strawberry raspberry: strawberryBlossomWeevil
  Mite oil          | INSECTICIDE            | Paraffin oil 830 g/L                                       | NC  | 15 l     | 0  | 2x14 | apple strawberry: spiderMites
  Couch killer      | HERBICIDE              | Cycloxydim 100 g/L                                         | 1   | 2.5 l    | 56 | 1    | potato carrot strawberry: couchGrass
  Thistle M         | HERBICIDE              | MCPA 750 g/L                                               | 4   | 2 l      | 14 | 1    | wheat barley oats: creepingThistle
  Row weeder        | HERBICIDE              | Pelargonic acid 680 g/L                                    | NC  | 16 l     | 1  | 2x14 | apple: fatHen
  Eelworm granules  | NEMATICIDE             | Fosthiazate 100 g/Kg                                       | 1B  | 15 kg    | 90 | 1    | potato carrot
  Thinner           | PLANT_GROWTH_REGULATOR | Metamitron 150 g/Kg                                        | NC  | 1.5 kg   | 60 | 2x7  | apple: fruitThinning flowerThinning
  Straw shortener   | PLANT_GROWTH_REGULATOR | Trinexapac-ethyl 250 g/L                                   | NC  | 0.4 l    | 42 | 1    | barley oats: lodging
  Box dip           | POST_HARVEST           | Fludioxonil 230 g/L                                        | 12  | 60 ml/hl | 0  | 1    | apple
  Spreader sticker  | ADJUVANT               | Rapeseed oil 842 g/L                                       |     | 1 l      |    |      | apple potato wheat
  Bumblebee hives   | OTHER                  |                                                            |     | 4 pieces |    |      | strawberry raspberry
`);

/** "netBlotch" as people write it: "Net blotch". */
const inWords = (key: string) =>
  key[0].toUpperCase() + key.slice(1).replace(/[A-Z]/g, (letter) => ` ${letter.toLowerCase()}`);

/**
 * The products of a farm, or of an advisor who works there: own ones, and some of what partners and the country's
 * official catalogue offer, all for these crops.
 */
export function addProducts(
  store: Store,
  owner: ProductOwner,
  { country, type }: FarmRecord,
  categoryIds: string[],
): void {
  const isRegistryFarm = type === 'SIEX'; // there one writes down fertilizers only
  addOwnProducts(store, owner, isRegistryFarm ? 'SIEX' : 'GLOBAL', categoryIds);
  if (!isRegistryFarm) {
    openLibraries(store, owner);
    takeSome(store, owner, store.find(LIBRARY_PRODUCTS), categoryIds);
  }
  const official = CATALOGUE_COUNTRIES.find((one) => one === country);
  if (official) takeSome(store, owner, officialProducts(official, isRegistryFarm ? 'SIEX' : 'GLOBAL'), categoryIds);
}

function addOwnProducts(store: Store, owner: ProductOwner, catalogue: LocationTypeEnum, categoryIds: string[]): void {
  const causes = new Map(store.find(CAUSES, owner).map(({ name, id }) => [name, id]));
  const surroundings: Surroundings = {
    style: 'area',
    categoryId: (crop) => categoryId(catalogue, crop),
    causeId: (key) => causes.get(inWords(key))!,
  };
  for (const [index, line] of OWN_PRODUCTS.entries()) {
    const treatments = makeUses(line, surroundings).filter((one) => categoryIds.includes(one.categoryId!));
    if (!treatments.length || (catalogue === 'SIEX' && line.type !== 'FERTILIZER')) continue;
    const { id: productId } = store.add(PRODUCTS, {
      ...owner,
      name: line.name,
      type: line.type,
      productSpec: {
        fracNumber: line.fracNumber,
        reEntryInterval: line.times && 1,
        registrationNumber: line.type === 'FERTILIZER' ? undefined : `2019.${index + 11}`,
      },
      ingredients: line.ingredients.map((one) => ({ ...one, id: store.newId() })),
    });
    for (const treatment of treatments) store.add(TREATMENTS, { ...treatment, ...owner, productId });
  }
}

/** Every third product that fits, with its uses for these crops. */
function takeSome(store: Store, owner: ProductOwner, offers: OfferedProduct[], categoryIds: string[]): void {
  const fitting = offers
    .map(({ treatments }) => treatments.filter((one) => categoryIds.includes(one.categoryId!)).map(({ id }) => id))
    .filter((ids) => ids.length);
  takeOver({ store }, owner, offers, fitting.filter((_, index) => index % 3 === 0).flat());
}
