import type { SaleStatusEnum } from '@/core/schema/enums';
import type { TextKey } from '@/i18n';

/** What has become of a sale */
export const saleStatusTexts: Record<SaleStatusEnum, TextKey> = {
  COMPLETED: 'sales.saleSummary.completed',
  CANCELED: 'sales.saleSummary.canceled',
  RETURNED: 'sales.saleSummary.returned',
};
