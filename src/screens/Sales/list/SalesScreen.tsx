import { useFilterBySeason, useSeasonLabelsInjector, useShownDay } from '@/core/currentFarm';
import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { type Sale, useAggregatedSalesQuery, useFirstSale, useSalesPaginated } from '@/farm/sales/data';
import { useIntl } from '@/i18n';
import { withSeasonLabels } from '@/ui/feedback/SeasonLabel';
import { useValues } from '@/ui/forms/useValues';
import { getDefaultCircleScheme, ScreenIntro } from '@/ui/intro';
import { ListTab } from '@/ui/ListTab';
import type { TabScreenProps } from '@/ui/navigation';
import { makeSalesFilters, type SalesFilterValues } from './filters';
import { SaleItem } from './SaleItem';
import { SalesFilters } from './SalesFilters';
import { SalesStatsCards } from './SalesStatsCards';

const ONBOARDING_SCHEMA = getDefaultCircleScheme({ active: ['fields', 'sales'], hide: ['hours'] });

/** What the farm has sold, the latest first, under what it adds up to */
export function SalesScreen({ navigation }: TabScreenProps<'Sales'>) {
  const { t } = useIntl();
  const { sale: firstSale, error: firstError, refetch: refetchFirst } = useFirstSale();
  const season = useFilterBySeason(firstSale?.date, useShownDay('Sales'));
  const { values, change } = useValues<SalesFilterValues>({});
  const { filterBy, totalsBy } = makeSalesFilters(values, season.days);

  const list = useSalesPaginated(filterBy);
  const rows = useSeasonLabelsInjector(list.rows, ({ date }) => date);
  const { totals, loading: areFiguresToCome, refetch: refetchTotals } = useAggregatedSalesQuery(totalsBy);
  const readFigures = () => Promise.all([refetchTotals(), refetchFirst()]);
  useKeepFresh(readFigures);

  const isFirstDue = firstSale === null && list.rows.length === 0;
  const isUnknown = firstSale === undefined && !firstError; // it may be the intro that is due
  return (
    <ListTab
      list={{ ...list, rows, loading: list.loading || isUnknown }}
      loadingText={t('sales.loadingText')}
      figures={totals && <SalesStatsCards data={totals} />}
      areFiguresToCome={areFiguresToCome}
      readFigures={readFigures}
      filters={<SalesFilters season={season.filter} values={values} onChange={change} rows={list.rows} />}
      intro={
        isFirstDue && (
          <ScreenIntro
            title={t('sales.intro.title')}
            description={t('sales.intro.description')}
            onboardingComponentSchema={ONBOARDING_SCHEMA}
          />
        )
      }
      emptyTexts="sales.emptyFilteredList"
      {...withSeasonLabels((sale: Sale) => (
        <SaleItem sale={sale} onPress={() => navigation.navigate('SaleSummary', { sale })} />
      ))}
    />
  );
}
