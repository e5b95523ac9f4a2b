import type { ProductFormValues } from '@/farm/products/form/productValues';
import { isDecimalText, isWholeText } from '@/farm/products/form/texts';
import { isFertilizerType } from '@/farm/products/productTypes';
import { isFilled } from '@/ui/forms/record/form';

/** What the Spanish registry asks of a product that is not in its catalogue */
const REGISTRY_DETAILS = [
  'manufacturerName',
  'traderRegistrationNumber',
  'organicCarbon',
  'fertilizerMaterialId',
] as const;

export function isProductComplete(values: ProductFormValues, isRegistryFarm: boolean): boolean {
  const { name, reEntryInterval, organicCarbon } = values;
  return (
    name.trim() !== '' &&
    (!reEntryInterval || isWholeText(reEntryInterval)) &&
    (!organicCarbon || isDecimalText(organicCarbon)) &&
    (!isRegistryFarm || REGISTRY_DETAILS.every((detail) => isFilled(values[detail])))
  );
}

/** Fertilizers consist of elements, all others of named substances: neither makes sense as the other. */
export const losesIngredients = ({ type, ingredients }: ProductFormValues, newType: ProductFormValues['type']) =>
  ingredients.length > 0 && isFertilizerType(type) !== isFertilizerType(newType);
