import type { Context } from '../../context';
import { dayAt } from '../../days';
import type { Store, Stored } from '../../store/store';
import { farmOf, type FarmRecord } from '../farms';
import { findAnyField } from '../fields/fields';
import { ACCOUNTS } from '../people/accounts';
import { PRODUCTS } from '../products/records';
import { tableOfInventory } from './inventory';
import type { AskedReport, ReportRequestRecord } from './records';
import type { Report, Table } from './table';
import { textsIn, type Texts, unitNamesIn } from './texts';
import { tableOfWork } from './work';
import { tablesOfYield } from './yield';

/** The report that somebody has asked for, in his language */
export function composeReport(store: Store, { farmId, accountId, report }: ReportRequestRecord): Report {
  const context: Context = { store, callerId: accountId, origin: '' };
  const farm = farmOf(context, farmId);
  const { locale } = store.get(ACCOUNTS, accountId) ?? {};
  const texts = textsIn(locale);
  return {
    title: texts(report.type),
    head: headOf(store, farm, report, texts),
    tables: tablesOf(context, farm, report, texts, locale),
    nothing: texts('nothing'),
    page: texts('page'),
    isMonthFirst: farm.areaUnit === 'ACRES',
    decimalMark: texts('decimalMark'),
    unitNames: unitNamesIn(locale),
  };
}

function tablesOf(
  context: Context,
  farm: Stored<FarmRecord>,
  { type, input }: AskedReport,
  texts: Texts,
  locale: string | null | undefined,
): Table[] {
  switch (type) {
    case 'YIELD':
      return tablesOfYield(context.store, farm, input, texts, locale);
    case 'PRODUCT_INVENTORY':
      return [tableOfInventory(context.store, farm, input, texts, locale)];
    default:
      return [tableOfWork(context, farm, type, input, texts, locale)];
  }
}

function headOf(store: Store, farm: Stored<FarmRecord>, report: AskedReport, texts: Texts): Report['head'] {
  const { input } = report;
  const place = [farm.zip, farm.city].filter(Boolean).join(' ');
  const ofFarm = (record: { farmId?: string; name: string } | undefined) =>
    record?.farmId === farm.id ? record.name : undefined;
  const listed = (names: (string | number | undefined)[] | null | undefined, all: string) =>
    names?.filter(Boolean).join(', ') || texts(all);
  return [
    [texts('farm'), farm.name],
    [texts('businessName'), farm.businessName],
    [texts('address'), [farm.address, place].filter(Boolean).join(', ')],
    [texts('orgNumber'), farm.orgNumber],
    [texts('begin'), { at: dayAt(farm.timeZone, input.dateFrom) }],
    [texts('end'), { at: dayAt(farm.timeZone, input.dateTo) }],
    report.type === 'PRODUCT_INVENTORY'
      ? [
          texts('products'),
          listed(
            report.input.products?.map((id) => ofFarm(store.get(PRODUCTS, id))),
            'allProducts',
          ),
        ]
      : [
          texts('fields'),
          listed(
            report.input.fields?.map((id) => ofFarm(findAnyField(store, id))),
            'allFields',
          ),
        ],
    ...(report.type === 'YIELD'
      ? ([
          [texts('varieties'), listed(report.input.varieties, 'allVarieties')],
          [texts('quality'), listed(report.input.quality?.toSorted(), 'allVarieties')],
        ] satisfies Report['head'])
      : []),
    [texts('writtenOn'), { at: dayAt(farm.timeZone) }],
  ];
}
