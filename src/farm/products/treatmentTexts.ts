import { formatCategoryName } from '@/farm/fields/crops';
import type { Translate } from '@/i18n';
import type * as Api from '@/core/graphql/api';
import { groupDigits } from '@/lib/numbers';

type Rate = {
  varietyCategory?: Api.VarietyCategoryFragment | null;
  amount?: number | string | null;
  unit?: Api.ProductUnitEnum | null;
};

/** "Apple (MABSD) · 1.5 kg/ha" */
export function formatRate({ varietyCategory, amount, unit }: Rate, t: Translate): string {
  const number = amount != null && groupDigits(String(amount));
  const rate = [number, unit && t(`apiConstants.productUnits.${unit}`)].filter(Boolean).join(' ');
  return [varietyCategory && formatCategoryName(varietyCategory), rate].filter(Boolean).join(' · ');
}
