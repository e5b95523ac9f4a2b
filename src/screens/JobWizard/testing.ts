import { openFarm } from '@/core/testing/openFarm';
import type { JobTypeEnum } from '@/core/schema/enums';
import { GET_FIELDS } from '@/farm/fields/documents';
import { useJobStore } from '@/farm/jobDraft/store';
import { toTreatmentListItemTypeFromJobTreatmentApiType as makeTreatment } from '@/farm/jobDraft/treatments';
import type { DraftField } from '@/farm/jobDraft/types';
import { PRODUCT_SORT_BY_NAME } from '@/farm/products/data';
import { LOCATION_PRODUCTS } from '@/farm/products/documents';
import { FARMS } from '../../../backend/features/farms';

type Plan = { jobType?: JobTypeEnum; fields: string[]; products?: string[] };

/**
 * A new job on fields and with products of the demo farm, as the steps before would have left it. All demo farms have
 * the same ids: the one that a screen is opened on afterwards knows them.
 */
export async function draftJob({ jobType = 'SPRAYING', fields, products = [] }: Plan) {
  const { client, store } = openFarm();
  const locationId = store.first(FARMS, { country: 'NO' })!.id;
  const land = await client.query({ query: GET_FIELDS, variables: { locationId } });
  const library = await client.query({
    query: LOCATION_PRODUCTS,
    variables: { locationId, filterBy: {}, pageInput: { limit: 0, offset: 0, sortBy: PRODUCT_SORT_BY_NAME } },
  });
  /** As the picker gives it: with its own rate */
  const take = (name: string) => {
    const originalProduct = library.data!.products.content.find((product) => product.name === name)!;
    const [originalTreatment] = originalProduct.treatments!;
    return makeTreatment({ ...originalTreatment, originalProduct, originalTreatment });
  };
  const draft = useJobStore.getState();
  draft.resetStore();
  draft.setJobType(jobType);
  draft.setFields(fields.map((name) => land.data!.getFields.content.find((one) => one.name === name) as DraftField));
  draft.setTreatments(products.map(take));
}
