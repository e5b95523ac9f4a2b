import type {
  FertilizerElementEnum,
  PlantMilestoneTypeEnum,
  ProductTreatmentInput,
  ProductTypeEnum,
  ProductUnitEnum,
} from '../../schema/types';
import { CROPS } from '../fields/crops';

export type ProductLine = ReturnType<typeof readLine>;
type Measure = keyof Rates;

/**
 * Reads products from a table. Its columns: name; type; what it consists of; group by which resistance is managed; rate;
 * days to wait until the harvest; how often in a season, and how many days apart; crops, and what the product is used
 * against there.
 */
export const readProductTable = (table: string) => table.trim().split('\n').map(readLine);

function readLine(line: string) {
  const [name, type, contents, fracNumber, rate, waitingDays, applications, uses] = line
    .split('|')
    .map((cell) => cell.trim());
  const [amount, measure] = rate.split(' ');
  const [times = 0, interval] = applications.split('x').map(Number);
  return {
    name,
    type: type as ProductTypeEnum,
    ingredients: contents ? contents.split(' + ').map((text) => readIngredient(text, type === 'FERTILIZER')) : [],
    fracNumber,
    amount: Number(amount),
    measure: measure as Measure,
    withholdingPeriod: waitingDays ? Number(waitingDays) : undefined,
    times: times || undefined,
    interval,
    uses: uses.split('; ').flatMap((use) => {
      const [crops, causes = []] = use.split(': ').map((words) => words.split(' '));
      return crops.map((crop) => ({ crop, causes }));
    }),
  };
}

/** "Sulfur 800 g/Kg" is an active substance, and so is "MCPA 750 g/L"; "NITROGEN 270 g/Kg" of a fertilizer a nutrient. */
function readIngredient(text: string, isFertilizer: boolean) {
  const [, name, amount, unit] = /^(.*) ([\d.]+) (\S+)$/.exec(text)!;
  const isNutrient = isFertilizer && name === name.toUpperCase();
  return {
    ...(isNutrient ? { fertilizerElement: name as FertilizerElementEnum } : { name }),
    amount: Number(amount),
    unit,
    active: !isNutrient,
  };
}

type Rates = Record<'kg' | 'l' | 'pieces' | 'ml/hl', { unit: ProductUnitEnum; factor: number }>;

const METRIC: Rates = {
  kg: { unit: 'KILOGRAM_PER_HECTARE', factor: 1 },
  l: { unit: 'LITER_PER_HECTARE', factor: 1 },
  pieces: { unit: 'PIECES_PER_HECTARE', factor: 1 },
  'ml/hl': { unit: 'MILLILITER_PER_100_LITER', factor: 1 },
};

const IMPERIAL: Rates = {
  kg: { unit: 'POUND_PER_ACRE', factor: 0.892 },
  l: { unit: 'FLUID_OUNCE_PER_ACRE', factor: 13.68 },
  pieces: { unit: 'PIECES_PER_ACRE', factor: 0.405 },
  'ml/hl': { unit: 'FLUID_OUNCE_PER_ACRE', factor: 0.0547 }, // no rate goes by water there: with 400 litres a hectare
};

/** The rate of the table is meant for trees of three metres. */
const BY_CROWN_HEIGHT: Rates = {
  ...METRIC,
  kg: { unit: 'KILOGRAM_PER_HECTARE_AND_METER_CROWN_HEIGHT', factor: 1 / 3 },
  l: { unit: 'LITER_PER_HECTARE_AND_METER_CROWN_HEIGHT', factor: 1 / 3 },
};

/** How a country's labels give rates: for an area, for trees by their height too, or in pounds and gallons. */
const LABEL_STYLES = {
  area: { rates: METRIC, treeRates: METRIC, water: { unit: 'LITER_PER_HECTARE', factor: 1 } },
  crownHeight: { rates: METRIC, treeRates: BY_CROWN_HEIGHT, water: { unit: 'LITER_PER_HECTARE', factor: 1 } },
  imperial: { rates: IMPERIAL, treeRates: IMPERIAL, water: { unit: 'GALLON_PER_ACRE', factor: 0.107 } },
} as const;

export type LabelStyle = keyof typeof LABEL_STYLES;

const TREES = new Set(CROPS.filter(({ group }) => /^(Pome|Stone) fruit$/.test(group)).map(({ key }) => key));

const STAGES: PlantMilestoneTypeEnum[] = [
  'HIBERNATION_START',
  'GROWTH_START',
  'BUDBURST',
  'LEAF_OUT',
  'FLOWERING',
  'FRUIT_RIPENING',
  'LEAF_COLORATION',
  'LEAF_FALL',
];

/** From which stage on, and until which, products of a type are used. */
const SEASONS: Partial<Record<ProductTypeEnum, [from: PlantMilestoneTypeEnum, to: PlantMilestoneTypeEnum]>> = {
  FUNGICIDE: ['BUDBURST', 'FRUIT_RIPENING'],
  HERBICIDE: ['GROWTH_START', 'LEAF_OUT'],
  INSECTICIDE: ['LEAF_OUT', 'FRUIT_RIPENING'],
  PLANT_GROWTH_REGULATOR: ['FLOWERING', 'FRUIT_RIPENING'],
};

export interface Surroundings {
  style: LabelStyle;
  categoryId: (crop: string) => string;
  causeId: (cause: string) => string;
}

/** The uses that a line of the table stands for, one for each crop, with all that a label says about them. */
export function makeUses(line: ProductLine, { style, categoryId, causeId }: Surroundings): ProductTreatmentInput[] {
  const { rates, treeRates, water } = LABEL_STYLES[style];
  const { times, measure } = line;
  const most = convert(line.amount, rates[measure]);
  const [from, to] = SEASONS[line.type] ?? [];

  return line.uses.map(({ crop, causes }) => {
    const isTree = TREES.has(crop);
    const [waterMin, waterMax] = isTree ? [400, 1000] : [200, 400];
    const rate = (isTree ? treeRates : rates)[measure];
    return {
      categoryId: categoryId(crop),
      causeIds: causes.map(causeId),
      amount: convert(line.amount, rate),
      unit: rate.unit,
      ...(line.type !== 'FERTILIZER' && {
        waterMin: convert(waterMin, water),
        waterMax: convert(waterMax, water),
        waterUnit: water.unit,
      }),
      withholdingPeriod: line.withholdingPeriod,
      applicationInterval: line.interval,
      maxApplicationsVegetation: times,
      maxApplicationsCategory: times,
      maxApplicationsCause: times && Math.ceil(times / 2),
      ...(times &&
        measure !== 'ml/hl' && {
          maxVolume: most,
          maxVolumeUnit: rates[measure].unit,
          maxVolumePerSeason: convert(most * times),
          maxVolumePerSeasonUnit: rates[measure].unit,
        }),
      plantMilestones: from && STAGES.slice(STAGES.indexOf(from), STAGES.indexOf(to!) + 1),
    };
  });
}

/** To three digits, as labels give amounts. */
const convert = (amount: number, { factor } = { factor: 1 }) => Number((amount * factor).toPrecision(3));
