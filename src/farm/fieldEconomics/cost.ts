import { perAreaUnit } from '@/core/currentFarm/area';
import type * as Api from '@/core/graphql/api';
import { AreaUnitEnum } from '@/core/schema/enums';
import { chooseCurrency, getCurrency, isLeftOut, sum } from './money';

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
  /** Why more was spent than it says */
  isMissingHourPrice: boolean;
  isMissingProductPrice: boolean;
  hasOtherCurrency: boolean;
};

type Farm = { isImperialUnitSystem: boolean; currency: string | null };
type Entry = { totalCost: number; areaSize: number | null; currency: string | null };

/** Whole amounts in one currency */
export function getFieldCost(
  answer: Api.GetAggregatedFieldCostQuery,
  { isImperialUnitSystem, currency: own }: Farm,
): FieldCost {
  const work = [answer.currentSeasonHours, answer.previousSeasonHours];
  const used = [answer.currentSeasonProducts, answer.previousSeasonProducts];
  const hours = work.map(({ workLogsCosts }) => workLogsCosts);
  const products = used.map(({ productsCosts }) => productsCosts);
  const currency = chooseCurrency([...hours, ...products], own);
  const unit = isImperialUnitSystem ? AreaUnitEnum.Acres : AreaUnitEnum.Hectares;
  const add = (entries: readonly Entry[], getAmount: (entry: Entry) => number) =>
    Math.round(sum(entries.filter((entry) => getCurrency(entry, own) === currency).map(getAmount)));
  const whole = ({ totalCost }: Entry) => totalCost;
  const perArea = ({ totalCost, areaSize }: Entry) => perAreaUnit(totalCost, areaSize, unit) ?? 0;
  const current = [...hours[0], ...products[0]];
  const inSeasons = (seasons: readonly (readonly Entry[])[], getAmount: (entry: Entry) => number) =>
    seasons.map((entries) => add(entries, getAmount)) as TwoSeasons;
  return {
    currency,
    total: add(current, whole),
    totalPerArea: add(current, perArea),
    hasData: [...hours, ...products].flat().some(({ totalCost }) => totalCost > 0),
    hours: inSeasons(hours, whole),
    products: inSeasons(products, whole),
    hoursPerArea: inSeasons(hours, perArea),
    productsPerArea: inSeasons(products, perArea),
    isMissingHourPrice: work.some(({ missingPricePerHour }) => missingPricePerHour),
    isMissingProductPrice: used.some(({ missingProductPrice }) => missingProductPrice),
    hasOtherCurrency: isLeftOut([...hours, ...products], currency, own),
  };
}
