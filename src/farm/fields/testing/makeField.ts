import { FieldTypeEnum } from '@/core/schema/enums';
import type { Field, FieldVariety, VarietyCategory } from '../types';

export const makeCategory = (id: string, more: Partial<VarietyCategory> = {}): VarietyCategory => ({
  id,
  name: id,
  localizedName: id,
  label: null,
  categoryType: null,
  categoryGroup: null,
  eppoCode: null,
  faoCode: null,
  siexCode: null,
  swissCode: null,
  germanyCode: null,
  discriminator: 'GLOBAL',
  ...more,
});

export const makeVariety = (name: string, more: Partial<FieldVariety> = {}): FieldVariety => ({
  id: name,
  name,
  percentage: null,
  identifier: null,
  rows: null,
  length: null,
  width: null,
  sowDate: null,
  varietyCategory: makeCategory('Apple'),
  ...more,
});

/** A hectare or so near Oslo unless told otherwise */
export const makeField = (more: Partial<Field> = {}): Field => ({
  id: 'field',
  fieldType: FieldTypeEnum.Rows,
  name: 'North orchard',
  geometry: [
    [
      { x: 10, y: 60 },
      { x: 10.002, y: 60 },
      { x: 10.002, y: 60.001 },
      { x: 10, y: 60.001 },
      { x: 10, y: 60 },
    ],
  ],
  geometryHint: null,
  areaSize: 12_400,
  rootstock: null,
  treeSupplier: null,
  averageDistanceBetweenTreesInRows: null,
  averageDistanceBetweenRows: null,
  numberOfPlants: null,
  productionMethod: null,
  varieties: [],
  plantHeight: null,
  reentryAllowedDate: null,
  harvestAllowedDate: null,
  spanishSpec: null,
  createdAt: '2024-01-01T00:00:00Z',
  registrationNumber: null,
  comment: null,
  leafWallArea: null,
  ...more,
});
