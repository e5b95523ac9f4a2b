import { addYears } from 'date-fns/addYears';
import { subDays } from 'date-fns/subDays';
import type * as Api from '@/core/graphql/api';
import { dayFromApiFormat, dayToApiFormat } from '@/lib/dates';
import { chooseCurrency, getCurrency, isLeftOut, sum } from './money';

export type ProfitMonth = {
  /** Its first day */
  month: string;
  revenue: number;
  /** Hours and products */
  cost: number;
  /** Since the season began */
  profit: number;
};

/** A year from the first of the season's months on */
export function getProfitDays([first]: readonly string[]) {
  return { dateFrom: first, dateTo: dayToApiFormat(subDays(addYears(dayFromApiFormat(first), 1), 1)) };
}

type Profit = {
  currency: string | null;
  /** None when nothing was earned or spent */
  months: ProfitMonth[];
  totals: Omit<ProfitMonth, 'month'>;
  hasOtherCurrency: boolean;
};

/** The months of a season, in one currency */
export function getMonths(
  { sales, products: { productsCosts }, workLogs: { workLogsCosts } }: Api.GetFieldProfitabilityQuery,
  seasonMonths: readonly string[],
  ownCurrency: string | null,
): Profit {
  const lists = [sales, productsCosts, workLogsCosts];
  const currency = chooseCurrency(lists, ownCurrency);
  const isMeant = (month: string) => (entry: { month?: string | null; currency: string | null }) =>
    entry.month === month && getCurrency(entry, ownCurrency) === currency;
  let profit = 0;
  const months = seasonMonths.map((month) => {
    const revenue = sum(sales.filter(isMeant(month)).map(({ totalRevenue }) => totalRevenue ?? 0));
    const cost = sum([...productsCosts, ...workLogsCosts].filter(isMeant(month)).map(({ totalCost }) => totalCost));
    profit += revenue - cost;
    return { month, revenue, cost, profit };
  });
  const totals = {
    revenue: sum(months.map(({ revenue }) => revenue)),
    cost: sum(months.map(({ cost }) => cost)),
    profit,
  };
  const hasOtherCurrency = isLeftOut(lists, currency, ownCurrency);
  return { currency, totals, hasOtherCurrency, months: lists.some(({ length }) => length > 0) ? months : [] };
}
