import type { HarvestReportInput } from '../../schema/types';
import { dayAt } from '../../days';
import { all, isAtLeast, isAtMost, isOneOf } from '../../store/search';
import type { Store, Stored } from '../../store/store';
import { namesIn } from '../../tables';
import type { FarmRecord } from '../farms';
import { categoryOf } from '../fields/categories';
import { cropName } from '../fields/crops';
import { findAnyField } from '../fields/fields';
import { batchesOf, shareOut } from '../harvests/batches';
import { HARVESTS, type HarvestBatchRecord, type HarvestRecord } from '../harvests/records';
import { convert } from '../stock/units';
import { tableOf, type Cell, type Table } from './table';
import type { Texts } from './texts';
import { amountIn } from './units';
import { writeNumber } from './write';

interface Line {
  harvest: Stored<HarvestRecord>;
  batch: HarvestBatchRecord;
  /** Of all that was counted, the part of this field */
  counted: Cell;
}

/** Best and worst: who asks for all of them also wants what nobody rated. */
const ALL_QUALITIES = 5;

function harvestsFor(store: Store, farm: Stored<FarmRecord>, input: HarvestReportInput): Stored<HarvestRecord>[] {
  const { dateFrom, dateTo, varieties, categoryIds, quality } = input;
  const isRated = quality?.length && new Set(quality).size < ALL_QUALITIES;
  const isMeant = all([
    isOneOf('farmId', [farm.id]),
    isAtLeast('date', dayAt(farm.timeZone, dateFrom)),
    isAtMost('date', dayAt(farm.timeZone, dateTo)),
    ...(varieties?.length ? [isOneOf('variety', varieties)] : []),
    ...(categoryIds?.length ? [isOneOf('categoryId', categoryIds)] : []),
    ...(isRated ? [isOneOf('quality', quality)] : []),
  ]);
  return store.search(HARVESTS, isMeant, ["data ->> 'date'", 'id']).map((id) => store.get(HARVESTS, id)!);
}

function linesOf(store: Store, harvest: Stored<HarvestRecord>, fieldIds: string[], decimalMark: string): Line[] {
  const { boxData, pieceData, weightData } = harvest;
  const batches = batchesOf(store, harvest.id);
  const total = boxData?.count ?? pieceData?.count ?? weightData?.weight ?? 0;
  const areas = batches.map(({ areaSize }) => areaSize);
  const parts = batches.length ? shareOut(total, areas, pieceData ? 1 : 1000) : [];
  const describe = (amount: number): Cell => {
    if (weightData) return amountIn(amount, weightData.unit);
    if (!boxData) return { amount };
    const size = amountIn(boxData.size, boxData.unit) as { amount: number; unit: string };
    return { amount, unit: `× ${writeNumber(size.amount, decimalMark)} ${size.unit}` };
  };
  return batches
    .map((batch, index) => ({ harvest, batch, counted: describe(parts[index]) }))
    .filter(({ batch }) => !fieldIds.length || fieldIds.includes(batch.fieldId));
}

/** A line for each harvest and field, and the sums of each variety */
export function tablesOfYield(
  store: Store,
  farm: Stored<FarmRecord>,
  input: HarvestReportInput,
  texts: Texts,
  locale: string | null | undefined,
): Table[] {
  const lines = harvestsFor(store, farm, input).flatMap((harvest) =>
    linesOf(store, harvest, input.fields ?? [], texts('decimalMark')),
  );
  const cropOf = ({ categoryId }: Pick<HarvestBatchRecord, 'categoryId'>) =>
    cropName(categoryOf(categoryId).names, locale);
  const weightOf = ({ totalVolume }: HarvestBatchRecord): Cell => {
    if (!totalVolume) return null;
    const unit = farm.areaUnit === 'ACRES' ? 'POUND' : 'KILOGRAM';
    return amountIn(convert(totalVolume, 'KILOGRAM', unit), unit);
  };
  const piecesOf = (pieces: number): Cell => (pieces ? { amount: pieces } : null);

  const sums = new Map<string, HarvestBatchRecord>();
  for (const { batch } of lines) {
    const key = JSON.stringify([batch.categoryId, batch.variety]);
    const held = sums.get(key) ?? { ...batch, totalVolume: 0, totalPieces: 0 };
    const totalVolume = held.totalVolume + batch.totalVolume;
    sums.set(key, { ...held, totalVolume, totalPieces: held.totalPieces + batch.totalPieces });
  }
  const compareNames = namesIn(locale);
  return [
    tableOf(lines, [
      { width: 10, parts: [[texts('day'), ({ harvest }) => ({ at: harvest.date })]] },
      {
        width: 20,
        parts: [[texts('field'), ({ batch }) => batch.fieldName ?? findAnyField(store, batch.fieldId)?.name]],
      },
      { width: 14, parts: [[texts('crop'), ({ batch }) => cropOf(batch)]] },
      { width: 16, parts: [[texts('variety'), ({ batch }) => batch.variety]] },
      { width: 8, parts: [[texts('quality'), ({ harvest: { quality } }) => (quality ? { amount: quality } : null)]] },
      { width: 14, parts: [[texts('counted'), ({ counted }) => counted]] },
      {
        width: 12,
        parts: [[texts('weight'), ({ batch }) => weightOf(batch)]],
      },
    ]),
    tableOf(
      [...sums.values()].toSorted((a, b) => compareNames(cropOf(a), cropOf(b)) || compareNames(a.variety, b.variety)),
      [
        { width: 14, parts: [[`${texts('total')}: ${texts('crop')}`, cropOf]] },
        { width: 16, parts: [[texts('variety'), ({ variety }) => variety]] },
        { width: 12, parts: [[texts('weight'), weightOf]] },
        { width: 12, parts: [[texts('pieces'), ({ totalPieces }) => piecesOf(totalPieces)]] },
      ],
    ),
  ];
}
