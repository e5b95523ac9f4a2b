import type { CauseTypeEnum } from '../schema/types';

/** The countries that have an official catalogue, and the column of the table below that their names stand in. */
const NAMES_OF_COUNTRY = { AT: 1, AU: 0, CA: 0, CH: 1, DE: 1, ES: 2, GB: 0, IT: 0, US: 0 };

export type CatalogueCountry = keyof typeof NAMES_OF_COUNTRY;
export const CATALOGUE_COUNTRIES = Object.keys(NAMES_OF_COUNTRY) as CatalogueCountry[];

// Key, type, scientific name, names in English, German and Spanish.
const TABLE = `
  codlingMoth             | PEST      | Cydia pomonella            | Codling moth / Apfelwickler / Carpocapsa
  rosyAppleAphid          | PEST      | Dysaphis plantaginea       | Rosy apple aphid / Mehlige Apfelblattlaus / Pulgón ceniciento
  aphids                  | PEST      | Aphididae                  | Aphids / Blattläuse / Pulgones
  spiderMite              | PEST      | Tetranychus urticae        | Two-spotted spider mite / Gemeine Spinnmilbe / Araña roja
  thrips                  | PEST      | Thysanoptera               | Thrips / Thripse / Trips
  appleBlossomWeevil      | PEST      | Anthonomus pomorum         | Apple blossom weevil / Apfelblütenstecher / Antónomo del manzano
  strawberryBlossomWeevil | PEST      | Anthonomus rubi            | Strawberry blossom weevil / Erdbeerblütenstecher / Antónomo de la fresa
  spottedWingDrosophila   | PEST      | Drosophila suzukii         | Spotted wing drosophila / Kirschessigfliege / Drosophila de alas manchadas
  cherryFruitFly          | PEST      | Rhagoletis cerasi          | Cherry fruit fly / Kirschfruchtfliege / Mosca de la cereza
  plumFruitMoth           | PEST      | Grapholita funebrana       | Plum fruit moth / Pflaumenwickler / Polilla de la ciruela
  grapevineMoth           | PEST      | Lobesia botrana            | Grapevine moth / Bekreuzter Traubenwickler / Polilla del racimo
  oliveFruitFly           | PEST      | Bactrocera oleae           | Olive fruit fly / Olivenfruchtfliege / Mosca del olivo
  oliveMoth               | PEST      | Prays oleae                | Olive moth / Olivenmotte / Polilla del olivo
  coloradoBeetle          | PEST      | Leptinotarsa decemlineata  | Colorado potato beetle / Kartoffelkäfer / Escarabajo de la patata
  pollenBeetle            | PEST      | Brassicogethes aeneus      | Pollen beetle / Rapsglanzkäfer / Meligetes de la colza
  slugs                   | PEST      | Gastropoda                 | Slugs / Schnecken / Babosas
  wireworms               | PEST      | Agriotes                   | Wireworms / Drahtwürmer / Gusanos de alambre
  appleScab               | DISEASE   | Venturia inaequalis        | Apple scab / Apfelschorf / Moteado del manzano
  pearScab                | DISEASE   | Venturia pyrina            | Pear scab / Birnenschorf / Moteado del peral
  powderyMildew           | DISEASE   | Erysiphaceae               | Powdery mildew / Echter Mehltau / Oídio
  downyMildew             | DISEASE   | Peronosporaceae            | Downy mildew / Falscher Mehltau / Mildiu
  greyMould               | DISEASE   | Botrytis cinerea           | Grey mould / Grauschimmel / Podredumbre gris
  fireBlight              | DISEASE   | Erwinia amylovora          | Fire blight / Feuerbrand / Fuego bacteriano
  brownRot                | DISEASE   | Monilinia                  | Brown rot / Monilia-Fruchtfäule / Monilia
  shotHole                | DISEASE   | Wilsonomyces carpophilus   | Shot hole / Schrotschusskrankheit / Cribado
  lateBlight              | DISEASE   | Phytophthora infestans     | Late blight / Kraut- und Knollenfäule / Mildiu de la patata
  septoria                | DISEASE   | Zymoseptoria tritici       | Septoria leaf blotch / Septoria-Blattdürre / Septoriosis
  yellowRust              | DISEASE   | Puccinia striiformis       | Yellow rust / Gelbrost / Roya amarilla
  netBlotch               | DISEASE   | Pyrenophora teres          | Net blotch / Netzfleckenkrankheit / Mancha en red
  headBlight              | DISEASE   | Fusarium                   | Fusarium head blight / Ährenfusariose / Fusariosis de la espiga
  peacockSpot             | DISEASE   | Venturia oleaginea         | Olive peacock spot / Augenfleckenkrankheit / Repilo
  broadLeavedWeeds        | WEEDS     | Dicotyledoneae             | Broad-leaved weeds / Zweikeimblättrige Unkräuter / Dicotiledóneas
  grassWeeds              | WEEDS     | Poaceae                    | Grass weeds / Ungräser / Gramíneas
  couchGrass              | WEEDS     | Elymus repens              | Couch grass / Gemeine Quecke / Grama
  creepingThistle         | WEEDS     | Cirsium arvense            | Creeping thistle / Acker-Kratzdistel / Cardo cundidor
  fruitThinning           | THINNING  |                            | Fruit thinning / Fruchtausdünnung / Aclareo de frutos
  calciumDeficiency       | NUTRITION |                            | Calcium deficiency / Calciummangel / Carencia de calcio
  ironDeficiency          | NUTRITION |                            | Iron deficiency / Eisenmangel / Clorosis férrica
  lodging                 | OTHER     |                            | Lodging / Lagerneigung / Encamado
  preHarvestDrop          | OTHER     |                            | Pre-harvest fruit drop / Vorerntefruchtfall / Caída de frutos
`;

const ENTRIES = TABLE.trim()
  .split('\n')
  .map((line) => {
    const [key, type, description, names] = line.split('|').map((cell) => cell.trim());
    return { key, type: type as CauseTypeEnum, description, names: names.split(' / ') };
  });

export interface OfficialCause {
  id: string;
  country: CatalogueCountry;
  name: string;
  type: CauseTypeEnum;
  description: string;
}

/** Each country has entries of its own, also where two use the same words. */
export const officialCauseId = (country: CatalogueCountry, key: string) => `${country.toLowerCase()}-${key}`;

/** The causes of all official catalogues. They are the same for everybody and never change. */
export const OFFICIAL_CAUSES = new Map<string, OfficialCause>(
  CATALOGUE_COUNTRIES.flatMap((country) =>
    ENTRIES.map(({ key, type, description, names }) => {
      const id = officialCauseId(country, key);
      return [id, { id, country, name: names[NAMES_OF_COUNTRY[country]], type, description }];
    }),
  ),
);
