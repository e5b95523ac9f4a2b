import type * as Api from '@/core/graphql/api';
import type { HarvestCountingUnitEnum, HarvestUnitEnum } from '@/core/schema/enums';
import { getCountingMode, getHarvestBox } from '@/farm/harvests/amounts';
import type { Box } from '@/farm/harvests/boxes/data';
import type { HarvestBox } from '@/farm/harvests/boxes/logic';
import type { FullHarvest } from '@/farm/harvests/data';
import { NOBODY, restoreChoice, type WorkerChoice } from '@/farm/teams/choice';
import { makePointInput, type Point } from '@/lib/geometry';
import { inputToNumber } from '@/lib/numbers';
import { mapNames } from '@/lib/records';
import { isComplete } from '@/ui/forms/record/form';

/** What the form knows of a field */
export type HarvestField = {
  id: string;
  name?: string | null;
  varieties?: readonly HarvestVariety[] | null;
  /** What may have grown there on the day of the harvest, and has gone since */
  formerVarieties?: readonly HarvestVariety[];
};

type HarvestVariety = { name: string; varietyCategory: { id: string }; sowDate?: string | null };

export type HarvestDraft = {
  /** "2027-09-03" */
  date: string;
  fields: readonly HarvestField[];
  variety: string | undefined;
  countingUnit: HarvestCountingUnitEnum;
  /** One that holds nothing is none. */
  box: HarvestBox;
  // Numbers as they were typed
  boxCount: string;
  pieces: string;
  weight: { text: string; unit: HarvestUnitEnum };
  /** 1 to 5; 0 where a stored harvest has none */
  quality: number | undefined;
  comment: string;
  point: Point | null;
  workers: WorkerChoice;
};

// ---------------------------------------------------------------- varieties

/** Barley of August is often written down once wheat is sown: what was there on that day comes first. */
const getVarieties = ({ formerVarieties = [], varieties }: HarvestField) => [...formerVarieties, ...(varieties ?? [])];

/** What grows on all of these fields: only that can be one harvest. */
export function getCommonVarieties(fields: readonly HarvestField[]): string[] {
  const names = new Set(fields.flatMap(getVarieties).map(({ name }) => name));
  return [...names].filter((name) => fields.every((field) => getVarieties(field).some((one) => one.name === name)));
}

const getCategoryId = ({ fields, variety }: Pick<HarvestDraft, 'fields' | 'variety'>): string | undefined =>
  fields.flatMap(getVarieties).find(({ name }) => name === variety)?.varietyCategory.id;

/** On the day itself, too: what is harvested then has made room for the seed. */
const isSownSince = (day: string, { sowDate }: HarvestVariety) => !!sowDate && sowDate.slice(0, 10) >= day;

/** The fields on which something has been sown since that day */
export const findResown = (fields: readonly HarvestField[], day: string): HarvestField[] =>
  fields.filter(({ varieties }) => varieties?.some((one) => isSownSince(day, one)));

/** `crops` are all that was ever sown on a field, by its id. */
export function withFormerVarieties(
  fields: readonly HarvestField[],
  day: string,
  crops: Readonly<Record<string, readonly HarvestVariety[] | undefined>> = {},
): readonly HarvestField[] {
  const resown = findResown(fields, day);
  return fields.map((field) => {
    const sown = resown.includes(field) ? (crops[field.id] ?? []) : [];
    /** What still grows beside the seed was there that day. The rest may have gone long before. */
    const standing = field.varieties?.filter((one) => !isSownSince(day, one)).map(({ name }) => name) ?? [];
    const stands = ({ name }: HarvestVariety) => Number(standing.includes(name));
    const formerVarieties = sown
      .filter((one) => !isSownSince(day, one))
      .sort((a, b) => stands(b) - stands(a) || (b.sowDate ?? '').localeCompare(a.sowDate ?? ''));
    return formerVarieties.length || field.formerVarieties ? { ...field, formerVarieties } : field;
  });
}

// ---------------------------------------------------------------- what is sent

/** That nothing was picked is an answer, too. */
export function findMissing({ countingUnit, box, boxCount, pieces, weight, variety, quality }: HarvestDraft) {
  const { countInBoxes, countInPieces } = getCountingMode(countingUnit);
  const amount = countInBoxes ? boxCount : countInPieces ? pieces : weight.text;
  return {
    variety: !variety,
    box: countInBoxes && !box.size,
    amount: !amount.trim(),
    quality: quality === undefined,
  };
}

