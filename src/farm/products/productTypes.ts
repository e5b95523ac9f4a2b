import { ProductTypeEnum as Type } from '@/core/schema/enums';

const SPRAY_PRODUCT_TYPES: readonly Type[] = [
  Type.Adjuvant,
  Type.Fungicide,
  Type.Herbicide,
  Type.Insecticide,
  Type.Nematicide,
  Type.PlantGrowthRegulator,
  Type.PostHarvest,
];

const FERTILIZER_PRODUCT_TYPES: readonly Type[] = [Type.Fertilizer];

/** The types that one can give a product of his own */
export const PRODUCT_TYPE_OPTIONS = [...SPRAY_PRODUCT_TYPES, ...FERTILIZER_PRODUCT_TYPES];

type MaybeType = Type | null | undefined;

/** Offered beside the lists above, for a single product. */
export const isSprayType = (type: MaybeType): boolean => !!type && SPRAY_PRODUCT_TYPES.includes(type);
export const isFertilizerType = (type: MaybeType): boolean => type === Type.Fertilizer;
export const isAdjuvantType = (type: MaybeType): boolean => type === Type.Adjuvant;
