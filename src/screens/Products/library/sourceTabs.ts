import type * as Api from '@/core/graphql/api';
import type { Translate } from '@/i18n';

/** The products of one source, and how many there are */
export type SourceTab = {
  id: string;
  title: string;
  amount: number;
  /** Whose mark stands before the title */
  mark?: 'country' | 'user' | Api.EnterpriseCompanyFragment;
  filterBy: Api.LocationProductFilterInput;
};

/** Sources without products have no tab. */
export function makeSourceTabs(stats: Api.ProductStatsFragment | undefined, t: Translate): SourceTab[] {
  if (!stats) return [];
  const text = 'treatments.newTreatmentsAndProducts.stats';
  const libraries = stats.partnersProductsStats.flatMap(({ company, librariesStats }) =>
    librariesStats.map(({ library, productsCount }) => ({
      id: library.id,
      title: `${library.name} - ${company.name}`,
      amount: productsCount,
      mark: company,
      filterBy: { libraryId: library.id },
    })),
  );
  const tabs: SourceTab[] = [
    { id: 'allProducts', title: t(`${text}.all`), amount: stats.totalProducts, filterBy: {} },
    {
      id: 'governmentProducts',
      title: t(`${text}.government`),
      amount: stats.governmentProducts,
      mark: 'country',
      filterBy: { fromGovernment: true },
    },
    ...libraries,
    { id: 'ownProducts', title: t(`${text}.own`), amount: stats.ownProducts, mark: 'user', filterBy: { isOwn: true } },
  ];
  return tabs.filter(({ amount }) => amount > 0);
}

const SHORT = 6;

/** Only the tab in use shows its whole title: there are many, and a phone is narrow. */
export const getTabTitle = ({ title }: SourceTab, isActive: boolean): string =>
  isActive || title.length <= SHORT ? title : `${title.slice(0, SHORT)}...`;
