import type { LocationTypeEnum, ProductTypeEnum } from '../../schema/types';
import { categoryId } from '../fields/categories';
import { officialCauseId, type CatalogueCountry } from '../officialCauses';
import type { OfferedProduct } from './offers';
import { makeUses, readProductTable, type LabelStyle, type ProductLine } from './productTable';

/** The same products are registered in every country, each with papers of its own. */
const PRODUCTS = readProductTable(`
  Askolin 80 WG   | FUNGICIDE              | Sulfur 800 g/Kg                                   | M02    | 3 kg       | 7  | 6x7   | apple pear grape strawberry wheat barley cucumber tomato: powderyMildew
  Kuprolan 35 WP  | FUNGICIDE              | Copper hydroxide 350 g/Kg                         | M01    | 2 kg       | 14 | 4x10  | apple: appleScab; pear olive: leafSpot; grape lettuce onion: downyMildew; potato tomato: lateBlight
  Venturil 70 WG  | FUNGICIDE              | Dithianon 700 g/Kg                                | M09    | 0.75 kg    | 42 | 6x7   | apple: appleScab; pear sweetCherry sourCherry: leafSpot; grape: downyMildew
  Skorvan SC      | FUNGICIDE              | Pyrimethanil 300 g/L                              | 9      | 1 l        | 28 | 3x7   | apple: appleScab; pear: leafSpot; grape strawberry raspberry tomato: greyMould
  Malvedo 50 WG   | FUNGICIDE              | Cyprodinil 500 g/Kg                               | 9      | 0.45 kg    | 60 | 3x10  | apple: appleScab; pear: leafSpot; plum peach apricot almond: brownRot
  Botrinet WG     | FUNGICIDE              | Fenhexamid 500 g/Kg                               | 17     | 1.5 kg     | 3  | 3x7   | strawberry raspberry blueberry blackcurrant grape tomato: greyMould; sweetCherry plum: brownRot
  Duoflora WG     | FUNGICIDE              | Cyprodinil 375 g/Kg + Fludioxonil 250 g/Kg        | 9, 12  | 1 kg       | 7  | 2x10  | strawberry raspberry blueberry grape lettuce onion: greyMould
  Oidarem EW      | FUNGICIDE              | Penconazole 100 g/L                               | 3      | 0.4 l      | 14 | 3x10  | apple grape strawberry cucumber peach: powderyMildew
  Perosan 72 WP   | FUNGICIDE              | Cymoxanil 60 g/Kg + Zoxamide 330 g/Kg             | 27, 22 | 0.45 kg    | 7  | 4x7   | potato tomato: lateBlight; grape onion cucumber lettuce: downyMildew
  Knollgard SC    | FUNGICIDE              | Mandipropamid 250 g/L                             | 40     | 0.6 l      | 3  | 4x7   | potato tomato: lateBlight; grape lettuce onion cabbage: downyMildew
  Solavert 500 SC | FUNGICIDE              | Fluazinam 500 g/L                                 | 29     | 0.4 l      | 7  | 8x7   | potato: lateBlight
  Axelgard EC     | FUNGICIDE              | Prothioconazole 250 g/L                           | 3      | 0.8 l      | 35 | 2x14  | wheat rye: septoria yellowRust fusarium; barley oats: brownRust powderyMildew
  Rustaval Duo    | FUNGICIDE              | Benzovindiflupyr 75 g/L + Prothioconazole 150 g/L | 7, 3   | 1 l        | 42 | 1  | wheat rye: septoria yellowRust; barley: brownRust
  Stroboren SC    | FUNGICIDE              | Azoxystrobin 250 g/L                              | 11     | 1 l        | 14 | 2x10  | wheat: yellowRust; barley: brownRust; strawberry cucumber tomato: powderyMildew; lettuce onion cabbage: downyMildew
  Brandol WP      | FUNGICIDE              | Bacillus amyloliquefaciens 250 g/Kg               | BM02   | 1.5 kg     | 1  | 6x5   | apple pear: fireBlight; grape strawberry: greyMould
  Karbosal SP     | FUNGICIDE              | Potassium hydrogen carbonate 850 g/Kg             | NC     | 5 kg       | 1  | 6x8   | apple: appleScab powderyMildew; grape strawberry blackcurrant cucumber: powderyMildew
  Monilex 40 SC   | FUNGICIDE              | Fenbuconazole 50 g/L                              | 3      | 1 l        | 3  | 3x7   | sweetCherry sourCherry plum peach apricot almond: brownRot
  Olivarin SC     | FUNGICIDE              | Kresoxim-methyl 500 g/L                           | 11     | 0.2 l      | 30 | 2x14  | olive: leafSpot; apple: appleScab; grape: powderyMildew
  Carpovir SC     | INSECTICIDE            | Cydia pomonella granulovirus 10 g/L               | 31     | 0.1 l      | 1  | 10x8  | apple pear: codlingMoth
  Tortraxin WG    | INSECTICIDE            | Emamectin 9.5 g/Kg                                | 6      | 1.5 kg     | 7  | 3x10  | apple pear plum: codlingMoth; grape: berryMoth
  Diamidol 200 SC | INSECTICIDE            | Chlorantraniliprole 200 g/L                       | 28     | 0.18 l     | 14 | 2x14  | apple pear plum peach apricot: codlingMoth; grape: berryMoth; potato: coloradoBeetle
  Bacilpar DF     | INSECTICIDE            | Bacillus thuringiensis 540 g/Kg                   | 11A    | 1 kg       | 1  | 8x7   | grape: berryMoth; olive: fruitFly; plum apple: codlingMoth
  Afidane 50 WG   | INSECTICIDE            | Flonicamid 500 g/Kg                               | 29     | 0.14 kg    | 21 | 2x21  | apple pear sweetCherry plum peach potato wheat: aphids
  Lusotan SC      | INSECTICIDE            | Spirotetramat 100 g/L                             | 23     | 0.75 l     | 21 | 2x14  | apple pear orange lemon lettuce cabbage: aphids; onion: thrips
  Neemoral EC     | INSECTICIDE            | Azadirachtin 10 g/L                               | UN     | 2.5 l      | 3  | 3x7   | apple lettuce: aphids; strawberry cucumber tomato: thrips; potato: coloradoBeetle
  Pyretal Natur   | INSECTICIDE            | Pyrethrins 46 g/L                                 | 3A     | 0.6 l      | 1  | 2x7   | strawberry apple: weevils; raspberry blackcurrant lettuce carrot: aphids
  Spinovar 480 SC | INSECTICIDE            | Spinosad 480 g/L                                  | 5      | 0.2 l      | 3  | 2x10  | strawberry raspberry blueberry sweetCherry: spottedWingDrosophila; onion cucumber: thrips; olive: fruitFly
  Drosolan OD     | INSECTICIDE            | Cyantraniliprole 100 g/L                          | 28     | 0.75 l     | 7  | 2x10  | sweetCherry sourCherry: fruitFly spottedWingDrosophila; olive: fruitFly; plum raspberry blueberry: spottedWingDrosophila
  Akarid SC       | INSECTICIDE            | Hexythiazox 250 g/L                               | 10A    | 0.2 l      | 28 | 1  | apple pear grape strawberry raspberry orange lemon: spiderMites
  Mitolen EC      | INSECTICIDE            | Milbemectin 9.3 g/L                               | 6      | 1.25 l     | 14 | 2x14  | apple strawberry raspberry tomato: spiderMites
  Raptolin EC     | INSECTICIDE            | Lambda-cyhalothrin 50 g/L                         | 3A     | 0.15 l     | 28 | 2x14  | rapeseed: pollenBeetle; wheat barley oats: aphids; potato: coloradoBeetle; strawberry: weevils
  Snegleban GB    | INSECTICIDE            | Ferric phosphate 30 g/Kg                          | NC     | 7 kg       | 0  | 4x7   | wheat rapeseed potato strawberry lettuce cabbage: slugs
  Elaterin 10 G   | NEMATICIDE             | Fosthiazate 100 g/Kg                              | 1B     | 15 kg      | 90 | 1 | potato carrot maize: wireworms
  Herbanova 360   | HERBICIDE              | Pelargonic acid 680 g/L                           | NC     | 16 l       | 1  | 2x14  | apple pear grape olive orange lemon: broadLeafWeeds annualGrasses
  Kvekarol EC     | HERBICIDE              | Cycloxydim 100 g/L                                | 1      | 2.5 l      | 56 | 1  | potato rapeseed sunflower onion carrot strawberry: annualGrasses couchGrass
  Gramivax OD     | HERBICIDE              | Pinoxaden 50 g/L                                  | 1      | 0.9 l      | 60 | 1  | wheat barley rye: annualGrasses
  Kornflor SG     | HERBICIDE              | Tribenuron-methyl 500 g/Kg                        | 2      | 0.03 kg    | 60 | 1  | wheat barley oats rye: broadLeafWeeds
  Tistelin M      | HERBICIDE              | MCPA 750 g/L                                      | 4      | 2 l        | 14 | 1  | wheat barley oats grassland: broadLeafWeeds
  Klopyran 600    | HERBICIDE              | Clopyralid 600 g/L                                | 4      | 0.2 l      | 90 | 1  | rapeseed cabbage strawberry maize grassland: broadLeafWeeds
  Maizolin OD     | HERBICIDE              | Nicosulfuron 40 g/L                               | 2      | 1 l        | 90 | 1  | maize: annualGrasses broadLeafWeeds couchGrass
  Propalin CS     | HERBICIDE              | Clomazone 360 g/L                                 | 13     | 0.25 l     | 90 | 1 | potato rapeseed carrot: broadLeafWeeds
  Metribal 600 SC | HERBICIDE              | Metribuzin 600 g/L                                | 5      | 0.6 l      | 42 | 2x14  | potato tomato carrot: broadLeafWeeds
  Ugrasan 400 SC  | HERBICIDE              | Pendimethalin 400 g/L                             | 3      | 3 l        | 60 | 1 | wheat barley onion carrot apple pear grape strawberry: broadLeafWeeds annualGrasses
  Fruktoset SG    | PLANT_GROWTH_REGULATOR | Metamitron 150 g/Kg                               | NC     | 1.5 kg     | 60 | 2x7   | apple pear: fruitThinning
  Benzylan 100    | PLANT_GROWTH_REGULATOR | 6-Benzyladenine 100 g/L                           | NC     | 1.2 l      | 80 | 1  | apple pear: fruitThinning
  Fallstopp SL    | PLANT_GROWTH_REGULATOR | 1-Naphthylacetic acid 85 g/L                      | NC     | 0.2 l      | 7  | 2x7   | apple pear
  Halmfast 750    | PLANT_GROWTH_REGULATOR | Chlormequat 750 g/L                               | NC     | 1.25 l     | 42 | 1  | wheat oats rye: lodging
  Trinexol 250 EC | PLANT_GROWTH_REGULATOR | Trinexapac-ethyl 250 g/L                          | NC     | 0.4 l      | 42 | 1  | wheat barley oats rye: lodging
  Lagerfrisk SC   | POST_HARVEST           | Fludioxonil 230 g/L                               | 12     | 60 ml/hl   | 0  | 1 | apple pear orange lemon: greyMould
  Parafinol 830   | INSECTICIDE            | Paraffin oil 830 g/L                              | NC     | 15 l       | 0  | 2x14  | apple pear plum peach apricot almond olive orange lemon: spiderMites aphids
  Kalivan Soap    | INSECTICIDE            | Fatty acids, potassium salts 480 g/L              | NC     | 10 l       | 1  | 5x7   | strawberry raspberry blueberry blackcurrant tomato cucumber lettuce cabbage: aphids
  Boskara WG      | FUNGICIDE              | Boscalid 267 g/Kg + Pyraclostrobin 67 g/Kg        | 7, 11  | 0.75 kg    | 7  | 3x10  | almond apricot peach sweetCherry: leafSpot brownRot; grape carrot: powderyMildew
  Trikodal WP     | FUNGICIDE              | Trichoderma asperellum 20 g/Kg                    | BM02   | 1 kg       | 0  | 5x10  | strawberry tomato cucumber lettuce: greyMould
  Fluroxan 333 EC | HERBICIDE              | Fluroxypyr 333 g/L                                | 4      | 0.5 l      | 60 | 1  | wheat barley oats rye maize grassland: broadLeafWeeds
  Saatfest FS     | FUNGICIDE              | Fludioxonil 25 g/L                                | 12     | 0.3 l      | 0  | 1 | wheat barley oats rye: fusarium
  Confusol Spiral | OTHER                  | Codlemone 0.2 g/Kg                                | NC     | 500 pieces | 0  | 1 | apple pear plum: codlingMoth; grape: berryMoth
  Kaolan 95       | OTHER                  | Kaolin 950 g/Kg                                   | NC     | 30 kg      | 0  | 4x21  | olive: fruitFly; pear: aphids; grape: thrips
  Sufladust       | FUNGICIDE              | Sulfur 985 g/Kg                                   | M02    | 20 kg      | 5  | 5x10  | grape strawberry cucumber tomato sunflower: powderyMildew
  Colzamet SC     | HERBICIDE              | Metazachlor 500 g/L                               | 15     | 1.5 l      | 90 | 1 | rapeseed cabbage sunflower strawberry: broadLeafWeeds annualGrasses
  Rapsolid EC     | FUNGICIDE              | Metconazole 60 g/L                                | 3      | 1 l        | 56 | 2x21  | rapeseed: greyMould; wheat: fusarium yellowRust; barley: brownRust
  Festol Adjuvant | ADJUVANT               | Rapeseed oil 842 g/L                              | NC     | 1 l        | 0  | 6x7   | apple wheat potato maize: broadLeafWeeds
`);

