import type * as Api from '@/core/graphql/api';
import { ProductTypeEnum } from '@/core/schema/enums';
import { pick, withoutEmpty } from '@/lib/records';
import { numberToText, textToDecimal, textToWhole } from './texts';
import { treatmentsToApiValue, type TreatmentFormValues } from './treatmentValues';

const COPIED_DETAILS = [
  'treatmentTime',
  'registrationNumber',
  'fracNumber',
  'note',
  'manufacturerName',
  'ghsSignalWord',
  'traderRegistrationNumber',
  'usageExpirationDate',
  'licenseExpirationDate',
] as const;

type ProductSpec = NonNullable<Api.ProductFragment['productSpec']>;

/** The details of a product in its form. Numbers are the texts that were typed. */
export interface ProductSpecValues extends Partial<Pick<ProductSpec, (typeof COPIED_DETAILS)[number]>> {
  /** Days */
  reEntryInterval?: string;
  /** Per cent */
  organicCarbon?: string;
  fertilizerMaterialId?: string;
}

const COPIED_OF_INGREDIENT = ['unit', 'active', 'registrationNumber', 'groupName', 'fertilizerElement'] as const;

type Ingredient = NonNullable<Api.ProductFragment['ingredients']>[number];

export interface IngredientValues extends Partial<Pick<Ingredient, (typeof COPIED_OF_INGREDIENT)[number]>> {
  name: string;
  amount?: string;
}

export interface ProductFormValues {
  name: string;
  type: ProductTypeEnum;
  productSpec?: ProductSpecValues;
  /** Set for a product of the official catalogue, whose details nobody changes */
  governmentProductSpec?: Api.ProductFragment['governmentProductSpec'];
  ingredients: IngredientValues[];
}

export type NewProduct = ProductFormValues & { treatments: TreatmentFormValues[] };

/** What the form of a stored product begins with */
export function createUpdateProductInputToStoreValues(
  product: Pick<Api.ProductFragment, 'name' | 'type' | 'productSpec' | 'governmentProductSpec' | 'ingredients'>,
): ProductFormValues {
  const { name, type, productSpec, governmentProductSpec, ingredients } = product;
  return {
    name: name ?? '',
    type: type ?? ProductTypeEnum.Other,
    productSpec: {
      ...(productSpec && pick(productSpec, COPIED_DETAILS)),
      reEntryInterval: numberToText(productSpec?.reEntryInterval),
      organicCarbon: numberToText(productSpec?.organicCarbon) ?? '',
      fertilizerMaterialId: productSpec?.fertilizerMaterial?.id,
    },
    governmentProductSpec,
    ingredients: (ingredients ?? []).map((ingredient) => ({
      ...pick(ingredient, COPIED_OF_INGREDIENT),
      name: ingredient.name ?? '',
      amount: numberToText(ingredient.amount),
    })),
  };
}

/** What the server takes for a change: treatments have changes of their own. */
export const createUpdateProductInputProps = (values: ProductFormValues): Api.UpdateProductInput => ({
  name: values.name,
  type: values.type,
  productSpec: withoutEmpty({
    ...values.productSpec,
    reEntryInterval: textToWhole(values.productSpec?.reEntryInterval),
    organicCarbon: textToDecimal(values.productSpec?.organicCarbon),
  }),
  ingredients: values.ingredients
    .filter(({ name, fertilizerElement }) => name || fertilizerElement)
    .map((ingredient) => withoutEmpty({ ...ingredient, amount: textToDecimal(ingredient.amount) })),
});

export const createProductInputProps = (product: NewProduct): Api.ProductInput => ({
  ...createUpdateProductInputProps(product),
  treatments: product.treatments.map(treatmentsToApiValue),
});
