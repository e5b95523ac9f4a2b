import { useKeepFresh } from '@/core/graphql/useKeepFresh';
import { JobReviewStatusEnum } from '@/core/schema/enums';
import { useCauses } from '@/farm/causes/data';
import { useCustomJobTypesQuery } from '@/farm/jobs/customTypes/data';
import type { JobsFilterValues } from '@/farm/jobs/filters';
import { PREDEFINED_JOB_TYPES } from '@/farm/jobs/jobTypes';
import { formatCategoryName } from '@/farm/fields/crops';
import { useFieldsBasedOnRoleQuery, useUniqueFieldCategories, useUniqueFieldVarieties } from '@/farm/fields/data';
import { useMemberOptions } from '@/farm/members/useMemberOptions';
import { useProducts } from '@/farm/products/data';
import { ProductImages } from '@/farm/products/ProductImages';
import { type TextKey, useIntl } from '@/i18n';
import type { FilterChoice } from '@/ui/forms/filters/ChoiceFilter';
import type { OptionEntry } from '@/ui/forms/options/options';

type JobChoice = FilterChoice & {
  name: Exclude<keyof JobsFilterValues, 'jobStatuses'>;
  /** Its options are still being read, and its chip is grey until then. */
  isToCome?: boolean;
};

/** What the chips are called that need the farm's records, in their order */
export const CHIP_NAMES = {
  product: 'filters.product.placeholder',
  categoryIds: 'filters.category.placeholder',
  variety: 'filters.variety.placeholder',
  cause: 'filters.causes.placeholder',
  assignedAccount: 'filters.member.placeholder',
  field: 'filters.field.placeholder',
  review: 'filters.reviewStatus.placeholder',
} as const satisfies Partial<Record<JobChoice['name'], TextKey>>;

const toOption = (name: string): OptionEntry => ({ id: name, value: name });

/** Some screens open the list without one type. The chip has to name that, too. */
export function useJobTypeOptions(chosen: string | undefined): OptionEntry[] {
  const { t } = useIntl();
  const { customJobTypes = [], refetch } = useCustomJobTypesQuery();
  useKeepFresh(refetch); // the list may show a job of a type that somebody else has just added
  const excluded = chosen?.startsWith('exclude-') ? chosen.slice('exclude-'.length) : undefined;
  return [
    ...(excluded
      ? [
          {
            id: chosen!,
            value: `${t('filters.jobType.allJobTypes')} − ${t(`jobs.types.${excluded}`, { defaultValue: '' })}`,
          },
        ]
      : []),
    ...PREDEFINED_JOB_TYPES.map((type) => ({ id: `predefined-${type}`, value: t(`jobs.types.${type}`) })),
    ...customJobTypes.map(({ id, name }) => ({ id: `custom-${id}`, value: name })),
  ];
}

/** What the chips offer, from what there is on the farm. A chip without options is left out. */
export function useJobFiltersOptions({ categoryIds }: JobsFilterValues): JobChoice[] {
  const { t } = useIntl();
  const products = useProducts();
  const causes = useCauses();
  const choices: JobChoice[] = [
    {
      name: 'product',
      placeholder: CHIP_NAMES.product,
      all: 'filters.product.allProducts',
      options: products.rows.map(({ id, name, governmentProductSpec, library }) => ({
        id,
        value: name,
        appendRight: (
          <ProductImages productCountry={governmentProductSpec?.country} libraryImage={library?.company?.image?.path} />
        ),
      })),
      hasNextPage: products.hasMore,
      loadMore: products.loadMore,
      isToCome: products.loading,
    },
    {
      name: 'categoryIds',
      placeholder: CHIP_NAMES.categoryIds,
      all: 'filters.category.allCategories',
      options: useUniqueFieldCategories().categories.map((category) => ({
        id: category.id,
        value: formatCategoryName(category),
      })),
    },
    {
      name: 'variety',
      placeholder: CHIP_NAMES.variety,
      all: 'filters.variety.allVarieties',
      options: useUniqueFieldVarieties(categoryIds).map(toOption),
    },
    {
      name: 'cause',
      placeholder: CHIP_NAMES.cause,
      all: 'filters.causes.allCauses',
      options: [...new Set(causes.rows.map(({ name }) => name))].map(toOption),
      hasNextPage: causes.hasMore,
      loadMore: causes.loadMore,
      isToCome: causes.loading,
    },
    {
      name: 'assignedAccount',
      placeholder: CHIP_NAMES.assignedAccount,
      all: 'filters.member.allMembers',
      options: useMemberOptions(),
    },
    {
      name: 'field',
      placeholder: CHIP_NAMES.field,
      all: 'filters.field.allFields',
      options: useFieldsBasedOnRoleQuery().fields.map(({ id, name }) => ({ id, value: name })),
    },
    {
      name: 'review',
      placeholder: CHIP_NAMES.review,
      all: 'filters.reviewStatus.allStatus',
      options: [
        { id: JobReviewStatusEnum.Pending, value: t('filters.reviewStatus.pending') },
        { id: JobReviewStatusEnum.Approved, value: t('filters.reviewStatus.approved') },
        { id: JobReviewStatusEnum.ChangesRequested, value: t('filters.reviewStatus.changesRequested') },
      ],
    },
  ];
  return choices.filter(({ options, isToCome }) => options.length > 0 || isToCome);
}
