import type { CauseTypeEnum } from '../schema/types';
import { readTable } from '../tables';

/** The countries that have an official catalogue, and the column of the table below that their names stand in. */
const NAMES_OF_COUNTRY = { AT: 1, AU: 0, CA: 0, CH: 1, DE: 1, ES: 2, GB: 0, IT: 0, US: 0 };

export type CatalogueCountry = keyof typeof NAMES_OF_COUNTRY;
export const CATALOGUE_COUNTRIES = Object.keys(NAMES_OF_COUNTRY) as CatalogueCountry[];

// Key, type, scientific name, names in English, German and Spanish.
const TABLE = `
  appleScab             | DISEASE  | Venturia inaequalis       | Apple scab / Apfelschorf / Moteado del manzano
  powderyMildew         | DISEASE  | Erysiphaceae              | Powdery mildew / Echter Mehltau / Oídio
  downyMildew           | DISEASE  | Peronosporaceae           | Downy mildew / Falscher Mehltau / Mildiu
  greyMould             | DISEASE  | Botrytis cinerea          | Grey mould / Grauschimmel / Podredumbre gris
  brownRot              | DISEASE  | Monilinia                 | Brown rot / Monilia-Fruchtfäule / Monilia
  fireBlight            | DISEASE  | Erwinia amylovora         | Fire blight / Feuerbrand / Fuego bacteriano
  lateBlight            | DISEASE  | Phytophthora infestans    | Late blight / Kraut- und Knollenfäule / Mildiu de la patata
  earlyBlight           | DISEASE  | Alternaria solani         | Early blight / Dürrfleckenkrankheit / Alternariosis
  septoria              | DISEASE  | Zymoseptoria tritici      | Septoria leaf blotch / Septoria-Blattdürre / Septoriosis
  yellowRust            | DISEASE  | Puccinia striiformis      | Yellow rust / Gelbrost / Roya amarilla
  brownRust             | DISEASE  | Puccinia triticina        | Brown rust / Braunrost / Roya parda
  fusarium              | DISEASE  | Fusarium                  | Fusarium head blight / Ährenfusariose / Fusariosis de la espiga
  sclerotinia           | DISEASE  | Sclerotinia sclerotiorum  | Sclerotinia stem rot / Weißstängeligkeit / Esclerotinia
  leafSpot              | DISEASE  |                           | Leaf spot / Blattflecken / Manchas foliares
  leafCurl              | DISEASE  | Taphrina deformans        | Peach leaf curl / Kräuselkrankheit / Abolladura
  anthracnose           | DISEASE  | Colletotrichum            | Anthracnose / Anthraknose / Antracnosis
  blackRot              | DISEASE  | Phyllosticta ampelicida   | Black rot / Schwarzfäule / Podredumbre negra
  aphids                | PEST     | Aphididae                 | Aphids / Blattläuse / Pulgones
  codlingMoth           | PEST     | Cydia pomonella           | Codling moth / Apfelwickler / Carpocapsa
  spiderMites           | PEST     | Tetranychidae             | Spider mites / Spinnmilben / Araña roja
  thrips                | PEST     | Thysanoptera              | Thrips / Thripse / Trips
  whitefly              | PEST     | Aleyrodidae               | Whitefly / Weiße Fliege / Mosca blanca
  woollyAphid           | PEST     | Eriosoma lanigerum        | Woolly apple aphid / Blutlaus / Pulgón lanígero
  psylla                | PEST     | Cacopsylla                | Psyllids / Blattsauger / Psilas
  fruitFly              | PEST     | Tephritidae               | Fruit flies / Fruchtfliegen / Moscas de la fruta
  berryMoth             | PEST     | Lobesia botrana           | Grapevine moth / Bekreuzter Traubenwickler / Polilla del racimo
  spottedWingDrosophila | PEST     | Drosophila suzukii        | Spotted wing drosophila / Kirschessigfliege / Drosophila de alas manchadas
  coloradoBeetle        | PEST     | Leptinotarsa decemlineata | Colorado potato beetle / Kartoffelkäfer / Escarabajo de la patata
  pollenBeetle          | PEST     | Brassicogethes aeneus     | Pollen beetle / Rapsglanzkäfer / Meligetes de la colza
  wireworms             | PEST     | Agriotes                  | Wireworms / Drahtwürmer / Gusanos de alambre
  slugs                 | PEST     | Gastropoda                | Slugs / Schnecken / Babosas
  scaleInsects          | PEST     | Coccoidea                 | Scale insects / Schildläuse / Cochinillas
  weevils               | PEST     | Curculionidae             | Weevils / Rüsselkäfer / Gorgojos
  nematodes             | PEST     | Nematoda                  | Nematodes / Nematoden / Nematodos
  annualGrasses         | WEEDS    | Poaceae                   | Annual grasses / Einjährige Ungräser / Gramíneas anuales
  broadLeafWeeds        | WEEDS    | Dicotyledoneae            | Broad-leaved weeds / Zweikeimblättrige Unkräuter / Dicotiledóneas
  couchGrass            | WEEDS    | Elymus repens             | Couch grass / Gemeine Quecke / Grama
  fruitThinning         | THINNING |                           | Fruit thinning / Fruchtausdünnung / Aclareo de frutos
  lodging               | OTHER    |                           | Lodging / Lagerneigung / Encamado
  storageRot            | OTHER    |                           | Storage rot / Lagerfäule / Podredumbre de conservación
`;

const ENTRIES = readTable(TABLE).map(([key, type, description, names]) => ({
  key,
  type: type as CauseTypeEnum,
  description,
  names: names.split(' / '),
}));

export interface OfficialCause {
  id: string;
  country: CatalogueCountry;
  name: string;
  type: CauseTypeEnum;
  description: string;
}

/** Each country has entries of its own, also where two use the same words. */
export const officialCauseId = (country: CatalogueCountry, key: string) => `official-${country}-${key}`;

/** The causes of all official catalogues. They are the same for everybody and never change. */
export const OFFICIAL_CAUSES = new Map<string, OfficialCause>(
  CATALOGUE_COUNTRIES.flatMap((country) =>
    ENTRIES.map(({ key, type, description, names }) => {
      const id = officialCauseId(country, key);
      return [id, { id, country, name: names[NAMES_OF_COUNTRY[country]], type, description }];
    }),
  ),
);
