import type * as Api from '@/core/graphql/api';
import { translatedToRealWorkType } from '../timesheets/workTypes';

/** How much of something a field had in one season: kilograms, or hours */
export type FieldSeason = {
  /** The first day on which there was any */
  firstDay: string;
  total: number;
  /** Square metres that the field had then */
  areaSize: number;
  /** Of the season with the most, 0 to 1 */
  ratio: number;
  parts: SeasonPart[];
};
/** A variety, or a kind of work */
type SeasonPart = {
  name: string;
  amount: number;
  /** Of the season, 0 to 1 */
  ratio: number;
};

const getRatio = (part: number, whole: number): number => (whole > 0 ? part / whole : 0);

function compareSeasons(seasons: readonly Omit<FieldSeason, 'ratio'>[]): FieldSeason[] {
  const most = Math.max(...seasons.map(({ total }) => total));
  return seasons.map((season) => ({ ...season, ratio: getRatio(season.total, most) }));
}

export const getYieldSeasons = (
  seasons: Api.GetFieldHarvestPerSeasonQuery['getFieldHarvestPerSeason'],
): FieldSeason[] =>
  compareSeasons(
    seasons.map(({ firstHarvestDate, totalAmount, areaSize, varieties }) => ({
      firstDay: firstHarvestDate,
      areaSize,
      total: totalAmount,
      parts: varieties.map(({ name, amount }) => ({ name, amount, ratio: getRatio(amount, totalAmount) })),
    })),
  );

type WorkAmount = { workType: string; amount: number };

/** Hours may be stored under the name that a kind of work has in any language. */
function mergeWorkTypes(amounts: readonly WorkAmount[]): WorkAmount[] {
  const sums = new Map<string, number>();
  for (const { workType, amount } of amounts) {
    const type = translatedToRealWorkType(workType);
    sums.set(type, (sums.get(type) ?? 0) + amount);
  }
  return [...sums].map(([workType, amount]) => ({ workType, amount }));
}

/** The latest season first. What rounds to no hour is left out. */
export const getHoursSeasons = (
  seasons: Api.GetFieldWorkLogHoursPerSeasonQuery['getFieldWorkHoursPerSeason'],
): FieldSeason[] =>
  compareSeasons(
    seasons
      .filter(({ totalAmount }) => Math.round(totalAmount) > 0)
      .map(({ firstWorkLogDate, totalAmount, areaSize, hoursPerWorkType }) => ({
        firstDay: firstWorkLogDate,
        areaSize,
        total: totalAmount,
        parts: mergeWorkTypes(hoursPerWorkType)
          .filter(({ amount }) => Math.round(amount) > 0)
          .map(({ workType, amount }) => ({ name: workType, amount, ratio: getRatio(amount, totalAmount) }))
          .sort((a, b) => b.amount - a.amount),
      }))
      .sort((a, b) => b.firstDay.localeCompare(a.firstDay)),
  );
