import type * as Api from '@/core/graphql/api';
import { ProductTypeEnum } from '@/core/schema/enums';
import { pick, withoutEmpty } from '@/lib/records';
import { numberToText, textToDecimal, textToWhole } from './texts';
import { treatmentsToApiValue, type TreatmentFormValues } from './treatmentValues';

/** Held as the server has them */
const COPIED = [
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
const COPIED_OF_INGREDIENT = ['unit', 'active', 'registrationNumber', 'groupName', 'fertilizerElement'] as const;

type Details = NonNullable<Api.ProductFragment['productSpec']>;
type Ingredient = NonNullable<Api.ProductFragment['ingredients']>[number];

export interface IngredientValues extends Partial<Pick<Ingredient, (typeof COPIED_OF_INGREDIENT)[number]>> {
  name: string;
  amount?: string;
}

/** A product in its form. Numbers are the texts that were typed. */
export interface ProductFormValues extends Partial<Pick<Details, (typeof COPIED)[number]>> {
  name: string;
  type: ProductTypeEnum;
  /** Days */
  reEntryInterval?: string;
  /** Per cent */
  organicCarbon?: string;
  fertilizerMaterialId?: string;
  ingredients: IngredientValues[];
}

/** What the form of a stored product begins with */
export function createUpdateProductInputToStoreValues(
  product: Pick<Api.ProductFragment, 'name' | 'type' | 'productSpec' | 'ingredients'>,
): ProductFormValues {
  const { name, type, productSpec, ingredients } = product;
  return {
    ...(productSpec && pick(productSpec, COPIED)),
    name: name ?? '',
    type: type ?? ProductTypeEnum.Other,
    reEntryInterval: numberToText(productSpec?.reEntryInterval),
    organicCarbon: numberToText(productSpec?.organicCarbon),
    fertilizerMaterialId: productSpec?.fertilizerMaterial?.id,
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
    ...pick(values, COPIED),
    reEntryInterval: textToWhole(values.reEntryInterval),
    organicCarbon: textToDecimal(values.organicCarbon),
    fertilizerMaterialId: values.fertilizerMaterialId,
  }),
  ingredients: values.ingredients
    .filter(({ name, fertilizerElement }) => name || fertilizerElement)
    .map((ingredient) => withoutEmpty({ ...ingredient, amount: textToDecimal(ingredient.amount) })),
});

/** A product is made together with its first treatment. */
export const createProductInputProps = (
  product: ProductFormValues,
  treatment: TreatmentFormValues,
): Api.ProductInput => ({
  ...createUpdateProductInputProps(product),
  treatments: [treatmentsToApiValue(treatment)],
});
