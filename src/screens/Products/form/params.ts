import type { ProductTypeEnum, ProductUnitEnum } from '@/core/schema/enums';
import type { Cause } from '@/farm/causes/data';
import type { Product, Treatment } from '@/farm/products/data';

/**
 * `onDone` is called once the product is there, and leaves these screens. Here and below it is missing when the app was
 * closed meanwhile.
 */
export type CreateProductParams = { type?: ProductTypeEnum; onDone?: (product?: Product) => void };

/** `editMode`: the ingredients of a stored product. They are in the store when `onDone` is called. */
export type CreateIngredientsParams = { editMode?: boolean; onDone?: (product?: Product) => void };

export type EditProductParams = {
  product: Pick<Product, 'id' | 'name' | 'type' | 'productSpec' | 'ingredients' | 'governmentProductSpec'>;
};

export type EditTreatmentParams = { editTreatment: Treatment; productId: string; treatmentId: string };

export type CreateProductTreatmentParams = {
  productId: string;
  causes: Cause[];
  /** In which the product's other rates are */
  unit?: ProductUnitEnum | null;
  onDone?: () => void;
};
