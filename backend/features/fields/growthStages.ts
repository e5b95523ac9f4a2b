import { badInput } from '../../errors';
import type { JobBbchStageInput, Resolvers } from '../../schema/types';
import { inLanguage, readTable } from '../../tables';
import { callerOf } from '../people/accounts';
import { categoryOf } from './categories';

/** The languages of the demo farms. Who asks in another one gets English. */
const LANGUAGES = ['en', 'nb', 'de', 'es'];

/** Kinds of crops that grow in the same steps. */
const KINDS: Record<string, string> = {
  'Pome fruit': 'tree',
  'Stone fruit': 'tree',
  Nuts: 'tree',
  Olives: 'tree',
  Citrus: 'tree',
  Berries: 'berry',
  Vines: 'vine',
  Cereals: 'cereal',
  'Oil crops': 'oil',
  Vegetables: 'vegetable',
};

// BBCH code, the kinds of crops that have this stage, names.
const TABLE = `
  0  | tree vine berry     | Dormancy / Vinterhvile / Winterruhe / Reposo invernal
  3  | tree vine           | Buds swell / Knoppene sveller / Knospenschwellen / Yemas hinchadas
  7  | tree vine berry     | Buds burst / Knoppsprett / Knospenaufbruch / Apertura de yemas
  9  | cereal oil vegetable| Emergence / Oppspiring / Auflaufen / Emergencia
  10 | tree                | Green leaf tips / Grønne bladspisser / Grüne Blattspitzen / Puntas verdes de las hojas
  10 | oil vegetable       | Seed leaves unfolded / Frøblad utfoldet / Keimblätter entfaltet / Cotiledones desplegados
  11 | tree vine berry     | First leaf unfolded / Første blad utfoldet / Erstes Blatt entfaltet / Primera hoja desplegada
  13 | cereal vine berry   | Three leaves unfolded / Tre blad utfoldet / Drei Blätter entfaltet / Tres hojas desplegadas
  14 | oil vegetable       | Four leaves unfolded / Fire blad utfoldet / Vier Blätter entfaltet / Cuatro hojas desplegadas
  19 | oil vegetable       | Nine or more leaves unfolded / Ni eller flere blad utfoldet / Neun oder mehr Blätter entfaltet / Nueve o más hojas desplegadas
  21 | cereal              | First tiller / Første sideskudd / Erster Bestockungstrieb / Primer macollo
  25 | cereal              | Five tillers / Fem sideskudd / Fünf Bestockungstriebe / Cinco macollos
  29 | cereal              | End of tillering / Slutt på busking / Ende der Bestockung / Fin del macollamiento
  31 | tree                | Shoots begin to grow / Skuddveksten begynner / Beginn des Triebwachstums / Inicio del crecimiento de los brotes
  31 | cereal              | First node / Første leddknute / Erster Knoten / Primer nudo
  32 | cereal              | Second node / Andre leddknute / Zweiter Knoten / Segundo nudo
  37 | cereal              | Flag leaf just visible / Flaggbladet synlig / Erscheinen des Fahnenblattes / Hoja bandera visible
  39 | cereal              | Flag leaf unrolled / Flaggbladet utrullet / Fahnenblatt voll entwickelt / Hoja bandera desenrollada
  41 | vegetable           | What is harvested begins to form / Det som høstes begynner å dannes / Erntegut beginnt sich zu bilden / Empieza a formarse la parte cosechable
  45 | vegetable           | Half of the final size / Halv størrelse / Halbe endgültige Größe / Mitad del tamaño final
  49 | cereal              | First awns visible / Første snerp synlig / Grannenspitzen sichtbar / Primeras aristas visibles
  49 | vegetable           | Final size / Full størrelse / Endgültige Größe / Tamaño final
  51 | oil vegetable berry | Flower buds visible / Blomsterknopper synlige / Blütenknospen sichtbar / Botones florales visibles
  53 | vine                | Inflorescences visible / Blomsterstander synlige / Gescheine sichtbar / Inflorescencias visibles
  54 | tree                | Mouse-ear stage / Museøre / Mausohrstadium / Oreja de ratón
  55 | cereal              | Half of the ear has emerged / Halve akset synlig / Mitte des Ährenschiebens / Mitad de la espiga visible
  56 | tree                | Green bud / Grønn knopp / Grüne Knospe / Botón verde
  57 | tree                | Pink bud / Rød knopp / Rote Knospe / Botón rosa
  57 | vine                | Inflorescences fully developed / Blomsterstander ferdig utviklet / Gescheine voll entwickelt / Inflorescencias desarrolladas
  59 | tree berry          | Most flowers form a balloon / Ballongstadiet / Ballonstadium / Estadio de globo
  59 | cereal              | End of heading / Hele akset synlig / Ende des Ährenschiebens / Fin del espigado
  59 | oil                 | First petals visible / Første kronblad synlige / Erste Blütenblätter sichtbar / Primeros pétalos visibles
  61 | all                 | Beginning of flowering / Begynnende blomstring / Beginn der Blüte / Inicio de la floración
  65 | all                 | Full flowering / Full blomstring / Vollblüte / Plena floración
  69 | all                 | End of flowering / Avblomstret / Ende der Blüte / Fin de la floración
  71 | tree vine berry     | Fruit set / Fruktsetting / Fruchtansatz / Cuajado del fruto
  72 | tree                | Fruits of up to 20 mm / Frukt opptil 20 mm / Früchte bis 20 mm / Frutos de hasta 20 mm
  73 | cereal              | Early milk / Tidlig melkemodning / Frühe Milchreife / Grano lechoso temprano
  73 | vine                | Berries like groats / Bær som gryn / Schrotkorngröße / Bayas tamaño perdigón
  75 | tree berry          | Fruits of half their final size / Frukt i halv størrelse / Früchte halb ausgewachsen / Frutos a la mitad de su tamaño
  75 | cereal              | Medium milk / Melkemodning / Mittlere Milchreife / Grano lechoso
  75 | vine                | Berries like peas / Bær som erter / Erbsengröße / Bayas tamaño guisante
  77 | vine                | Berries begin to touch / Bærene berører hverandre / Beginn des Traubenschlusses / Las bayas empiezan a tocarse
  79 | oil                 | Nearly all pods have their final size / Nesten alle skulper ferdig utviklet / Fast alle Schoten ausgewachsen / Casi todas las vainas desarrolladas
  81 | tree vine berry oil | Beginning of ripening / Begynnende modning / Beginn der Reife / Inicio de la maduración
  85 | cereal              | Soft dough / Deigmodning / Teigreife / Grano pastoso
  85 | vine berry          | Berries soften and colour / Bærene mykner og får farge / Weichwerden und Färbung / Ablandamiento y envero
  87 | tree berry          | Ripe for picking / Plukkemoden / Pflückreife / Maduro para la recolección
  89 | cereal oil vine     | Fully ripe / Fullmoden / Vollreife / Madurez plena
  92 | vegetable           | Leaves turn yellow / Bladene gulner / Vergilben der Blätter / Las hojas amarillean
  93 | tree vine           | Leaves begin to fall / Bladfall begynner / Beginn des Blattfalls / Inicio de la caída de las hojas
  97 | tree vine berry     | All leaves have fallen / Bladfall avsluttet / Ende des Blattfalls / Fin de la caída de las hojas
`;

