import type { HarvestCountingUnitEnum, HarvestUnitEnum } from '@/core/schema/enums';
import { getCountingMode, getHarvestBox } from '@/farm/harvests/amounts';
import type { Box } from '@/farm/harvests/boxes/data';
import { type HarvestBox, sortHarvestBoxes, toHarvestBox } from '@/farm/harvests/boxes/logic';
import type { Harvest } from '@/farm/harvests/data';
import { NOBODY } from '@/farm/teams/choice';
import { findResown, getCommonVarieties, type HarvestDraft, type HarvestField, withFormerVarieties } from './draft';
import type { LastHarvest } from './lastHarvest';

/** What is known when a harvest is registered. Most of it arrives while the form is open, in any order. */
export type Sources = {
  today: string;
  farmUnit: HarvestUnitEnum;
  /** Those of the field or job from which the form was opened; an empty list counts, too. */
  givenFields?: readonly HarvestField[];
  givenUnit?: HarvestCountingUnitEnum | null;
  isOfJob: boolean;
  /** The farm's fields that have an outline */
  farmFields: readonly HarvestField[];
  /** Where the user stands: null outside all fields, undefined while nobody knows */
  fieldHere: HarvestField | null | undefined;
  /** What was saved last on this phone */
  lastSaved: LastHarvest;
  /** What was registered last of today's harvests, by whomever. Only for a form that was opened without fields. */
  lastToday: Harvest | null | undefined;
  boxes: readonly Box[] | undefined;
  /** All that was ever sown on a field, where that may matter */
  crops?: Parameters<typeof withFormerVarieties>[2];
};

/** What the user has entered. Nothing that arrives later replaces it. */
export type Entered = Partial<HarvestDraft>;

function getStartingFields(sources: Sources): readonly HarvestField[] {
  const { givenFields, isOfJob, farmFields, fieldHere, lastSaved, lastToday } = sources;
  const find = (ids: readonly string[]) => farmFields.filter(({ id }) => ids.includes(id));
  if (givenFields) return givenFields;
  if (fieldHere) return [fieldHere];
  const saved = isOfJob || fieldHere === null ? find(lastSaved.fieldIds) : [];
  return saved.length > 0 ? saved : find((lastToday?.fields ?? []).map(({ id }) => id));
}

function getStartingBox({ boxes = [], lastSaved, lastToday, farmUnit }: Sources): HarvestBox {
  const saved = boxes.find(({ id }) => id === lastSaved.boxId);
  if (saved) return toHarvestBox(saved);
  const { countInBoxes } = getCountingMode(lastToday?.countingUnit);
  const ofToday = lastToday && countInBoxes ? getHarvestBox(lastToday, boxes) : undefined;
  if (ofToday?.size) return ofToday;
  const [first] = [...boxes].sort(sortHarvestBoxes);
  return first ? toHarvestBox(first) : { name: '', size: 0, unit: farmUnit };
}

/** The amount of today's last harvest stands in the form, to be corrected: it has some amount, and some quality. */
const atLeastOne = (value: number | null | undefined) => String(value || 1);

function getStartingValues(sources: Sources): HarvestDraft {
  const { today, givenUnit, lastToday, farmUnit } = sources;
  const { countInBoxes, countInPieces, countInWeight } = getCountingMode(lastToday?.countingUnit);
  return {
    date: today,
    fields: getStartingFields(sources),
    variety: undefined,
    countingUnit: givenUnit || lastToday?.countingUnit || 'BOXES',
    box: getStartingBox(sources),
    boxCount: countInBoxes ? atLeastOne(lastToday?.boxData?.count) : '',
    pieces: countInPieces ? atLeastOne(lastToday?.pieceData?.count) : '',
    weight: countInWeight
      ? { text: atLeastOne(lastToday?.weightData?.weight), unit: lastToday?.weightData?.unit ?? farmUnit }
      : { text: '', unit: farmUnit },
    quality: lastToday ? lastToday.quality || 1 : undefined,
    comment: '',
    point: null,
    workers: NOBODY,
  };
}

/** The form as it is shown: what was entered, and a starting value wherever nothing was. */
export function getShownValues(sources: Sources, entered: Entered): HarvestDraft {
  const draft = { ...getStartingValues(sources), ...entered };
  const shown = { ...draft, fields: withFormerVarieties(draft.fields, draft.date, sources.crops) };
  const common = getCommonVarieties(shown.fields);
  // None yet while it is being asked what grew there on that day: it would stay once an amount is typed.
  const isAsked = findResown(shown.fields, shown.date).some(({ id }) => !sources.crops?.[id]);
  const likely = isAsked ? [] : [sources.lastToday?.variety, sources.lastSaved.variety];
  const wanted = entered.variety ? [entered.variety] : likely;
  const chosen = wanted.find((name) => name && common.includes(name));
  return { ...shown, variety: chosen ?? (isAsked ? undefined : common[0]) };
}

/**
 * What somebody has in sight while he enters something else: 10 crates must not become 10 pallet boxes under his hands, nor
 * those of another field, nor those of another day overnight.
 */
const OF_AN_AMOUNT: (keyof HarvestDraft)[] = ['date', 'countingUnit', 'fields', 'variety', 'quality'];
const SEEN_WITH: Partial<Record<keyof HarvestDraft, (keyof HarvestDraft)[]>> = {
  variety: ['fields'],
  quality: ['fields', 'variety', 'boxCount', 'pieces', 'weight'],
  box: ['countingUnit'],
  boxCount: [...OF_AN_AMOUNT, 'box'],
  pieces: OF_AN_AMOUNT,
  weight: OF_AN_AMOUNT,
};

/** What says nothing yet may still be filled in. */
const isThere = ({ fields, box, weight, ...others }: HarvestDraft, name: keyof HarvestDraft): boolean =>
  Boolean({ ...others, fields: fields.length, box: box.size, weight: weight.text }[name]);

export function enterValues(entered: Entered, shown: HarvestDraft, changes: Entered): Entered {
  const names = new Set(Object.keys(changes) as (keyof HarvestDraft)[]);
  // A set goes on to what is added on the way.
  for (const name of names) for (const other of SEEN_WITH[name] ?? []) if (isThere(shown, other)) names.add(other);
  return { ...entered, ...Object.fromEntries([...names].map((name) => [name, shown[name]])), ...changes };
}