const STYLES: Record<CatalogueCountry, LabelStyle> = {
  AT: 'crownHeight',
  AU: 'area',
  CA: 'area',
  CH: 'crownHeight',
  DE: 'crownHeight',
  ES: 'area',
  GB: 'area',
  IT: 'area',
  US: 'imperial',
};

const REMARKS: Partial<Record<ProductTypeEnum, string[]>> = {
  FUNGICIDE: ['Change to another group of active substances after two applications.'],
  HERBICIDE: ['Keep 5 m away from open water.', 'Do not spray in wind above 5 m/s.'],
  INSECTICIDE: ['Dangerous to bees: do not spray crops or weeds in flower.', 'Keep 10 m away from open water.'],
  NEMATICIDE: ['Work into the soil at once.'],
};

const MANUFACTURERS = ['Amberfield Crop Care', 'Nordvang Plantevern', 'Hollerbach Pflanzenschutz', 'Valdeoro Agro'];

/** The authorities publish on the first of each month. */
export const releaseDate = () => `${new Date().toISOString().slice(0, 7)}-01T12:00:00Z`;

const made = new Map<string, OfferedProduct[]>();

/** A country's official catalogue, its crops named as one of the crop catalogues has them. It is the same for everybody. */
export function officialProducts(country: CatalogueCountry, crops: LocationTypeEnum): OfferedProduct[] {
  const key = `${country} ${crops}`;
  const products = made.get(key) ?? PRODUCTS.map((line, index) => register(line, index, country, crops));
  made.set(key, products);
  return products;
}