/** What the schema calls a BbchStage. */
interface GrowthStage {
  id: string;
  bbchCode: number;
  groupCode: number;
  names: string[];
}

const STAGES = readTable(TABLE).flatMap(([code, kinds, names]) => {
  const bbchCode = Number(code);
  return (kinds === 'all' ? [...new Set(Object.values(KINDS))] : kinds.split(' ')).map((kind) => ({
    id: `${kind}-${code}`,
    kind,
    bbchCode,
    groupCode: Math.floor(bbchCode / 10),
    names: names.split(' / '),
  }));
});

export const growthStageOf = (id: string): GrowthStage | undefined => STAGES.find((stage) => stage.id === id);

/** The growth stages of a crop, in order. Meadows have none. */
const stagesOf = (categoryId: string): GrowthStage[] =>
  STAGES.filter(({ kind }) => kind === KINDS[categoryOf(categoryId).categoryGroup ?? '']);

/** A job tells one stage of each crop. */
export function checkStages(stages: JobBbchStageInput[] | null | undefined): void {
  const categories = new Set(stages?.map(({ categoryId }) => categoryId));
  const isKnown = ({ categoryId, bbchStageId }: JobBbchStageInput) =>
    stagesOf(categoryId).some(({ id }) => id === bbchStageId);
  if (stages && (categories.size < stages.length || !stages.every(isKnown)))
    throw badInput('A job tells one growth stage of each crop');
}

export const growthStages: Resolvers = {
  Query: {
    bbchStages: (_, { categoryId }) => stagesOf(categoryId),
  },
  Job: {
    bbchStages: ({ bbchStages = [] }) =>
      bbchStages.flatMap(({ id, categoryId, bbchStageId }) => {
        const bbchStage = growthStageOf(bbchStageId);
        return bbchStage ? { id, category: categoryOf(categoryId), bbchStage } : [];
      }),
  },
  BbchStage: {
    name: ({ names }: GrowthStage, { locale }, context) =>
      inLanguage(names, LANGUAGES, locale ?? callerOf(context).locale),
  },
};
