import type { Product } from '@/farm/products/data';
import type { Company, Library } from '@/farm/products/partners';

export type AddNewProductParams = {
  /** The official catalogue of the farm's country, in place of a partner's library */
  isGovernmentProduct?: boolean;
  /** Only the uses of this official product that are not there yet */
  forProduct?: Product;
  company?: Company;
  library?: Library;
  /** Called once something was taken over */
  onDone?: () => void;
};
