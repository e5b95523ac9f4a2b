import { perAreaUnit } from '@/core/currentFarm/area';
import type * as Api from '@/core/graphql/api';
import { AreaUnitEnum } from '@/core/schema/enums';
import { chooseCurrency, getCurrency, sum } from './money';

/** This season, and the one before it */
type TwoSeasons = [current: number, previous: number];

export type FieldCost = {
  currency: string | null;
  /** Of this season, hours and products */
  total: number;
  /** The same for one hectare or acre; 0 without an area */
  totalPerArea: number;
  /** Whether anything was spent in either season */
  hasData: boolean;
  hours: TwoSeasons;
  products: TwoSeasons;
  hoursPerArea: TwoSeasons;
  productsPerArea: TwoSeasons;
};

type Farm = { isImperialUnitSystem: boolean; currency: string | null };

/** Whole amounts in one currency */
export function getFieldCost(
  answer: Api.GetAggregatedFieldCostQuery | undefined,
  areaSize: number,
  { isImperialUnitSystem, currency: own }: Farm,
): FieldCost {
  const hours = [answer?.currentSeasonHours.workLogsCosts ?? [], answer?.previousSeasonHours.workLogsCosts ?? []];
  const products = [
    answer?.currentSeasonProducts.productsCosts ?? [],
    answer?.previousSeasonProducts.productsCosts ?? [],
  ];
  const currency = chooseCurrency([...hours, ...products], own);
  const sums = [hours, products].map((seasons) =>
    seasons.map((entries) =>
      sum(entries.flatMap((entry) => (getCurrency(entry, own) === currency ? entry.totalCost : []))),
    ),
  );
  const unit = isImperialUnitSystem ? AreaUnitEnum.Acres : AreaUnitEnum.Hectares;
  const toArea = (amount: number) => Math.round(perAreaUnit(amount, areaSize, unit) ?? 0);
  const total = Math.round(sums[0][0] + sums[1][0]);
  const [[roundedHours, roundedProducts], [hoursPerArea, productsPerArea]] = [Math.round, toArea].map((write) =>
    sums.map((seasons) => seasons.map(write) as TwoSeasons),
  );
  return {
    currency,
    total,
    totalPerArea: toArea(total),
    hasData: sums.flat().some((amount) => amount > 0),
    hours: roundedHours,
    products: roundedProducts,
    hoursPerArea,
    productsPerArea,
  };
}