/** The amount in its counting unit */
function countHarvest({ countingUnit, box, boxCount, pieces, weight }: HarvestDraft) {
  const { countInBoxes, countInPieces } = getCountingMode(countingUnit);
  if (countInBoxes) return { countingUnit, boxData: { count: inputToNumber(boxCount), ...box } };
  if (countInPieces) return { countingUnit, pieceData: { count: inputToNumber(pieces, true) } };
  return { countingUnit, weightData: { weight: inputToNumber(weight.text), unit: weight.unit } };
}

/** What both the new and the corrected harvest tell */
function describeHarvest(draft: HarvestDraft) {
  const { quality, comment, point, workers } = draft;
  if (!isComplete(findMissing(draft))) return null;
  const { teamIds, teamMemberIds, teamLeadIds } = workers;
  const people = { teamIds, teamMemberIds, teamLeadIds };
  return { ...countHarvest(draft), ...people, quality: quality!, comment, pointInput: point && makePointInput(point) };
}

/** Null as long as something is missing: then it can't be saved. */
export function makeHarvestInput(draft: HarvestDraft, imageIds: string[], jobId?: string): Api.HarvestInput | null {
  const { date, fields, variety } = draft;
  const categoryId = getCategoryId(draft);
  const details = describeHarvest(draft);
  if (!categoryId || !variety || !details) return null;
  const fieldIds = fields.map(({ id }) => id);
  return { ...details, date, fieldIds, categoryId, variety, imageIds, ...(jobId && { jobId }) };
}

/** Day, crop and variety stay those of the harvest, whatever grows on its fields by now. */
export function makeHarvestUpdate(
  draft: HarvestDraft,
  { date, varietyCategory, variety }: Pick<FullHarvest, 'date' | 'varietyCategory' | 'variety'>,
  imageIds: string[],
): Api.HarvestUpdateInput | null {
  const details = describeHarvest(draft);
  if (!details || !varietyCategory || !variety) return null;
  return { ...details, date, categoryId: varietyCategory.id, variety, imageIds };
}

// ---------------------------------------------------------------- a stored harvest in the form

const toText = (value: number | null | undefined) => String(value ?? '');
const getIds = (records: readonly { id: string }[] | null | undefined) => (records ?? []).map(({ id }) => id);

/** `boxes` are those of the farm: an old harvest may lack the size of its own. */
export function toHarvestDraft(
  harvest: FullHarvest,
  boxes: readonly Box[] | undefined,
  farmUnit: HarvestUnitEnum,
): HarvestDraft {
  const { date, fields, variety, countingUnit, boxData, pieceData, weightData, quality, comment, point } = harvest;
  return {
    date,
    fields: (fields ?? []).filter(({ geometry }) => geometry?.length),
    variety: variety ?? undefined,
    countingUnit: countingUnit ?? 'WEIGHT',
    box: getHarvestBox(harvest, boxes),
    boxCount: toText(boxData?.count),
    pieces: toText(pieceData?.count),
    weight: { text: toText(weightData?.weight), unit: weightData?.unit ?? farmUnit },
    quality: quality ?? 0,
    comment: comment ?? '',
    point: point ? makePointInput(point) : null,
    workers: restoreChoice({
      teamIds: getIds(harvest.teams),
      teamMemberIds: getIds(harvest.teamMembers),
      teamLeadIds: getIds(harvest.teamLeads),
    }),
  };
}

// ---------------------------------------------------------------- who picked it

/** People and teams that the list of workers can show */
type Offered = { teams: readonly { id: string; teamMembers: readonly { id: string }[] }[]; leadIds: readonly string[] };

/** A choice in the list of workers names only whom it shows: pickers who have left their team, and old teams, stay. */
export function keepUnseen(chosen: WorkerChoice, before: WorkerChoice, { teams, leadIds }: Offered): WorkerChoice {
  const seen: Record<keyof WorkerChoice, readonly string[]> = {
    teamIds: getIds(teams),
    teamMemberIds: teams.flatMap(({ teamMembers }) => getIds(teamMembers)),
    employeeIds: leadIds,
    teamLeadIds: leadIds,
  };
  return mapNames(Object.keys(NOBODY) as (keyof WorkerChoice)[], (name) => [
    ...new Set([...chosen[name], ...before[name].filter((id) => !seen[name].includes(id))]),
  ]) as WorkerChoice;
}