function register(
  line: ProductLine,
  index: number,
  country: CatalogueCountry,
  crops: LocationTypeEnum,
): OfferedProduct {
  const id = `${country.toLowerCase()}-${index + 1}`;
  const registrationNumber = `${country}-${4100 + 7 * index}`;
  const licenseExpirationDate = `${new Date().getUTCFullYear() + 1 + (index % 6)}-10-31T00:00:00Z`;
  const uses = makeUses(line, {
    style: STYLES[country],
    categoryId: (crop) => categoryId(crops, crop),
    causeId: (cause) => officialCauseId(country, cause),
  });
  return {
    id,
    name: line.name,
    // Spain's registry knows one type for all that protects plants.
    type: country === 'ES' ? 'OTHER' : line.type,
    ingredients: line.ingredients,
    productSpec: {
      registrationNumber,
      licenseExpirationDate,
      fracNumber: line.fracNumber,
      manufacturerName: MANUFACTURERS[index % MANUFACTURERS.length],
      reEntryInterval: line.type === 'NEMATICIDE' ? 7 : 1 + (index % 2),
      treatmentTime: line.type === 'INSECTICIDE' ? 'NIGHT' : 'ANY',
      ghsSignalWord: index % 5 ? 'WARNING' : 'DANGER',
      governmentRemarks: 'For professional users only.',
    },
    governmentProductSpec: { governmentProductId: id, country, governmentReleaseDate: releaseDate() },
    treatments: uses.map((use, number) => ({
      ...use,
      id: `${id}-${number + 1}`,
      governmentTreatmentId: `${id}-${number + 1}`,
      registrationNumber: `${registrationNumber}/${number + 1}`,
      licenseExpirationDate,
      areaOfApplication: line.type === 'POST_HARVEST' ? 'Storage' : 'Open field',
      cultivationType: 'Professional',
      regulations: REMARKS[line.type],
    })),
  };
}
